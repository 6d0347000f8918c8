using Raylib_cs;

namespace Ashbow;

/// <summary>A page on the graphics card.</summary>
sealed unsafe class Texture : IDisposable
{
    const int minFilter = 0x2801, magFilter = 0x2800, wrapS = 0x2802, wrapT = 0x2803, linear = 0x2601, clampToEdge = 0x812F;

    readonly PixelFormat format;
    readonly int width;

    /// <summary>Without pixels they come later, by <see cref="update"/>.</summary>
    public Texture(int width, int height, PixelFormat format, ReadOnlySpan<byte> pixels = default)
    {
        this.width = width;
        this.format = format;
        Bytes = Raylib.GetPixelDataSize(width, height, format);
        fixed (byte* p = pixels) Id = Rlgl.LoadTexture(p, width, height, format, 1);
        if (Id == 0) throw new InvalidOperationException($"The graphics card has no room for a page of {width} x {height}.");
        Rlgl.TextureParameters(Id, minFilter, linear);
        Rlgl.TextureParameters(Id, magFilter, linear);
        Rlgl.TextureParameters(Id, wrapS, clampToEdge);
        Rlgl.TextureParameters(Id, wrapT, clampToEdge);
    }

    public uint Id { get; }

    /// <summary>What it takes on the graphics card.</summary>
    public int Bytes { get; }

    /// <summary>See <see cref="PageReader"/>.</summary>
    public int Density { get; set; }

    /// <summary>The part of its full width and height in which it is there.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Its page couldn't be read in the other size.</summary>
    public bool KeepsSize { get; set; }

    /// <summary>Seconds since the window was opened.</summary>
    public double LastUse { get; set; }

    /// <summary>Whether this driver draws from blocks (BC3). Nearly all do; it is never sure.</summary>
    public static bool takesBlocks()
    {
        var block = stackalloc byte[16];
        var id = Rlgl.LoadTexture(block, 4, 4, PixelFormat.CompressedDxt5Rgba, 1);
        if (id == 0) return false;
        Rlgl.UnloadTexture(id);
        return true;
    }

    /// <summary>Replaces whole rows.</summary>
    public void update(int top, int rows, ReadOnlySpan<byte> pixels)
    {
        fixed (byte* p = pixels) Rlgl.UpdateTexture(Id, 0, top, width, rows, format, p);
    }

    public void Dispose() => Rlgl.UnloadTexture(Id);
}
