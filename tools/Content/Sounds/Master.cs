namespace Content.Sounds;

/// <summary>The last steps of every sound: its loudness, its highest peak, its ends, and the packed samples.</summary>
static class Master
{
    /// <summary>A little under one decibel below full scale, since packing moves the peaks.</summary>
    const float ceiling = 0.84f;

    /// <summary>Turns a short sound to this loudness and gives it quiet ends.</summary>
    public static float[] finish(float[] sound, float loudness)
    {
        cutDepths(sound, 0);
        // Twice, because taming the peaks of a sharp sound takes some of its loudness.
        for (var i = 0; i < 2; i++)
        {
            scale(Loudness.ofSound(sound), loudness, sound);
            limit([sound], Synth.Rate / 400, loops: false);
        }
        var peak = sound.Max(MathF.Abs);
        var end = sound.Length;
        while (end > 1 && MathF.Abs(sound[end - 1]) < peak * 0.001f) end--;
        Array.Resize(ref sound, end);
        const int rise = 24;
        var fall = Math.Min(end / 2, Synth.Rate / 60);
        for (var i = 0; i < rise && i < end; i++) sound[i] *= (float)i / rise;
        for (var i = 0; i < fall; i++) sound[^(i + 1)] *= (float)i / fall;
        return sound;
    }

    /// <summary>Turns music to this loudness. Its end runs on into its beginning.</summary>
    public static void finishLoop(float[] left, float[] right, float loudness)
    {
        foreach (var side in (float[][])[left, right]) cutDepths(side, Synth.Rate / 2);
        scale(Loudness.ofMusic(left, right), loudness, left, right);
        limit([left, right], Synth.Rate / 100, loops: true);
    }

    public static byte[] pack(bool loops, params float[][] channels)
    {
        var samples = new short[channels[0].Length * channels.Length];
        for (var i = 0; i < samples.Length; i++) samples[i] = (short)MathF.Round(channels[i % channels.Length][i / channels.Length] * 32767);
        return Qoa.encode(samples, channels.Length, Synth.Rate, loops);
    }

    /// <summary>No small loudspeaker plays them, yet they would use up the room for the rest.</summary>
    /// <param name="sound">What is changed.</param>
    /// <param name="runIn">Samples of the end that the filter hears first, when the sound loops.</param>
    static void cutDepths(float[] sound, int runIn)
    {
        var filter = new Filter(34, 0.7f);
        for (var i = sound.Length - runIn; i < sound.Length; i++) filter.next(sound[i]);
        for (var i = 0; i < sound.Length; i++) sound[i] = filter.next(sound[i]).High;
    }

    static void scale(float from, float to, params float[][] channels)
    {
        var factor = MathF.Pow(10, (to - from) / 20);
        foreach (var channel in channels)
            for (var i = 0; i < channel.Length; i++) channel[i] *= factor;
    }

    /// <summary>Turns down softly around each peak that is too high.</summary>
    static void limit(float[][] channels, int reach, bool loops)
    {
        var length = channels[0].Length;
        int place(int i) => loops ? (i + length) % length : Math.Clamp(i, 0, length - 1);
        var least = new float[length];
        Array.Fill(least, 1);
        var found = false;
        for (var i = 0; i < length; i++)
        {
            var peak = 0f;
            foreach (var c in channels) peak = Math.Max(peak, MathF.Abs(c[i]));
            if (peak <= ceiling) continue;
            found = true;
            for (var at = i - reach; at <= i + reach; at++) least[place(at)] = Math.Min(least[place(at)], ceiling / peak);
        }
        if (!found) return;
        double sum = 0;
        for (var at = -reach; at <= reach; at++) sum += least[place(at)];
        for (var i = 0; i < length; i++)
        {
            var gain = (float)(sum / (2 * reach + 1));
            foreach (var c in channels) c[i] *= gain;
            sum += least[place(i + reach + 1)] - least[place(i - reach)];
        }
    }
}
