using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A packed page, unpacked from the top as far as there is room, so that a large one needs little memory on its way.</summary>
public sealed class PageReader : IDisposable
{
    readonly DeflateStream content;
    readonly Qoi.Reader? exact;
    readonly byte[] blocks;
    readonly uint[] twoRows;
    int done;

    /// <param name="packed">Stands at the page's beginning, and is closed with the reader.</param>
    /// <param name="takesBlocks">Whether blocks come as they are stored (BC3); otherwise they become pixels.</param>
    /// <param name="pixelsPerUnit">Pixels of the screen for a canvas unit: a page with twice as many comes in half its size.</param>
    public PageReader(Stream packed, bool takesBlocks = false, float pixelsPerUnit = float.MaxValue)
    {
        Span<byte> head = stackalloc byte[PageCodec.HeadSize];
        packed.ReadExactly(head);
        Density = head[1];
        var (width, height) = (MemoryMarshal.Read<int>(head[2..]), MemoryMarshal.Read<int>(head[6..]));
        Scale = isHalvedFor(Density, pixelsPerUnit) ? 0.5f : 1;
        (Width, Height) = Scale < 1 ? (width / 2, height / 2) : (width, height);
        content = new(packed, CompressionMode.Decompress);
        if (head[0] != 0) exact = new(content);
        HasBlocks = exact == null && takesBlocks;
        blocks = exact == null && !takesBlocks ? new byte[Width * BlockCodec.Side] : [];
        twoRows = Scale < 1 ? new uint[width * 2] : [];
    }

    /// <summary>Pixels for a canvas unit at full size, or 0 for a page that never gets smaller.</summary>
    public int Density { get; }

    /// <summary>The part of its full width and height in which it comes.</summary>
    public float Scale { get; }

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
        else if (exact != null) readPixels(MemoryMarshal.Cast<byte, uint>(part));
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

    public static bool isHalvedFor(int density, float pixelsPerUnit) => density >= 2 * pixelsPerUnit;

    void readPixels(Span<uint> pixels)
    {
        if (Scale == 1) exact!.read(pixels);
        else
        {
            for (; pixels.Length > 0; pixels = pixels[Width..])
            {
                exact!.read(twoRows);
                for (var x = 0; x < Width; x++)
                    pixels[x] = mean(twoRows[2 * x], twoRows[2 * x + 1], twoRows[2 * (x + Width)], twoRows[2 * (x + Width) + 1]);
            }
        }
    }

    /// <summary>The more a pixel is seen, the more its colour counts.</summary>
    static uint mean(uint a, uint b, uint c, uint d)
    {
        if (a == b && a == c && a == d) return a;
        var (red, green, blue, sum, alphas) = (0u, 0u, 0u, 0u, 0u);
        foreach (var p in (ReadOnlySpan<uint>)[a, b, c, d])
        {
            var alpha = p >> 24;
            var weight = alpha * 255 + 1;
            red += (p & 255) * weight;
            green += (p >> 8 & 255) * weight;
            blue += (p >> 16 & 255) * weight;
            sum += weight;
            alphas += alpha;
        }
        var half = sum / 2;
        return (red + half) / sum | (green + half) / sum << 8 | (blue + half) / sum << 16 | (alphas + 2) / 4 << 24;
    }
}
