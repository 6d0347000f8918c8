/*
 * Turns pages of 32-bit pixels, red in the lowest byte and alpha in the highest, into 16-byte
 * blocks and back. encode cuts a page into blocks and gives each to encodeAlpha for the first
 * eight bytes and to encodeColor for the last eight. encodeColor tries several pairs of ends, has
 * fit measure each and keeps the one with the least error. decodeRow mixes its colours with the
 * same colorOf and thirdOfWay as fit, so the measured error is that of the unpacked picture; a
 * change to either helper changes both sides.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Pixels as graphics cards read them while they draw (BC3), a quarter of their size: for each block of 4 x 4 two ends
/// and for each pixel a step between them, once for alpha and once for the colour.
/// </summary>
static class BlockCodec
{
    public const int Side = 4, Bytes = 16;

    /// <summary>Best ends for a colour a third of the way between them, in 5 and in 6 bits.</summary>
    static readonly (byte First, byte Second)[] fifths = endsOfFlat(5), sixths = endsOfFlat(6);

    /// <summary>Width and height must be multiples of <see cref="Side"/>.</summary>
    public static byte[] encode(PagePixels page)
    {
        // A block has 16 bytes for 16 pixels, so a page takes one byte a pixel: 8 x 8 pixels make
        // 64 bytes, four blocks.
        var blocks = new byte[page.Width * page.Height];
        var pixels = MemoryMarshal.Cast<byte, uint>(page.Pixels);
        Span<uint> block = stackalloc uint[Side * Side];
        var at = 0;
        for (var y = 0; y < page.Height; y += Side)
        {
            for (var x = 0; x < page.Width; x += Side, at += Bytes)
            {
                // The four rows of a block lie a page width apart, so each is copied by itself.
                for (var row = 0; row < Side; row++) pixels.Slice((y + row) * page.Width + x, Side).CopyTo(block[(row * Side)..]);
                encodeAlpha(block, blocks.AsSpan(at));
                encodeColor(block, blocks.AsSpan(at + 8));
            }
        }
        return blocks;
    }

    /// <summary>Unpacks a row of blocks into four rows of pixels.</summary>
    public static void decodeRow(ReadOnlySpan<byte> blocks, Span<uint> pixels)
    {
        // The target holds exactly four rows, which gives the width: 32 pixels are 8 wide and need
        // two blocks, 32 bytes.
        var width = pixels.Length / Side;
        Span<uint> alphas = stackalloc uint[8];
        Span<uint> colors = stackalloc uint[4];
        for (var x = 0; x < width; x += Side, blocks = blocks[Bytes..])
        {
            var (first, second) = (blocks[0], blocks[1]);
            (alphas[0], alphas[1]) = (first, second);
            // Ends in this order leave the last two steps to full and none.
            for (var i = 2; i < 8; i++)
                alphas[i] = first > second ? (uint)(((8 - i) * first + (i - 1) * second) / 7) : i < 6 ? (uint)(((6 - i) * first + (i - 1) * second) / 5) : i == 6 ? 0u : 255u;
            // Without the two end bytes, 48 bits remain: three for each pixel, the first pixel
            // lowest.
            var alphaSteps = BinaryPrimitives.ReadUInt64LittleEndian(blocks) >> 16;

            // Unlike alpha, the order of the colour ends chooses nothing here, so encodeColor may
            // store them either way round.
            var (a, b) = (colorOf(BinaryPrimitives.ReadUInt16LittleEndian(blocks[8..])), colorOf(BinaryPrimitives.ReadUInt16LittleEndian(blocks[10..])));
            (colors[0], colors[1], colors[2], colors[3]) = (packed(a), packed(b), packed(thirdOfWay(a, b)), packed(thirdOfWay(b, a)));
            var colorSteps = BinaryPrimitives.ReadUInt32LittleEndian(blocks[12..]);
            // Pixel 6 of a block goes to row 1, column 2; both step words move on by one pixel
            // each time.
            for (var i = 0; i < Side * Side; i++, alphaSteps >>= 3, colorSteps >>= 2)
                pixels[i / Side * width + x + i % Side] = alphas[(int)(alphaSteps & 7)] << 24 | colors[(int)(colorSteps & 3)];
        }
    }

    /// <summary>
    /// The greatest alpha becomes the first end, so whenever the values differ decodeRow takes the
    /// branch with six steps between the ends.
    /// </summary>
    static void encodeAlpha(ReadOnlySpan<uint> block, Span<byte> to)
    {
        uint least = 255, most = 0;
        foreach (var p in block) (least, most) = (Math.Min(least, p >> 24), Math.Max(most, p >> 24));
        var range = most - least;
        var steps = 0ul;
        // Going backwards leaves the first pixel in the lowest bits. With a single alpha the loop
        // is skipped, which also avoids dividing by zero, and step 0 gives each pixel the first
        // end.
        for (var i = block.Length - 1; i >= 0 && range > 0; i--)
        {
            // Rounded sevenths of the way down from the greatest. For ends 200 and 60, alpha 160
            // gives (40 * 7 + 70) / 140 = 2, stored as 3, which decodeRow turns into (5 * 200 + 2
            // * 60) / 7 = 160.
            var way = ((most - (block[i] >> 24)) * 7 + range / 2) / range;
            steps = steps << 3 | (way == 0 ? 0 : way == 7 ? 1 : way + 1);
        }
        BinaryPrimitives.WriteUInt64LittleEndian(to, steps << 16 | least << 8 | most);
    }

    /// <summary>
    /// Starts with the ends for a flat block of the mean colour, then tries ends along the main
    /// axis, improved round by round. Rounding to 5 and 6 bits can make a later round worse, so
    /// only a smaller error replaces the best.
    /// </summary>
    static void encodeColor(ReadOnlySpan<uint> block, Span<byte> to)
    {
        Span<Vector4> colors = stackalloc Vector4[Side * Side];     // with their weight
        Span<float> weights = stackalloc float[Side * Side];
        var (mean, total) = (Vector4.Zero, 0f);
        for (var i = 0; i < colors.Length; i++)
        {
            // What is hardly seen hardly counts, and hidden pixels only where nothing else is.
            var alpha = block[i] >> 24;
            weights[i] = alpha * alpha + 1e-3f;
            colors[i] = new(block[i] & 255, block[i] >> 8 & 255, block[i] >> 16 & 255, 0);
            mean += colors[i] * weights[i];
            total += weights[i];
        }
        // The small addend in each weight keeps the total above zero, even when the whole block is
        // hidden.
        mean /= total;

        // Flat paper lies between two ends more often than on one.
        var (r, g, b) = (fifths[(int)(mean.X + 0.5f)], sixths[(int)(mean.Y + 0.5f)], fifths[(int)(mean.Z + 0.5f)]);
        // Each channel is looked up alone by its rounded mean; the pairs are made for step 2, a
        // third of the way from the first end.
        var best = fit(colors, weights, (ushort)(r.First << 11 | g.First << 5 | b.First), (ushort)(r.Second << 11 | g.Second << 5 | b.Second));
        var axis = mainAxis(colors, weights, mean);
        if (axis != Vector4.Zero)
        {
            var (least, most) = (float.MaxValue, float.MinValue);
            for (var i = 0; i < colors.Length; i++)
            {
                // A hidden pixel weighs 0.001, one with alpha 1 already more than 1. So hidden
                // colours don't stretch the ends unless the whole block is hidden, when the total
                // is only about 0.016.
                if (weights[i] < 1 && total > 1) continue;
                var way = Vector4.Dot(colors[i] - mean, axis);
                (least, most) = (Math.Min(least, way), Math.Max(most, way));
            }
            // These are the outermost points on the axis. They may lie outside 0 to 255 until
            // nearest clamps them.
            var (first, second) = (mean + axis * most, mean + axis * least);
            for (var round = 0; round < 3; round++)
            {
                var next = fit(colors, weights, nearest(first), nearest(second));
                if (next.Error < best.Error) best = next;
                // The last round needs no new ends, as no fit would follow. Where betterEnds
                // answers false its ends are unusable, and the loop stops before they are read.
                if (round == 2 || !betterEnds(colors, weights, next.Steps, out first, out second)) break;
            }
        }
        BinaryPrimitives.WriteUInt16LittleEndian(to, best.First);
        BinaryPrimitives.WriteUInt16LittleEndian(to[2..], best.Second);
        BinaryPrimitives.WriteUInt32LittleEndian(to[4..], best.Steps);
    }

    /// <summary>The direction in which the colours differ most, or zero where they don't.</summary>
    static Vector4 mainAxis(ReadOnlySpan<Vector4> colors, ReadOnlySpan<float> weights, Vector4 mean)
    {
        // The rows of the weighted covariance matrix. Multiplying a vector by it again and again
        // turns the vector towards the direction of greatest spread.
        Vector4 x = default, y = default, z = default;
        for (var i = 0; i < colors.Length; i++)
        {
            var d = colors[i] - mean;
            var w = d * weights[i];
            x += d * w.X;
            y += d * w.Y;
            z += d * w.Z;
        }
        // The row with the largest diagonal entry is a start that is zero only when there is no
        // spread at all.
        var axis = x.X >= y.Y && x.X >= z.Z ? x : y.Y >= z.Z ? y : z;
        for (var round = 0; round < 4; round++)
        {
            var length = axis.Length();
            // Written as a negation so that NaN ends here too.
            if (!(length > 1e-6f)) return Vector4.Zero;
            axis /= length;
            axis = x * axis.X + y * axis.Y + z * axis.Z;
        }
        var last = axis.Length();
        return last > 1e-6f ? axis / last : Vector4.Zero;
    }

    /// <summary>Gives each pixel the nearest of the four colours that two ends make.</summary>
    static Fit fit(ReadOnlySpan<Vector4> colors, ReadOnlySpan<float> weights, ushort first, ushort second)
    {
        var (a, b) = (colorOf(first), colorOf(second));
        Vector4 third = thirdOfWay(a, b), twoThirds = thirdOfWay(b, a), from = a, to = b;
        var (steps, error) = (0u, 0f);
        // Backwards, so that the first pixel's step ends in the lowest two bits, where decodeRow
        // and betterEnds begin.
        for (var i = colors.Length - 1; i >= 0; i--)
        {
            var c = colors[i];
            // Only a strictly smaller distance replaces a step, so a tie keeps the lower number
            // and equal ends give step 0 throughout.
            var (step, least) = (0u, (c - from).LengthSquared());
            if ((c - to).LengthSquared() is var d1 && d1 < least) (step, least) = (1, d1);
            if ((c - third).LengthSquared() is var d2 && d2 < least) (step, least) = (2, d2);
            if ((c - twoThirds).LengthSquared() is var d3 && d3 < least) (step, least) = (3, d3);
            steps = steps << 2 | step;
            error += least * weights[i];
        }
        return new(first, second, steps, error);
    }

    /// <summary>The ends for which these steps come nearest to the colours (least squares).</summary>
    static bool betterEnds(ReadOnlySpan<Vector4> colors, ReadOnlySpan<float> weights, uint steps, out Vector4 first, out Vector4 second)
    {
        // How far each step lies towards the second end; this must agree with the order of the
        // colours in fit and decodeRow.
        ReadOnlySpan<float> ways = [0, 1, 1 / 3f, 2 / 3f];
        var (aa, ab, bb) = (0f, 0f, 0f);
        Vector4 a = default, b = default;
        for (var i = 0; i < colors.Length; i++, steps >>= 2)
        {
            var way = ways[(int)(steps & 3)];
            var w = weights[i];
            aa += w * (1 - way) * (1 - way);
            ab += w * way * (1 - way);
            bb += w * way * way;
            a += colors[i] * (w * (1 - way));
            b += colors[i] * (w * way);
        }
        var det = aa * bb - ab * ab;
        (first, second) = ((a * bb - b * ab) / det, (b * aa - a * ab) / det);
        // When all pixels share one step the two ends can't be told apart: det is 0 and the
        // divisions above give infinity or NaN without throwing. The limit grows with the weights,
        // so faint blocks are judged like opaque ones.
        return det > 1e-3f * (aa + bb) * (aa + bb);
    }

    /// <summary>
    /// Packs red, green and blue into 5, 6 and 5 bits, red on top.
    /// </summary>
    static ushort nearest(Vector4 color)
    {
        var c = Vector4.Clamp(color, Vector4.Zero, new(255)) / 255;
        return (ushort)((int)(c.X * 31 + 0.5f) << 11 | (int)(c.Y * 63 + 0.5f) << 5 | (int)(c.Z * 31 + 0.5f));
    }

    static Vector4 colorOf(ushort end) => new(widened(end >> 11, 5), widened(end >> 5 & 63, 6), widened(end & 31, 5), 0);

    /// <summary>
    /// Repeats the top bits in the empty low ones, so that the range reaches both limits: in 5 bits
    /// 31 becomes 248 | 7 = 255, and 16 becomes 128 | 4 = 132.
    /// </summary>
    static int widened(int value, int bits) => value << 8 - bits | value >> 2 * bits - 8;

    /// <summary>
    /// Cuts each channel to a whole number, so packed loses nothing more.
    /// </summary>
    static Vector4 thirdOfWay(Vector4 from, Vector4 to) =>
        new((int)((2 * from.X + to.X) / 3), (int)((2 * from.Y + to.Y) / 3), (int)((2 * from.Z + to.Z) / 3), 0);

    /// <summary>
    /// Leaves the top byte zero, where decodeRow puts the alpha.
    /// </summary>
    static uint packed(Vector4 color) => (uint)color.X | (uint)color.Y << 8 | (uint)color.Z << 16;

    /// <summary>
    /// Tries each pair of ends for each of the 256 values, up to 4096 pairs, once when the type is
    /// initialised.
    /// </summary>
    static (byte, byte)[] endsOfFlat(int bits)
    {
        var ends = new (byte, byte)[256];
        for (var value = 0; value < ends.Length; value++)
        {
            var least = float.MaxValue;
            for (var a = 0; a < 1 << bits; a++)
            {
                for (var b = 0; b < 1 << bits; b++)
                {
                    // Cards round in their own ways, the less the closer the ends are.
                    var (from, to) = (widened(a, bits), widened(b, bits));
                    // For value 5 in 5 bits the pair (1, 0) wins: its ends widen to 8 and 0, a
                    // third of the way is 5.33, and the error is 0.33 + 8 * 0.03 = 0.57. The pair
                    // (0, 2) also gives 5.33, but its wider gap costs 0.48.
                    var error = Math.Abs((2 * from + to) / 3f - value) + Math.Abs(from - to) * 0.03f;
                    if (error < least) (least, ends[value]) = (error, ((byte)a, (byte)b));
                }
            }
        }
        return ends;
    }

    /// <summary>
    /// One try at a block. Errors compare only between tries with the same colours and weights.
    /// </summary>
    readonly record struct Fit(ushort First, ushort Second, uint Steps, float Error);
}
