using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A packed page, unpacked from the top as far as there is room, so that a large one needs little memory on its way.</summary>
public sealed class PageReader : IDisposable
{
    readonly DeflateStream content;
    readonly Qoi.Reader? exact;
    readonly byte[] blocks;
    int done;

    /// <param name="packed">Stands at the page's beginning, and is closed with the reader.</param>
    /// <param name="takesBlocks">Whether blocks come as they are stored (BC3); otherwise they become pixels.</param>
    public PageReader(Stream packed, bool takesBlocks)
    {
        Span<byte> head = stackalloc byte[PageCodec.HeadSize];
        packed.ReadExactly(head);
        Width = MemoryMarshal.Read<int>(head[1..]);
        Height = MemoryMarshal.Read<int>(head[5..]);
        content = new(packed, CompressionMode.Decompress);
        if (head[0] != 0) exact = new(content);
        HasBlocks = exact == null && takesBlocks;
        blocks = exact == null && !takesBlocks ? new byte[Width * BlockCodec.Side] : [];
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Whether it gives blocks instead of pixels.</summary>
    public bool HasBlocks { get; }

    /// <summary>What the whole page takes.</summary>
    public int Size => HasBlocks ? Width * Height : Width * Height * 4;

    /// <summary>Fills the target with the next rows, as many as it holds, and answers their number; 0 at the end.</summary>
    public int read(Span<byte> target)
    {
        // Four rows of pixels are one of blocks, which takes as much as one row of pixels.
        var rowBytes = HasBlocks ? Width : Width * 4;
        var rows = Math.Min(target.Length / rowBytes, Height - done);
        if (exact == null) rows -= rows % BlockCodec.Side;
        var part = target[..(rows * rowBytes)];
        if (HasBlocks) content.ReadExactly(part);
        else if (exact != null) exact.read(MemoryMarshal.Cast<byte, uint>(part));
        else
        {
            // A row of blocks has as many bytes as its four rows have pixels.
            for (var pixels = MemoryMarshal.Cast<byte, uint>(part); pixels.Length > 0; pixels = pixels[blocks.Length..])
            {
                content.ReadExactly(blocks);
                BlockCodec.decodeRow(blocks, pixels[..blocks.Length]);
            }
        }
        done += rows;
        return rows;
    }

    /// <summary>All of it at once, as pixels.</summary>
    public PagePixels readWhole()
    {
        var pixels = new byte[Width * Height * 4];
        read(pixels);
        return new(Width, Height, pixels);
    }

    public void Dispose() => content.Dispose();
}
