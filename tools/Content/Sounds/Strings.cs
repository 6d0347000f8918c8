namespace Content.Sounds;

/// <summary>Plucked strings: a short burst runs round in a loop as long as the string and loses its brightness.</summary>
static class Strings
{
    public static float[] pluck(Tone tone)
    {
        var settings = tone.Settings;
        var bright = Math.Clamp(settings["bright", 0.5f] * (0.6f + 0.5f * tone.Force), 0.05f, 0.98f);
        var decay = settings["decay", 2.2f] * MathF.Pow(220 / tone.Pitch.From, 0.35f);
        var damping = settings["damp", 0.12f];
        var body = settings["body", 0.5f];
        var pick = settings["pick", 0.17f];

        var period = Synth.Rate / tone.Pitch.From;
        var loss = 0.5f * (1 - bright);
        var delay = (int)(period - loss - 0.2f);
        var rest = period - loss - delay;
        var allpass = (1 - rest) / (1 + rest);
        var keep = MathF.Pow(10, -3 * period / (Synth.Rate * decay));

        var held = Math.Min(tone.Length, decay);
        var sound = new float[(int)((held + (tone.Length < decay ? damping : 0)) * Synth.Rate)];
        var loop = burst(delay, pick, bright, tone.Dice);
        var released = (int)(held * Synth.Rate);
        var fade = MathF.Pow(10, -3 * period / (Synth.Rate * damping));
        float last = 0, lastIn = 0, lastOut = 0;
        // Wood and the air in the body answer at two places.
        var (air, wood) = (new Filter(230, 2.5f), new Filter(480, 2));
        for (int i = 0, at = 0; i < sound.Length; i++)
        {
            var x = loop[at];
            var damped = (i < released ? keep : keep * fade) * ((1 - loss) * x + loss * last);
            last = x;
            lastOut = allpass * (damped - lastOut) + lastIn;
            lastIn = damped;
            loop[at] = lastOut;
            if (++at == delay) at = 0;
            sound[i] = x + body * (1.6f * air.next(x).Band + wood.next(x).Band);
        }
        return sound;
    }

    /// <summary>What the finger gives to the string: a kink with a little scratch, plucked at a part of its length.</summary>
    static float[] burst(int length, float pick, float bright, Dice dice)
    {
        var raw = new float[length];
        var distance = Math.Max(1, (int)(pick * length));
        var smooth = 0f;
        for (var i = 0; i < length; i++)
        {
            var kink = i < distance ? 1f : -(float)distance / (length - distance);
            smooth += (kink + 0.6f * dice.next() - smooth) * (0.25f + 0.7f * bright);
            raw[i] = smooth;
        }
        var middle = raw.Average();
        var burst = new float[length];
        for (var i = 0; i < length; i++) burst[i] = raw[i] - middle - 0.5f * (raw[(i + length - distance) % length] - middle);
        return burst;
    }
}
