namespace Content.Sounds;

/// <summary>One note or noise to be played.</summary>
/// <param name="Pitch">Its frequency.</param>
/// <param name="Length">Seconds for which it is held.</param>
/// <param name="Force">How hard it is played: 1 is strong.</param>
sealed record Tone(Glide Pitch, float Length, float Force, Settings Settings, Dice Dice);

/// <summary>The players of the band and of the noise-maker's table, by the names that recipes use.</summary>
static class Synth
{
    public const int Rate = 44100;

    static readonly Dictionary<string, Func<Tone, float[]>> players = new()
    {
        ["pluck"] = Strings.pluck,
        ["glock"] = t => Struck.play(t, Struck.Glockenspiel),
        ["box"] = t => Struck.play(t, Struck.MusicBox),
        ["marimba"] = t => Struck.play(t, Struck.Marimba),
        ["glass"] = t => Struck.play(t, Struck.Glass),
        ["bell"] = t => Struck.play(t, Struck.Bell),
        ["wood"] = t => Struck.play(t, Struck.Wood),
        ["tin"] = t => Struck.play(t, Struck.Tin),
        ["drum"] = t => Struck.play(t, Struck.Drum),
        ["accordion"] = t => Blown.play(t, Blown.Accordion),
        ["melodica"] = t => Blown.play(t, Blown.Melodica),
        ["tuba"] = t => Blown.play(t, Blown.Tuba),
        ["whistle"] = t => Blown.play(t, Blown.Whistle),
        ["voice"] = t => Blown.play(t, Blown.Voice),
        ["sine"] = t => Plain.wave(t, static p => MathF.Sin(p * MathF.Tau)),
        ["triangle"] = t => Plain.wave(t, static p => 4 * MathF.Abs(p - 0.5f) - 1),
        ["saw"] = t => Plain.wave(t, static p => 2 * p - 1),
        ["noise"] = Plain.noise,
        ["paper"] = Plain.paper,
    };

    public static IEnumerable<string> Names => players.Keys;

    public static bool knows(string player) => players.ContainsKey(player);

    /// <summary>Plays one tone, evenly loud whatever the player and the pitch.</summary>
    public static float[] play(string player, Tone tone)
    {
        var sound = players[player](tone);
        filter(sound, tone.Settings);
        var loudest = Loudness.strongest(sound, Rate / 25);
        var scale = loudest > 0 ? 0.2f * tone.Force / loudest : 0;
        var edge = Math.Min(sound.Length, Rate / 200);
        for (var i = 0; i < sound.Length; i++) sound[i] *= scale;
        // No recipe can end in a click.
        for (var i = 0; i < edge; i++) sound[^(i + 1)] *= (float)i / edge;
        return sound;
    }

    static void filter(float[] sound, Settings settings)
    {
        var sharpness = settings["q", 0.7f];
        pass("low", static f => f.Low);
        pass("high", static f => f.High);
        pass("band", static f => f.Band);

        void pass(string name, Func<(float Low, float Band, float High), float> part)
        {
            if (settings.find(name) is not { } frequency) return;
            var filter = new Filter(frequency.From, sharpness);
            for (var i = 0; i < sound.Length; i++)
            {
                if (frequency.From != frequency.To && i % 32 == 0) filter.move(frequency.at((float)i / sound.Length));
                sound[i] = part(filter.next(sound[i]));
            }
        }
    }
}
