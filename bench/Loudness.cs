namespace Bench;

/// <summary>How loud something is to people, as broadcasters measure it (ITU-R BS.1770): treble counts more and bass less, and silence doesn't count.</summary>
sealed class Loudness
{
    /// <summary>Energies are kept for each tenth of a second.</summary>
    const int length = Mixer.Rate / 10;

    readonly Filter[] treble = [Filter.shelf(), Filter.shelf()], bass = [Filter.highPass(), Filter.highPass()];
    double sum;
    int count;

    public List<double> Energies { get; } = [];

    /// <summary>Of everything that was added.</summary>
    public double Lufs
    {
        get
        {
            var blocks = new List<double>();
            for (var i = 3; i < Energies.Count; i++) blocks.Add((Energies[i] + Energies[i - 1] + Energies[i - 2] + Energies[i - 3]) / 4);
            blocks.RemoveAll(energy => decibels(energy) < -70);
            if (blocks.Count == 0) return double.NegativeInfinity;
            var gate = decibels(blocks.Average()) - 10;
            return decibels(blocks.Where(energy => decibels(energy) > gate).Average());
        }
    }

    /// <param name="samples">Left and right in turn.</param>
    public void add(ReadOnlySpan<float> samples)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            var heard = bass[i & 1].next(treble[i & 1].next(samples[i]));
            sum += heard * heard;
            if ((i & 1) == 0 || ++count < length) continue;
            Energies.Add(sum / length);
            (sum, count) = (0, 0);
        }
    }

    static double decibels(double energy) => -0.691 + 10 * Math.Log10(energy);

    sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        double x1, x2, y1, y2;

        /// <summary>The head lifts what is high by 4 dB.</summary>
        public static Filter shelf()
        {
            var (k, q, high) = (Math.Tan(Math.PI * 1681.974 / Mixer.Rate), 0.7071752, Math.Pow(10, 3.999844 / 20));
            var middle = Math.Pow(high, 0.4996668);
            var a0 = 1 + k / q + k * k;
            return new((high + middle * k / q + k * k) / a0, 2 * (k * k - high) / a0, (high - middle * k / q + k * k) / a0, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
        }

        /// <summary>The ear hears little of what is low.</summary>
        public static Filter highPass()
        {
            var (k, q) = (Math.Tan(Math.PI * 38.13547 / Mixer.Rate), 0.5003270);
            var a0 = 1 + k / q + k * k;
            return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
        }

        public double next(double x)
        {
            var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            return y;
        }
    }
}
