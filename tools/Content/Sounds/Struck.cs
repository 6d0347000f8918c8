namespace Content.Sounds;

/// <summary>Things that ring when struck: each has its own set of tones, the higher the shorter.</summary>
static class Struck
{
    /// <param name="Tones">The tones' frequencies as multiples of the lowest, and how loud they are.</param>
    /// <param name="Decay">Seconds until the lowest has faded.</param>
    /// <param name="Fall">How much sooner the higher ones fade.</param>
    /// <param name="Click">The blow itself.</param>
    /// <param name="Slack">How far the pitch sinks after the blow, as a skin's does.</param>
    public sealed record Material((float Ratio, float Level)[] Tones, float Decay, float Fall, float Click, float Slack = 0);

    public static readonly Material
        Glockenspiel = new([(1, 1), (2.756f, 0.3f), (5.404f, 0.16f), (8.933f, 0.05f)], 1.8f, 0.9f, 0.12f),
        MusicBox = new([(1, 1), (2.003f, 0.1f), (4.1f, 0.05f), (6.27f, 0.13f)], 1.3f, 0.9f, 0.2f),
        Marimba = new([(1, 1), (3.93f, 0.22f), (9.2f, 0.06f)], 0.7f, 1, 0.15f),
        Glass = new([(1, 1), (1.003f, 0.7f), (2.32f, 0.5f), (4.25f, 0.35f), (6.63f, 0.2f), (9.38f, 0.12f)], 1.1f, 0.7f, 0.06f),
        Bell = new([(0.5f, 0.4f), (1, 0.8f), (1.002f, 0.4f), (1.183f, 0.45f), (1.506f, 0.2f), (2, 0.8f), (2.514f, 0.2f), (3.011f, 0.3f), (4.166f, 0.15f)], 2.6f, 0.7f, 0.08f),
        Wood = new([(1, 1), (2.42f, 0.55f), (3.9f, 0.3f), (5.2f, 0.15f)], 0.11f, 0.6f, 0.35f),
        Tin = new([(1, 0.7f), (1.41f, 0.6f), (2.09f, 0.8f), (2.63f, 0.5f), (3.37f, 0.5f), (4.71f, 0.4f), (5.83f, 0.3f)], 0.45f, 0.5f, 0.3f),
        Drum = new([(1, 1), (1.594f, 0.5f), (2.136f, 0.3f), (2.296f, 0.25f), (2.653f, 0.15f), (2.918f, 0.1f)], 0.3f, 0.8f, 0.25f, 0.35f);

    public static float[] play(Tone tone, Material material)
    {
        var settings = tone.Settings;
        var decay = settings["decay", material.Decay];
        var bright = settings["bright", 1];
        var click = settings["click", material.Click];
        // Left to ring unless the score says how long.
        var damping = settings["damp", 0];
        var length = damping > 0 ? Math.Min(decay, tone.Length + damping) : decay;
        var sound = new float[(int)(length * Synth.Rate)];
        var pitch = tone.Pitch;
        foreach (var (ratio, level) in material.Tones)
        {
            var frequency = pitch.From * ratio;
            if (frequency > 18000) continue;
            var above = MathF.Max(0, MathF.Log2(ratio));
            var amount = level * MathF.Pow(bright * (0.5f + 0.5f * tone.Force), above);
            ring(sound, frequency, amount, decay / MathF.Pow(MathF.Max(1, ratio), material.Fall), pitch.To / pitch.From, material.Slack);
        }
        blow(sound, click, pitch.From, tone);
        if (damping > 0) damp(sound, tone.Length, damping);
        return sound;
    }

    static void ring(float[] sound, float frequency, float level, float decay, float glide, float slack)
    {
        var fade = MathF.Exp(-6.908f / (decay * Synth.Rate));
        var end = Math.Min(sound.Length, (int)(decay * 1.2f * Synth.Rate));
        double phase = 0, step = Math.Tau * frequency / Synth.Rate;
        if (slack == 0 && glide == 1)
        {
            // A turning pointer: far quicker than a sine for each sample.
            double x = 1, y = 0, c = Math.Cos(step) * fade, s = Math.Sin(step) * fade;
            for (var i = 0; i < end; i++)
            {
                sound[i] += level * (float)y;
                (x, y) = (x * c - y * s, x * s + y * c);
            }
            return;
        }
        var bend = (double)slack;
        var slide = Math.Pow(glide, 1.0 / sound.Length);
        for (var i = 0; i < end; i++)
        {
            sound[i] += level * (float)Math.Sin(phase);
            phase += step * (1 + bend);
            bend *= 0.9985;
            step *= slide;
            level *= fade;
        }
    }

    static void blow(float[] sound, float level, float pitch, Tone tone)
    {
        var filter = new Filter(Math.Clamp(pitch * 4, 1200, 7000), 0.9f);
        var end = Math.Min(sound.Length, Synth.Rate / 50);
        for (var i = 0; i < end; i++) sound[i] += 3 * level * filter.next(tone.Dice.next() * MathF.Exp(-i / 90f)).Band;
    }

    static void damp(float[] sound, float from, float damping)
    {
        var fade = MathF.Exp(-6.908f / (damping * Synth.Rate));
        var level = 1f;
        for (var i = (int)(from * Synth.Rate); i < sound.Length; i++) sound[i] *= level *= fade;
    }
}
