namespace Content.Sounds;

/// <summary>How loud people hear a sound, by the broadcasters' measure: the ear's curve, then the mean power.</summary>
static class Loudness
{
    /// <summary>Of a piece of music, quiet passages left out. In decibels below full scale, as are all answers here.</summary>
    public static float ofMusic(params float[][] channels)
    {
        var blocks = powers(channels, Synth.Rate * 4 / 10, Synth.Rate / 10);
        var heard = blocks.Where(p => decibels(p) > -70).ToList();
        if (heard.Count == 0) return -100;
        var least = decibels(heard.Average()) - 10;
        return decibels(heard.Where(p => decibels(p) > least).Average());
    }

    /// <summary>Of a short sound: its loudest tenth of a second.</summary>
    public static float ofSound(params float[][] channels) => decibels(powers(channels, Synth.Rate / 10, Synth.Rate / 100).Max());

    public static float decibels(double power) => power <= 1e-10 ? -100 : (float)(10 * Math.Log10(power) - 0.691);

    /// <summary>The mean height of the strongest stretch of this length.</summary>
    public static float strongest(float[] sound, int length)
    {
        double sum = 0, most = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            sum += sound[i] * sound[i];
            if (i >= length) sum -= sound[i - length] * sound[i - length];
            most = Math.Max(most, sum);
        }
        return (float)Math.Sqrt(most / length);
    }

    static List<double> powers(float[][] channels, int length, int step)
    {
        // One channel comes out of both loudspeakers.
        var weighted = channels.Select(weigh).ToArray();
        var share = channels.Length == 1 ? 2 : 1;
        var count = channels[0].Length;
        var sums = new double[count + 1];
        for (var i = 0; i < count; i++)
        {
            double power = 0;
            foreach (var c in weighted) power += share * c[i] * c[i];
            sums[i + 1] = sums[i] + power;
        }
        var powers = new List<double>();
        for (var at = 0; at == 0 || at + length <= count; at += step) powers.Add((sums[Math.Min(count, at + length)] - sums[at]) / length);
        return powers;
    }

    static double[] weigh(float[] sound)
    {
        // The head lifts the heights; the ear hardly hears the depths.
        double shelf = Math.Tan(Math.PI * 1681.9744509555319 / Synth.Rate), lift = Math.Pow(10, 3.99984385397 / 20), edge = Math.Pow(lift, 0.499666774155);
        const double q1 = 0.7071752369554193, q2 = 0.5003270373253953;
        var a0 = 1 + shelf / q1 + shelf * shelf;
        var head = new Section((lift + edge * shelf / q1 + shelf * shelf) / a0, 2 * (shelf * shelf - lift) / a0, (lift - edge * shelf / q1 + shelf * shelf) / a0,
            2 * (shelf * shelf - 1) / a0, (1 - shelf / q1 + shelf * shelf) / a0);
        var low = Math.Tan(Math.PI * 38.13547087613982 / Synth.Rate);
        var b0 = 1 + low / q2 + low * low;
        var ear = new Section(1, -2, 1, 2 * (low * low - 1) / b0, (1 - low / q2 + low * low) / b0);
        var result = new double[sound.Length];
        for (var i = 0; i < sound.Length; i++) result[i] = ear.next(head.next(sound[i]));
        return result;
    }

    struct Section(double b0, double b1, double b2, double a1, double a2)
    {
        double z1, z2;

        public double next(double x)
        {
            var y = b0 * x + z1;
            z1 = b1 * x - a1 * y + z2;
            z2 = b2 * x - a2 * y;
            return y;
        }
    }
}
