/*
 * Packs pixels into codes of one to five bytes and unpacks them again. encode takes a whole
 * picture at once, while Reader goes through a stream in portions of any size. Both start from
 * opaque black and an empty table of 64 seen colours, and must update the two in the same way
 * after each code, or all later pixels go wrong. The codes carry neither size nor end mark, so the
 * caller has to know how many pixels to ask for.
 */
using System.Buffers.Binary;

namespace Engine;

/// <summary>The pixel codes of the "Quite OK Image" format: lossless, small for flat colours, and decoded far faster than PNG.</summary>
static class Qoi
{
    /// <summary>
    /// The two top bits tell the first four kinds apart. The last two values lie in the range of
    /// runs, which is why a run ends at 62: its code is then 0xFD.
    /// </summary>
    const byte indexOp = 0x00, diffOp = 0x40, lumaOp = 0x80, runOp = 0xC0, rgbOp = 0xFE, rgbaOp = 0xFF;
    const uint opaqueBlack = 0xFF000000;

    public static byte[] encode(ReadOnlySpan<uint> pixels)
    {
        // Room for the worst case, five bytes for each pixel; the result is a copy cut to length.
        var data = new byte[pixels.Length * 5];
        Span<uint> seen = stackalloc uint[64];
        var at = 0;
        var last = opaqueBlack;
        var run = 0;
        for (var i = 0; i < pixels.Length; i++)
        {
            var p = pixels[i];
            if (p == last)
            {
                // The last pixel has no successor that would write the run out, so it does so
                // itself.
                if (++run == 62 || i == pixels.Length - 1)
                {
                    data[at++] = (byte)(runOp | run - 1);
                    run = 0;
                }
                continue;
            }
            // A pending run belongs before the code of the pixel that ends it.
            if (run > 0)
            {
                data[at++] = (byte)(runOp | run - 1);
                run = 0;
            }
            var slot = slotOf(p);
            // The table starts with zeros, here and in Reader, so a pixel of value 0 is found in
            // slot 0 from the start.
            if (seen[slot] == p) data[at++] = (byte)(indexOp | slot);
            else
            {
                seen[slot] = p;
                at = writeNew(data, at, p, last);
            }
            last = p;
        }
        return data[..at];
    }

    /// <summary>
    /// Takes the shortest code that fits and returns the position behind it. Only the five-byte
    /// code can change alpha.
    /// </summary>
    static int writeNew(byte[] data, int at, uint p, uint last)
    {
        if (p >> 24 != last >> 24)
        {
            data[at] = rgbaOp;
            BinaryPrimitives.WriteUInt32LittleEndian(data.AsSpan(at + 1), p);
            return at + 5;
        }
        // Differences wrap around a byte: from 255 to 1 is +2. moved wraps in the same way.
        var r = (sbyte)((byte)p - (byte)last);
        var g = (sbyte)((byte)(p >> 8) - (byte)(last >> 8));
        var b = (sbyte)((byte)(p >> 16) - (byte)(last >> 16));
        if (r is >= -2 and <= 1 && g is >= -2 and <= 1 && b is >= -2 and <= 1)
        {
            data[at] = (byte)(diffOp | r + 2 << 4 | g + 2 << 2 | b + 2);
            return at + 1;
        }
        // Red and blue are stored relative to green. Changes of +25, +20 and +15 give 5 and -5
        // beside green, written as 0xB4 and 0xD3.
        if (g is >= -32 and <= 31 && r - g is >= -8 and <= 7 && b - g is >= -8 and <= 7)
        {
            data[at] = (byte)(lumaOp | g + 32);
            data[at + 1] = (byte)(r - g + 8 << 4 | b - g + 8);
            return at + 2;
        }
        data[at] = rgbOp;
        data[at + 1] = (byte)p;
        data[at + 2] = (byte)(p >> 8);
        data[at + 3] = (byte)(p >> 16);
        return at + 4;
    }

    /// <summary>
    /// Shared by encode and Reader, so that both put a colour in the same slot.
    /// </summary>
    static int slotOf(uint p) => (int)((byte)p * 3 + (byte)(p >> 8) * 5 + (byte)(p >> 16) * 7 + (p >> 24) * 11) & 63;

    /// <summary>Unpacks a picture part by part.</summary>
    public sealed class Reader(Stream from)
    {
        readonly byte[] codes = new byte[1 << 15];
        readonly uint[] seen = new uint[64];
        uint last = opaqueBlack;
        /// <summary>
        /// With the last pixel and the table, this is what survives between calls: the unread codes
        /// from at to end, and the rest of a run that was longer than the target.
        /// </summary>
        int at, end, run;

        /// <summary>The next pixels, as many as there is room for.</summary>
        public void read(Span<uint> pixels)
        {
            var p = last;
            for (var i = 0; i < pixels.Length;)
            {
                if (run > 0)
                {
                    var n = Math.Min(run, pixels.Length - i);
                    pixels.Slice(i, n).Fill(p);
                    run -= n;
                    i += n;
                    continue;
                }
                // Makes sure of a whole code beforehand, so the branches below read their bytes
                // without asking again.
                if (end - at < 5) refill();
                var op = codes[at++];
                if (op == rgbOp)
                {
                    p = p & 0xFF000000 | (uint)(codes[at] | codes[at + 1] << 8 | codes[at + 2] << 16);
                    at += 3;
                }
                else if (op == rgbaOp)
                {
                    p = BinaryPrimitives.ReadUInt32LittleEndian(codes.AsSpan(at));
                    at += 4;
                }
                else if (op >= runOp)
                {
                    // Only sets the counter; the top of the loop fills the pixels. The table stays
                    // untouched, as it does for runs in encode.
                    run = (op & 63) + 1;
                    continue;
                }
                else if (op >= lumaOp)
                {
                    var green = (op & 63) - 32;
                    var rest = codes[at++];
                    p = moved(p, green - 8 + (rest >> 4), green, green - 8 + (rest & 15));
                }
                else if (op >= diffOp) p = moved(p, (op >> 4 & 3) - 2, (op >> 2 & 3) - 2, (op & 3) - 2);
                else p = seen[op];
                seen[slotOf(p)] = p;
                pixels[i++] = p;
            }
            last = p;
        }

        /// <summary>The longest code has five bytes; behind the last one there may be fewer.</summary>
        void refill()
        {
            // Moves the few unread bytes to the front, so that a code split between two fillings
            // becomes whole.
            codes.AsSpan(at, end - at).CopyTo(codes);
            end -= at;
            at = 0;
            // Reads until the buffer is full or the stream ends, however small the pieces in which
            // the stream delivers.
            end += from.ReadAtLeast(codes.AsSpan(end), codes.Length - end, throwOnEndOfStream: false);
            if (end == 0) throw new InvalidDataException("a packed picture is cut short");
        }

        /// <summary>
        /// Adds to each channel modulo 256 and keeps alpha.
        /// </summary>
        static uint moved(uint p, int r, int g, int b) =>
            p & 0xFF000000 | (byte)((int)p + r) | (uint)(byte)((int)(p >> 8) + g) << 8 | (uint)(byte)((int)(p >> 16) + b) << 16;
    }
}
