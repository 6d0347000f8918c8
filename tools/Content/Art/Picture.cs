using System.Runtime.InteropServices;
using SkiaSharp;

namespace Content.Art;

/// <summary>What is kept of a picture's empty margins.</summary>
enum Edge
{
    /// <summary>Nothing.</summary>
    Empty,
    /// <summary>Those to the left and right, where a strip begins anew.</summary>
    Strip,
    /// <summary>All, as in a panel that is stretched.</summary>
    Whole,
}

/// <summary>A painted picture on its way to an atlas page.</summary>
sealed class Picture
{
    /// <summary>Fainter shadow than this can't be seen.</summary>
    const int visible = 3;

    public int Width { get; private init; }

    public int Height { get; private init; }

    /// <summary>Red, green, blue, alpha; not premultiplied.</summary>
    public uint[] Pixels { get; private init; } = [];

    /// <summary>Where this part lay in the untrimmed picture, from its top left.</summary>
    public int Left { get; private init; }

    public int Top { get; set; }

    public Edge Edge { get; init; }

    /// <summary>Its place on the page, once packed.</summary>
    public int Page { get; set; }

    public int X { get; set; }

    public int Y { get; set; }

    /// <summary>Draws a part of a drawing, <paramref name="density"/> pixels to its unit.</summary>
    public static Picture paint(SKRect box, float density, Edge edge, Action<SKCanvas> draw)
    {
        var width = (int)MathF.Ceiling(box.Width * density - 0.01f);
        var height = (int)MathF.Ceiling(box.Height * density - 0.01f);
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Scale(density);
        canvas.Translate(-box.Left, -box.Top);
        draw(canvas);
        canvas.Flush();
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()).ToArray();
        foreach (ref var p in pixels.AsSpan()) p = unpremultiplied(p);
        var whole = new Picture { Width = width, Height = height, Pixels = pixels, Edge = edge };
        return edge is Edge.Empty or Edge.Strip ? whole.trimmed() : whole;
    }

    public bool isSame(Picture o) =>
        Width == o.Width && Height == o.Height && Left == o.Left && Top == o.Top && Pixels.AsSpan().SequenceEqual(o.Pixels);

    /// <summary>The smallest part that holds everything visible, with one empty pixel around for soft edges.</summary>
    Picture trimmed()
    {
        var (left, top, right, bottom) = (Width, Height, -1, -1);
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                if (Pixels[y * Width + x] >> 24 < visible) continue;
                left = Math.Min(left, x);
                right = Math.Max(right, x);
                top = Math.Min(top, y);
                bottom = y;
            }
        }
        if (right < 0) return new() { Width = 1, Height = 1, Pixels = [0] };
        if (Edge == Edge.Strip) (left, right) = (0, Width - 1);
        left = Math.Max(0, left - 1);
        top = Math.Max(0, top - 1);
        right = Math.Min(Width - 1, right + 1);
        bottom = Math.Min(Height - 1, bottom + 1);
        var (width, height) = (right - left + 1, bottom - top + 1);
        var part = new uint[width * height];
        for (var y = 0; y < height; y++) Pixels.AsSpan((top + y) * Width + left, width).CopyTo(part.AsSpan(y * width));
        return new() { Width = width, Height = height, Pixels = part, Left = left, Top = top, Edge = Edge };
    }

    static uint unpremultiplied(uint p)
    {
        var a = p >> 24;
        if (a is 0 or 255) return a == 0 ? 0 : p;
        var half = a / 2;
        var r = Math.Min(255, ((p & 255) * 255 + half) / a);
        var g = Math.Min(255, ((p >> 8 & 255) * 255 + half) / a);
        var b = Math.Min(255, ((p >> 16 & 255) * 255 + half) / a);
        return r | g << 8 | b << 16 | a << 24;
    }
}
