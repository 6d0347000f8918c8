using Content.Packing;

namespace Content.Sounds;

/// <summary>
/// Short sounds from a text. A line at the left names a sound: <c>hit_ice level -2 room 0.1</c>. The indented lines
/// below it are its layers, each a player, its pitches, and numbers: <c>glass c7 e7 every 0.03 decay 0.3 gain -4</c>.
/// All layers know <c>at</c> and <c>length</c> (seconds), <c>gain</c> (decibels), <c>force</c>, and the filters
/// <c>low</c>, <c>high</c>, <c>band</c> with <c>q</c>; <c>repeat</c> plays the pitches again, <c>every</c> so many
/// seconds ("0.05>0.4": slower and slower), each time <c>up</c> half steps and <c>fall</c> decibels softer.
/// </summary>
sealed class Recipe(SourceFile file, string name, int line, Settings settings)
{
    readonly List<(string Player, float[][] Pitches, Settings Settings)> layers = [];

    public string Name => name;

    public static List<Recipe> read(SourceFile file)
    {
        var recipes = new List<Recipe>();
        var lines = file.text().Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            var settings = new Settings(file, i + 1);
            if (!char.IsWhiteSpace(lines[i][0])) recipes.Add(new(file, words[0], i + 1, settings.read(words.AsSpan(1))));
            else if (recipes.Count == 0) throw settings.error("a sound begins with its name at the left edge");
            else recipes[^1].addLayer(words, settings);
        }
        return recipes;
    }

    /// <summary>The finished sound.</summary>
    /// <param name="loudness">That of its family.</param>
    public float[] play(float loudness)
    {
        var mix = new List<float>();
        for (var i = 0; i < layers.Count; i++)
        {
            var (player, pitches, s) = layers[i];
            playLayer(mix, player, pitches, s, new($"{name} {i}"));
            s.check(player);
        }
        if (mix.Count == 0) throw new SourceError(file, line, $"\"{name}\" has no layers");
        var sound = mix.ToArray();
        var room = settings["room", 0.08f];
        var level = settings["level", 0];
        settings.check(name);
        return Master.finish(room > 0 ? inRoom(sound, room) : sound, loudness + level);
    }

    void addLayer(string[] words, Settings s)
    {
        if (!Synth.knows(words[0])) throw s.error($"nobody plays \"{words[0]}\"; there are {string.Join(", ", Synth.Names)}");
        var count = 1;
        while (count < words.Length && pitch(words[count]) != null) count++;
        float[][] pitches = count == 1 ? [[440, 440]] : [.. words[1..count].Select(w => pitch(w)!)];
        layers.Add((words[0], pitches, s.read(words.AsSpan(count))));
    }

    /// <summary>"c5", or a glide "c5>g4".</summary>
    static float[]? pitch(string word)
    {
        var ends = word.Split('>').Select(Pitch.parse).ToArray();
        return ends.Length <= 2 && ends.All(e => e != null) ? [ends[0]!.Value, ends[^1]!.Value] : null;
    }

    static void playLayer(List<float> mix, string player, float[][] pitches, Settings s, Dice dice)
    {
        var (at, every, gain, length, force) = (s["at", 0], s.glide("every", 0.06f), s["gain", 0], s["length", 0.05f], s["force", 1]);
        var (repeat, up, fall) = (s["repeat", 1], s["up", 0], s["fall", 0]);
        var (played, last) = (0, MathF.Max(1, repeat * pitches.Length - 1));
        for (var round = 0; round < repeat; round++)
        {
            var shift = MathF.Pow(2, up * round / 12);
            foreach (var pitch in pitches)
            {
                var sound = Synth.play(player, new(new(pitch[0] * shift, pitch[1] * shift), length, force, s, dice));
                add(mix, sound, (int)(at * Synth.Rate), MathF.Pow(10, (gain - fall * round) / 20));
                at += every.at(played++ / last);
            }
        }
    }

    static void add(List<float> mix, float[] sound, int at, float level)
    {
        while (mix.Count < at + sound.Length) mix.Add(0);
        for (var i = 0; i < sound.Length; i++) mix[at + i] += sound[i] * level;
    }

    static float[] inRoom(float[] sound, float amount)
    {
        var room = new Room();
        var result = new float[sound.Length + Synth.Rate / 2];
        for (var i = 0; i < result.Length; i++)
        {
            var dry = i < sound.Length ? sound[i] : 0;
            var (left, right) = room.next(dry);
            result[i] = dry + amount * (left + right);
        }
        return result;
    }
}
