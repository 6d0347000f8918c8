using System.Buffers.Binary;

namespace Engine;

/// <summary>The "Quite OK Image" format: lossless, small for flat colours, and decoded far faster than PNG.</summary>
public static class Qoi
{
    const int headerSize = 14;
    const byte indexOp = 0x00, diffOp = 0x40, lumaOp = 0x80, runOp = 0xC0, rgbOp = 0xFE, rgbaOp = 0xFF;
    const uint opaqueBlack = 0xFF000000;

    public static byte[] encode(PagePixels image)
    {
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(image.Pixels.AsSpan());
        var data = new byte[headerSize + pixels.Length * 5 + 8];
        "qoif"u8.CopyTo(data);
        BinaryPrimitives.WriteInt32BigEndian(data.AsSpan(4), image.Width);
        BinaryPrimitives.WriteInt32BigEndian(data.AsSpan(8), image.Height);
        data[12] = 4;
        Span<uint> seen = stackalloc uint[64];
        var at = headerSize;
        var last = opaqueBlack;
        var run = 0;
        for (var i = 0; i < pixels.Length; i++)
        {
            var p = pixels[i];
            if (p == last)
            {
                if (++run == 62 || i == pixels.Length - 1)
                {
                    data[at++] = (byte)(runOp | run - 1);
                    run = 0;
                }
                continue;
            }
            if (run > 0)
            {
                data[at++] = (byte)(runOp | run - 1);
                run = 0;
            }
            var slot = slotOf(p);
            if (seen[slot] == p) data[at++] = (byte)(indexOp | slot);
            else
            {
                seen[slot] = p;
                at = writeNew(data, at, p, last);
            }
            last = p;
        }
        data[at + 7] = 1;
        return data[..(at + 8)];
    }

    public static PagePixels decode(ReadOnlySpan<byte> data)
    {
        if (data.Length < headerSize + 8 || !data[..4].SequenceEqual("qoif"u8)) throw new InvalidDataException("not a packed picture");
        var width = BinaryPrimitives.ReadInt32BigEndian(data[4..]);
        var height = BinaryPrimitives.ReadInt32BigEndian(data[8..]);
        var bytes = new byte[checked(width * height * 4)];
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        Span<uint> seen = stackalloc uint[64];
        var p = opaqueBlack;
        var at = headerSize;
        for (var i = 0; i < pixels.Length;)
        {
            var op = data[at++];
            if (op == rgbOp)
            {
                p = p & 0xFF000000 | (uint)(data[at] | data[at + 1] << 8 | data[at + 2] << 16);
                at += 3;
            }
            else if (op == rgbaOp)
            {
                p = BinaryPrimitives.ReadUInt32LittleEndian(data[at..]);
                at += 4;
            }
            else if (op >= runOp)
            {
                var run = (op & 63) + 1;
                pixels.Slice(i, run).Fill(p);
                i += run;
                continue;
            }
            else if (op >= lumaOp)
            {
                var green = (op & 63) - 32;
                var rest = data[at++];
                p = moved(p, green - 8 + (rest >> 4), green, green - 8 + (rest & 15));
            }
            else if (op >= diffOp) p = moved(p, (op >> 4 & 3) - 2, (op >> 2 & 3) - 2, (op & 3) - 2);
            else p = seen[op];
            seen[slotOf(p)] = p;
            pixels[i++] = p;
        }
        return new(width, height, bytes);
    }

    static int writeNew(byte[] data, int at, uint p, uint last)
    {
        if (p >> 24 != last >> 24)
        {
            data[at] = rgbaOp;
            BinaryPrimitives.WriteUInt32LittleEndian(data.AsSpan(at + 1), p);
            return at + 5;
        }
        var r = (sbyte)((byte)p - (byte)last);
        var g = (sbyte)((byte)(p >> 8) - (byte)(last >> 8));
        var b = (sbyte)((byte)(p >> 16) - (byte)(last >> 16));
        if (r is >= -2 and <= 1 && g is >= -2 and <= 1 && b is >= -2 and <= 1)
        {
            data[at] = (byte)(diffOp | r + 2 << 4 | g + 2 << 2 | b + 2);
            return at + 1;
        }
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

    static uint moved(uint p, int r, int g, int b) =>
        p & 0xFF000000 | (byte)((int)p + r) | (uint)(byte)((int)(p >> 8) + g) << 8 | (uint)(byte)((int)(p >> 16) + b) << 16;

    static int slotOf(uint p) => (int)((byte)p * 3 + (byte)(p >> 8) * 5 + (byte)(p >> 16) * 7 + (p >> 24) * 11) & 63;
}
