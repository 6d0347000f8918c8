using System.IO.Compression;

namespace Engine;

/// <summary>Stores atlas pages: <see cref="Qoi"/> finds what neighbouring pixels share, Deflate what repeats further off.</summary>
public static class PageCodec
{
    public static byte[] encode(PagePixels page)
    {
        var packed = new MemoryStream();
        var pixels = Qoi.encode(page);
        packed.Write(BitConverter.GetBytes(pixels.Length));
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true)) deflate.Write(pixels);
        return packed.ToArray();
    }

    public static PagePixels decode(byte[] data)
    {
        var pixels = new byte[BitConverter.ToInt32(data)];
        using var inflate = new DeflateStream(new MemoryStream(data, 4, data.Length - 4), CompressionMode.Decompress);
        inflate.ReadExactly(pixels);
        return Qoi.decode(pixels);
    }
}
