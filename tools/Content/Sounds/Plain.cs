namespace Content.Sounds;

/// <summary>Simple waves, air and paper: what the noises on the stage are mixed from.</summary>
static class Plain
{
    /// <param name="tone">What is played.</param>
    /// <param name="shape">The wave's height at a part of its way.</param>
    public static float[] wave(Tone tone, Func<float, float> shape)
    {
        var (sound, envelope) = begin(tone, 0.004f, 0.1f);
        var vibrato = tone.Settings["vibrato", 0];
        var speed = tone.Settings["speed", 6];
        float phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var shake = vibrato == 0 ? 0 : vibrato * MathF.Sin(MathF.Tau * speed * i / Synth.Rate);
            phase += tone.Pitch.at((float)i / sound.Length) * (1 + shake) / Synth.Rate;
            phase -= MathF.Floor(phase);
            sound[i] = shape(phase) * envelope(i);
        }
        return sound;
    }

    public static float[] noise(Tone tone)
    {
        var (sound, envelope) = begin(tone, 0.002f, 0.1f);
        for (var i = 0; i < sound.Length; i++) sound[i] = tone.Dice.next() * envelope(i);
        return sound;
    }

    /// <summary>Paper that moves: many tiny cracks, each of its own pitch.</summary>
    public static float[] paper(Tone tone)
    {
        var (sound, envelope) = begin(tone, 0.02f, 0.12f);
        var cracks = tone.Settings.glide("cracks", 260);
        var size = tone.Settings["size", 1];
        for (var i = 0; i < sound.Length; i++)
        {
            if ((tone.Dice.next() + 1) / 2 * Synth.Rate > cracks.at((float)i / sound.Length)) continue;
            var level = envelope(i) * MathF.Pow((tone.Dice.next() + 1) / 2, 2);
            var crack = new Filter((2200 + 1700 * tone.Dice.next()) / size, 1.4f);
            var end = Math.Min(sound.Length, i + (int)(350 * size));
            for (var at = i; at < end; at++) sound[at] += level * crack.next(tone.Dice.next() * MathF.Exp((i - at) / (60f * size))).Band;
        }
        return sound;
    }

    /// <summary>Silence as long as the tone, and its loudness at each sample: a rise, a hold, and a decay.</summary>
    static (float[] Sound, Func<int, float> Envelope) begin(Tone tone, float usualAttack, float usualDecay)
    {
        var attack = tone.Settings["attack", usualAttack];
        var decay = tone.Settings["decay", usualDecay];
        var end = attack + tone.Length;
        return (new float[(int)((end + decay) * Synth.Rate)], i =>
        {
            var time = (float)i / Synth.Rate;
            if (time < attack) return time / attack * (2 - time / attack);
            return time <= end ? 1 : MathF.Exp(-6.9f * (time - end) / decay);
        });
    }
}
