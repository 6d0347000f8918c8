using SkiaSharp;

namespace Content.Art;

/// <summary>
/// The paper theatre's only shading, by the names that drawings use: "paper" and "cut" make a sheet (a light upper
/// edge, a dark lower edge, a soft shadow) on figures and in the scenery, "glow" and "shine" are light behind a
/// hole, "grain" is the fibre of the scenery's paper.
/// </summary>
static class Effects
{
    /// <summary>How far shadows and glows reach beyond a shape, in units of the drawing.</summary>
    public const float Reach = 24;

    static readonly SKColor bone = new(255, 245, 219), ink = new(33, 20, 46), depth = new(43, 26, 56);

    static readonly Dictionary<string, SKPaint> layers = new()
    {
        ["paper"] = sheet(new(1.1f, 1.7f), 0.5f, new(-1, -1.8f), 0.4f, 2.4f, new(2.5f, 4), ink.WithAlpha(115)),
        ["cut"] = sheet(new(0.6f, 1.1f), 0.42f, new(-0.5f, -1), 0.3f, 4, new(4, 3), depth.WithAlpha(107)),
        ["glow"] = light(7, 2.5f),
        ["shine"] = light(5, 0),
        ["grain"] = new(),
    };

    static readonly SKPaint grain = fibre();

    public static bool isKnown(string name) => layers.ContainsKey(name);

    /// <summary>For a layer: restoring it lays the effect on everything that was drawn into it.</summary>
    public static SKPaint paint(string name) => layers[name];

    /// <summary>Draws the fibre over what the layer holds; the last thing before a layer of "grain" is restored.</summary>
    public static void layGrain(SKCanvas canvas) => canvas.DrawPaint(grain);

    static SKPaint sheet(SKPoint upper, float light, SKPoint lower, float dark, float blur, SKPoint fall, SKColor shadow)
    {
        var under = SKImageFilter.CreateDropShadowOnly(fall.X, fall.Y, blur, blur, shadow);
        return new() { ImageFilter = SKImageFilter.CreateMerge([under, null!, edge(lower, ink, dark), edge(upper, bone, light)]) };
    }

    /// <summary>The rim of a shape that a copy of it, moved by <paramref name="by"/>, leaves free.</summary>
    static SKImageFilter edge(SKPoint by, SKColor color, float alpha)
    {
        var rim = SKImageFilter.CreateBlendMode(SKBlendMode.SrcOut, SKImageFilter.CreateOffset(by.X, by.Y), null);
        float[] tint = [0, 0, 0, 0, color.Red / 255f, 0, 0, 0, 0, color.Green / 255f, 0, 0, 0, 0, color.Blue / 255f, 0, 0, 0, alpha, 0];
        return SKImageFilter.CreateColorFilter(SKColorFilter.CreateColorMatrix(tint), rim);
    }

    static SKPaint light(float wide, float close)
    {
        var far = SKImageFilter.CreateBlur(wide, wide);
        SKImageFilter[] parts = close > 0 ? [far, far, SKImageFilter.CreateBlur(close, close), null!] : [far, far, null!];
        return new() { ImageFilter = SKImageFilter.CreateMerge(parts) };
    }

    static SKPaint fibre()
    {
        // A few levels are enough to be felt, and flat stretches between them keep the packed scenery small.
        var levels = new byte[256];
        for (var a = 0; a < 256; a++) levels[a] = (byte)(a / 4 * 4);
        var identity = Enumerable.Range(0, 256).Select(i => (byte)i).ToArray();
        float[] tint = [0, 0, 0, 0, 0.2f, 0, 0, 0, 0, 0.1f, 0, 0, 0, 0, 0.2f, 0.2f, 0, 0, 0, -0.07f];
        return new()
        {
            Shader = SKShader.CreatePerlinNoiseFractalNoise(0.22f, 0.6f, 2, 4),
            ColorFilter = SKColorFilter.CreateCompose(SKColorFilter.CreateTable(levels, identity, identity, identity), SKColorFilter.CreateColorMatrix(tint)),
            BlendMode = SKBlendMode.SrcATop,
        };
    }
}
