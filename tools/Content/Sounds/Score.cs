using Content.Packing;

namespace Content.Sounds;

/// <summary>A note in a part: when it begins and how long it lasts, in bars; what sounds, in half steps; and how hard.</summary>
readonly record struct Note(float Start, float Length, int[] Keys, float Force);

/// <summary>One of the band, and how it plays.</summary>
sealed record Player(string Name, string Sound, Settings Settings);

/// <summary>Some bars for the whole band.</summary>
sealed record Part(string Name, int Bars, Glide Loud, Dictionary<string, (string[] Bars, int Line, float Level)> Lines);

/// <summary>
/// Music from a text; content/sounds/README.md tells how it is written. A bar is divided evenly by what stands in it,
/// so it is always full.
/// </summary>
sealed class Score
{
    readonly SourceFile file;
    readonly Dictionary<string, Part> parts = [];
    readonly List<Part> order = [];

    public Score(SourceFile file)
    {
        this.file = file;
        var lines = file.text().Split('\n');
        Settings = new(file, 1);
        Part? part = null;
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            if (char.IsWhiteSpace(lines[i][0])) addLine(part ?? throw error(i + 1, "a line of notes needs a part above it"), lines[i], i + 1);
            else if (words[0] == "player") addPlayer(words, i + 1);
            else if (words[0] == "part") part = addPart(words, i + 1);
            else if (words[0] == "play") order.AddRange(words.Skip(1).Select(w => partNamed(w, i + 1)));
            else Settings.read(words);
        }
        if (order.Count == 0) throw error(lines.Length, "a line \"play\" tells the order of the parts");
    }

    public Settings Settings { get; }

    public List<Player> Players { get; } = [];

    public IReadOnlyList<Part> Order => order;

    /// <summary>What a player plays in a part, with the line's own loudness in decibels.</summary>
    public (List<Note> Notes, float Level) notes(Part part, Player player)
    {
        if (!part.Lines.TryGetValue(player.Name, out var line)) return ([], 0);
        var chords = part.Lines.TryGetValue("chords", out var c) ? Chord.read(c.Bars, part.Bars, text => error(c.Line, text)) : [];
        var reader = new NoteReader(chords, player.Settings, text => error(line.Line, text));
        for (var bar = 0; bar < part.Bars; bar++) reader.read(line.Bars[bar % line.Bars.Length], bar);
        return (reader.Notes, line.Level);
    }

    void addPlayer(string[] words, int line)
    {
        if (words.Length < 3 || !Synth.knows(words[2])) throw error(line, $"expected: player NAME SOUND, the sound one of {string.Join(", ", Synth.Names)}");
        Players.Add(new(words[1], words[2], new Settings(file, line).read(words.AsSpan(3))));
    }

    /// <summary>"part A 8 loud 0.8>1", or "part A2 like A", where only the changed lines follow.</summary>
    Part addPart(string[] words, int line)
    {
        if (words.Length < 3) throw error(line, "expected: part NAME BARS, or part NAME like OTHER");
        var options = words[2] == "like" ? words.Skip(4) : words.Skip(3);
        var model = words[2] == "like" && words.Length > 3 ? partNamed(words[3], line) : null;
        if (!int.TryParse(words[2], out var bars) && model == null) throw error(line, $"\"{words[2]}\" is no number of bars");
        var settings = new Settings(file, line).read([.. options]);
        var loud = settings.glide("loud", model?.Loud.From ?? 0.8f);
        settings.check("part");
        return parts[words[1]] = new(words[1], model?.Bars ?? bars, loud, model == null ? [] : new(model.Lines));
    }

    /// <summary>"  strings: 1 35 35 | 5, 35 35", or with a loudness: "  strings -3: …". Fewer bars than the part has begin anew.</summary>
    void addLine(Part part, string text, int line)
    {
        var colon = text.IndexOf(':');
        var head = colon < 0 ? [] : text[..colon].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (head.Length is < 1 or > 2) throw error(line, "expected: PLAYER: notes");
        if (head[0] != "chords" && Players.All(p => p.Name != head[0])) throw error(line, $"there is no player \"{head[0]}\"");
        var level = 0f;
        if (head.Length == 2 && !float.TryParse(head[1], System.Globalization.CultureInfo.InvariantCulture, out level)) throw error(line, $"\"{head[1]}\" is no loudness");
        var bars = text[(colon + 1)..].Split('|', StringSplitOptions.TrimEntries);
        if (part.Bars % bars.Length != 0) throw error(line, $"{bars.Length} bars don't fit into {part.Bars}");
        part.Lines[head[0]] = (bars, line, level);
    }

    Part partNamed(string name, int line) => parts.GetValueOrDefault(name) ?? throw error(line, $"there is no part \"{name}\" yet");

    SourceError error(int line, string message) => new(file, line, message);
}
