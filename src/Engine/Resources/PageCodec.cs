using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Stores atlas pages, exactly (<see cref="Qoi"/>) or as blocks (<see cref="BlockCodec"/>), with Deflate over both.</summary>
public static class PageCodec
{
    internal const int HeadSize = 10;

    /// <param name="page">Its pixels.</param>
    /// <param name="exact">Keeps every colour, at four times the memory.</param>
    /// <param name="density">Pixels for a canvas unit, where smaller windows may halve the page; 0 for none.</param>
    public static byte[] encode(PagePixels page, bool exact, byte density = 0)
    {
        var packed = new MemoryStream();
        using (var head = new BinaryWriter(packed, System.Text.Encoding.UTF8, leaveOpen: true))
        {
            head.Write(exact);
            head.Write(density);
            head.Write(page.Width);
            head.Write(page.Height);
        }
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            deflate.Write(exact ? Qoi.encode(MemoryMarshal.Cast<byte, uint>(page.Pixels)) : BlockCodec.encode(page));
        return packed.ToArray();
    }
}
