namespace Content.Sounds;

/// <summary>What sounds as long as it has air: reeds, a tuba, a whistle, a hummed "ah".</summary>
static class Blown
{
    /// <param name="Spectrum">The loudness of a harmonic by its number and frequency.</param>
    /// <param name="Beat">Two reeds that are out of tune with each other by so many swings a second.</param>
    /// <param name="Air">Breath in the tone.</param>
    /// <param name="Vibrato">Part of the pitch; it comes only on held notes.</param>
    public sealed record Pipe(Func<int, float, float> Spectrum, float Attack, float Release, float Beat, float Air, float Vibrato);

    const int tableLength = 1024;

    public static readonly Pipe
        Accordion = new((n, f) => MathF.Pow(n, -0.9f) * hill(f, 1400, 1.2f, 1.5f) / (1 + MathF.Pow(f / 4200, 4)), 0.045f, 0.09f, 2.6f, 0.004f, 0),
        Melodica = new((n, f) => MathF.Pow(n, -1.1f) * (n % 2 == 1 ? 1 : 0.45f) * hill(f, 1900, 1, 0.8f) / (1 + MathF.Pow(f / 5000, 4)), 0.035f, 0.07f, 0, 0.012f, 0.004f),
        Tuba = new((n, f) => MathF.Pow(n, -0.7f) / (1 + MathF.Pow(f / 480, 3)), 0.04f, 0.09f, 0, 0.008f, 0.002f),
        Whistle = new((n, _) => n switch { 1 => 1, 2 => 0.12f, 3 => 0.05f, _ => 0 }, 0.05f, 0.08f, 0, 0.05f, 0.007f),
        Voice = new((n, f) => MathF.Pow(n, -1.2f) * (0.08f + hill(f, 750, 0.35f, 1) + 0.5f * hill(f, 1180, 0.25f, 1) + 0.2f * hill(f, 2700, 0.2f, 1) - 1.7f), 0.09f, 0.16f, 1.1f, 0.014f, 0.009f);

    public static float[] play(Tone tone, Pipe pipe)
    {
        var settings = tone.Settings;
        var attack = settings["attack", pipe.Attack];
        var release = settings["decay", pipe.Release];
        var air = settings["air", pipe.Air];
        var vibrato = settings["vibrato", pipe.Vibrato];
        // Deep reeds are tuned closer together, or they would sound out of tune.
        var beat = settings["beat", pipe.Beat] * MathF.Min(1, tone.Pitch.From / 440);
        var held = Math.Max(tone.Length, attack);
        var sound = new float[(int)((held + release) * Synth.Rate)];
        // A louder tone is a brighter one, and every tone brightens as it swells.
        var (dull, full) = (table(pipe, tone.Pitch.From, 0.5f), table(pipe, tone.Pitch.From, 0.65f + 0.28f * tone.Force));
        var breath = new Filter(Math.Min(9000, tone.Pitch.From * 3), 0.8f);
        float phase = (tone.Dice.next() + 1) / 2, second = (tone.Dice.next() + 1) / 2, swing = 0;
        var swell = 5.2f + 0.4f * tone.Dice.next();
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (float)i / Synth.Rate;
            var level = MathF.Min(1, time / attack);
            level *= level * (3 - 2 * level);
            if (time > held) level *= square(1 - (time - held) / release);
            var shake = vibrato * Math.Clamp((time - 0.25f) * 2.5f, 0, 1) * MathF.Sin(swing);
            swing += MathF.Tau * swell / Synth.Rate;
            // Lips and reeds slide into the note.
            var frequency = tone.Pitch.at(time / (held + release)) * (1 + shake - 0.012f * MathF.Exp(-time * 60));
            phase += (frequency - beat / 2) / Synth.Rate;
            phase -= MathF.Floor(phase);
            var x = mix(dull, full, phase, level);
            if (beat > 0)
            {
                second += (frequency + beat / 2) / Synth.Rate;
                second -= MathF.Floor(second);
                x = 0.6f * (x + mix(dull, full, second, level));
            }
            sound[i] = level * (x + air * 4 * breath.next(tone.Dice.next()).Band);
        }
        return sound;
    }

    static float[] table(Pipe pipe, float pitch, float bright)
    {
        var table = new float[tableLength + 1];
        var sum = 0f;
        for (var n = 1; n <= 48 && n * pitch < 16000; n++)
        {
            var level = pipe.Spectrum(n, n * pitch) * MathF.Pow(bright, n - 1);
            if (level < 0.0008f) continue;
            sum += level * level;
            for (var i = 0; i < tableLength; i++) table[i] += level * MathF.Sin(MathF.Tau * (n * i % tableLength) / tableLength + n * n);
        }
        for (var i = 0; i < tableLength; i++) table[i] /= MathF.Sqrt(sum);
        table[tableLength] = table[0];
        return table;
    }

    static float mix(float[] dull, float[] full, float phase, float level)
    {
        var place = phase * tableLength;
        var i = Math.Min(tableLength - 1, (int)place);
        var part = place - i;
        var a = dull[i] + (dull[i + 1] - dull[i]) * part;
        var b = full[i] + (full[i + 1] - full[i]) * part;
        return a + (b - a) * level;
    }

    /// <summary>1 far away, and so much more around a frequency, some octaves wide.</summary>
    static float hill(float frequency, float middle, float octaves, float height) =>
        1 + height * MathF.Exp(-square(MathF.Log2(frequency / middle) / octaves));

    static float square(float x) => x * x;
}
