using Raylib_cs;

namespace Ashbow;

/// <summary>A page on the graphics card.</summary>
sealed unsafe class Texture : IDisposable
{
    const int minFilter = 0x2801, magFilter = 0x2800, wrapS = 0x2802, wrapT = 0x2803, linear = 0x2601, clampToEdge = 0x812F;

    readonly PixelFormat format;
    readonly int width;

    public Texture(int width, int height, PixelFormat format, ReadOnlySpan<byte> pixels)
    {
        this.width = width;
        this.format = format;
        Bytes = pixels.Length;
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

    /// <summary>Frames since it was last drawn are counted from here.</summary>
    public int LastFrame { get; set; }

    /// <summary>Replaces whole rows.</summary>
    public void update(int top, int rows, ReadOnlySpan<byte> pixels)
    {
        fixed (byte* p = pixels) Rlgl.UpdateTexture(Id, 0, top, width, rows, format, p);
    }

    public void Dispose() => Rlgl.UnloadTexture(Id);
}
