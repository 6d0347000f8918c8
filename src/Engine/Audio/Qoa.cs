using System.Buffers.Binary;

namespace Engine;

/// <summary>
/// The "Quite OK Audio" format: a fifth of the size of plain samples, and unpacked in next to no time. Each sample
/// is foretold from the last four; 3 bits tell how far that was off, in steps that hold for 20 samples.
/// </summary>
public static class Qoa
{
    internal const int SliceLength = 20, HeaderSize = 8;

    static readonly int[] steps = [1, 7, 21, 45, 84, 138, 211, 304, 421, 562, 731, 928, 1157, 1419, 1715, 2048];

    /// <summary>The nearest of the 8 codes for an error of -8 to 8 steps.</summary>
    static readonly byte[] nearest = [7, 7, 7, 5, 5, 3, 3, 1, 0, 0, 2, 2, 4, 4, 6, 6, 6];

    /// <summary>What each code adds, for each of the 16 step sizes.</summary>
    internal static readonly int[] Errors = makeErrors();

    /// <param name="samples">The channels' samples in turn.</param>
    /// <param name="channels">1 or 2.</param>
    /// <param name="rate">Samples a second of each channel.</param>
    /// <param name="loops">The beginning follows the end: it is foretold from there, and the seam isn't heard.</param>
    public static byte[] encode(ReadOnlySpan<short> samples, int channels, int rate, bool loops = false)
    {
        var length = samples.Length / channels;
        var file = new MemoryStream();
        Span<byte> word = stackalloc byte[8];
        "qoaf"u8.CopyTo(word);
        BinaryPrimitives.WriteInt32BigEndian(word[4..], length);
        file.Write(word);
        var states = new Predictor[channels];
        var lastSteps = new int[channels];
        foreach (ref var state in states.AsSpan()) state.reset();
        if (loops) encode(Math.Max(0, length - QoaReader.FrameLength), length, samples, Stream.Null);
        for (var start = 0; start < length; start += QoaReader.FrameLength)
        {
            var count = Math.Min(QoaReader.FrameLength, length - start);
            var slices = (count + SliceLength - 1) / SliceLength;
            var size = HeaderSize + channels * (16 + slices * 8);
            BinaryPrimitives.WriteUInt64BigEndian(word, (ulong)channels << 56 | (ulong)rate << 32 | (ulong)count << 16 | (uint)size);
            file.Write(word);
            foreach (ref var state in states.AsSpan()) state.write(file);
            encode(start, start + count, samples, file);
        }
        return file.ToArray();

        void encode(int from, int end, ReadOnlySpan<short> samples, Stream to)
        {
            Span<byte> bits = stackalloc byte[8];
            for (var at = from; at < end; at += SliceLength)
                for (var c = 0; c < channels; c++)
                {
                    var slice = samples[(at * channels + c)..((Math.Min(at + SliceLength, end) - 1) * channels + c + 1)];
                    BinaryPrimitives.WriteUInt64BigEndian(bits, encodeSlice(slice, channels, ref states[c], ref lastSteps[c]));
                    to.Write(bits);
                }
        }
    }

    /// <summary>Tries all step sizes, that of the last slice first, and keeps the one that comes nearest.</summary>
    static ulong encodeSlice(ReadOnlySpan<short> samples, int stride, ref Predictor state, ref int lastStep)
    {
        var (best, bestBits, bestState, bestStep) = (long.MaxValue, 0ul, state, 0);
        for (var i = 0; i < steps.Length; i++)
        {
            var step = (lastStep + i) % steps.Length;
            var inverse = (65536 + steps[step] - 1) / steps[step];
            var trial = state;
            var (off, bits, count) = (0L, (ulong)step, 0);
            for (var at = 0; at < samples.Length; at += stride, count++)
            {
                var foretold = trial.next;
                var code = nearest[Math.Clamp(divide(samples[at] - foretold, inverse), -8, 8) + 8];
                var error = Errors[step * 8 + code];
                var heard = Math.Clamp(foretold + error, short.MinValue, short.MaxValue);
                long difference = samples[at] - heard;
                // Weights that grow without end would one day overflow.
                var excess = trial.excess;
                off += difference * difference + excess * excess;
                if (off > best) break;
                trial.learn(heard, error);
                bits = bits << 3 | code;
            }
            if (off >= best) continue;
            (best, bestBits, bestState, bestStep) = (off, bits << 3 * (SliceLength - count), trial, step);
        }
        (state, lastStep) = (bestState, bestStep);
        return bestBits;
    }

    /// <summary>Rounds away from 0, as the codes do.</summary>
    static int divide(int value, int inverse)
    {
        var n = (int)((long)value * inverse + 32768 >> 16);
        return n + Math.Sign(value) - Math.Sign(n);
    }

    static int[] makeErrors()
    {
        ReadOnlySpan<double> sizes = [0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7];
        var errors = new int[steps.Length * 8];
        for (var i = 0; i < errors.Length; i++) errors[i] = (int)Math.Round(steps[i / 8] * sizes[i % 8], MidpointRounding.AwayFromZero);
        return errors;
    }

    /// <summary>Foretells a sample from the last four, and learns from its error.</summary>
    internal struct Predictor
    {
        int h0, h1, h2, h3, w0, w1, w2, w3;

        public void reset() => (w2, w3) = (-(1 << 13), 1 << 14);

        public readonly int next => h0 * w0 + h1 * w1 + h2 * w2 + h3 * w3 >> 13;

        public readonly long excess => Math.Max(0, ((long)w0 * w0 + (long)w1 * w1 + (long)w2 * w2 + (long)w3 * w3 >> 18) - 0x8ff);

        public void learn(int heard, int error)
        {
            var change = error >> 4;
            w0 += h0 < 0 ? -change : change;
            w1 += h1 < 0 ? -change : change;
            w2 += h2 < 0 ? -change : change;
            w3 += h3 < 0 ? -change : change;
            (h0, h1, h2, h3) = (h1, h2, h3, heard);
        }

        public readonly void write(Stream to)
        {
            Span<byte> bytes = stackalloc byte[16];
            ReadOnlySpan<int> values = [h0, h1, h2, h3, w0, w1, w2, w3];
            for (var i = 0; i < 8; i++) BinaryPrimitives.WriteInt16BigEndian(bytes[(i * 2)..], (short)values[i]);
            to.Write(bytes);
        }

        public void read(ReadOnlySpan<byte> from)
        {
            (h0, h1, h2, h3) = (value(from, 0), value(from, 1), value(from, 2), value(from, 3));
            (w0, w1, w2, w3) = (value(from, 4), value(from, 5), value(from, 6), value(from, 7));

            static int value(ReadOnlySpan<byte> from, int i) => BinaryPrimitives.ReadInt16BigEndian(from[(i * 2)..]);
        }
    }
}
