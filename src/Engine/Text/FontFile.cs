using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One character in a font file. Measures are parts of the font size.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct GlyphRecord
{
    public int Code;
    public float Advance;

    /// <summary>Where the field's lower left corner lies from the pen, in texels, and its size; 0 for a letter that isn't packed.</summary>
    public short Left, Bottom;
    public ushort Width, Height;

    /// <summary>Place and length of the packed field among all fields.</summary>
    public int Offset, Length;
}

/// <summary>How much closer (below 0) or wider two characters stand, in parts of the font size.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public record struct KerningPair(int Left, int Right, float Distance);

/// <summary>
/// A packed font: the advance of each of its characters, kerning, and the fields of those that the game's texts use.
/// Characters and pairs are sorted, so that the file is searched as it lies in memory.
/// </summary>
public sealed class FontFile
{
    const int magic = 0x31465341, headerSize = 24;

    readonly byte[] bytes;
    readonly int glyphs, pairs;

    public FontFile(byte[] bytes)
    {
        this.bytes = bytes;
        var header = MemoryMarshal.Cast<byte, int>(bytes.AsSpan(0, headerSize));
        if (header[0] != magic) throw new InvalidDataException("This is no packed font.");
        (glyphs, pairs) = (header[1], header[2]);
        Scale = BitConverter.Int32BitsToSingle(header[3]);
        CapMiddle = BitConverter.Int32BitsToSingle(header[4]);
        HeavyLine = BitConverter.Int32BitsToSingle(header[5]);
    }

    /// <summary>How large the font is drawn compared with the size that is asked for; the advances hold it already.</summary>
    public float Scale { get; }

    /// <summary>Half the height of capitals.</summary>
    public float CapMiddle { get; }

    /// <summary>Width of the line that makes this font's letters heavy; a font that is strong enough has none.</summary>
    public float HeavyLine { get; }

    public ReadOnlySpan<GlyphRecord> Glyphs => MemoryMarshal.Cast<byte, GlyphRecord>(bytes.AsSpan(headerSize, glyphs * Marshal.SizeOf<GlyphRecord>()));

    ReadOnlySpan<KerningPair> Pairs => MemoryMarshal.Cast<byte, KerningPair>(bytes.AsSpan(pairsStart, pairs * Marshal.SizeOf<KerningPair>()));

    int pairsStart => headerSize + glyphs * Marshal.SizeOf<GlyphRecord>();

    /// <summary>The character's number in <see cref="Glyphs"/>, below 0 when the font lacks it.</summary>
    public int find(int code)
    {
        var all = Glyphs;
        int low = 0, high = all.Length - 1;
        while (low <= high)
        {
            var middle = (low + high) / 2;
            if (all[middle].Code == code) return middle;
            if (all[middle].Code < code) low = middle + 1;
            else high = middle - 1;
        }
        return -1;
    }

    public float kerning(int left, int right)
    {
        var all = Pairs;
        int low = 0, high = all.Length - 1;
        while (low <= high)
        {
            var middle = (low + high) / 2;
            ref readonly var pair = ref all[middle];
            if (pair.Left == left && pair.Right == right) return pair.Distance;
            if (pair.Left < left || pair.Left == left && pair.Right < right) low = middle + 1;
            else high = middle - 1;
        }
        return 0;
    }

    /// <summary>The texels of a packed letter.</summary>
    public byte[] field(in GlyphRecord glyph)
    {
        var texels = new byte[glyph.Width * glyph.Height];
        var start = pairsStart + pairs * Marshal.SizeOf<KerningPair>() + glyph.Offset;
        using var unpacked = new DeflateStream(new MemoryStream(bytes, start, glyph.Length), CompressionMode.Decompress);
        unpacked.ReadExactly(texels);
        return texels;
    }

    /// <summary>Writes a font. <paramref name="fieldOf"/> gives the letters that are to be packed and none for the others.</summary>
    public static byte[] write(float scale, float capMiddle, float heavyLine, IEnumerable<(int Code, float Advance)> characters, IEnumerable<KerningPair> kerning, Func<int, GlyphField?> fieldOf)
    {
        var fields = new MemoryStream();
        var records = characters.OrderBy(c => c.Code).Select(c =>
        {
            var record = new GlyphRecord { Code = c.Code, Advance = c.Advance, Offset = (int)fields.Length };
            if (fieldOf(c.Code) is not { } f) return record;
            using (var packed = new DeflateStream(fields, CompressionLevel.SmallestSize, leaveOpen: true)) packed.Write(f.Texels);
            return record with
            {
                Left = (short)f.Left, Bottom = (short)f.Bottom, Width = (ushort)f.Width, Height = (ushort)f.Height,
                Length = (int)fields.Length - record.Offset,
            };
        }).ToArray();
        var pairs = kerning.OrderBy(p => p.Left).ThenBy(p => p.Right).ToArray();
        int[] header = [magic, records.Length, pairs.Length, BitConverter.SingleToInt32Bits(scale), BitConverter.SingleToInt32Bits(capMiddle), BitConverter.SingleToInt32Bits(heavyLine)];
        return [.. MemoryMarshal.AsBytes<int>(header), .. MemoryMarshal.AsBytes<GlyphRecord>(records), .. MemoryMarshal.AsBytes<KerningPair>(pairs), .. fields.ToArray()];
    }
}
