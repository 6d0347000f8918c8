using SkiaSharp;

namespace Content.Art;

/// <summary>A drawing ready to be painted: a path with its colours, or a group. Never changes once read.</summary>
sealed class Shape
{
    SKRect? bounds;

    public SKMatrix Place { get; init; } = SKMatrix.Identity;

    public SKPath? Path { get; init; }

    public SKPaint? Fill { get; init; }

    public SKPaint? Stroke { get; init; }

    public float Opacity { get; init; } = 1;

    /// <summary>The paper or light effect over the whole shape, or none.</summary>
    public string? Effect { get; init; }

    /// <summary>Belongs to a light and goes out with it.</summary>
    public bool Lit { get; init; }

    public IReadOnlyList<Shape> Children { get; init; } = [];

    /// <summary>What it covers in its parent's space, without the effect's soft edges. Layers no larger than this are many times faster.</summary>
    public SKRect Bounds => bounds ??= measure();

    public void draw(SKCanvas canvas)
    {
        var layers = 0;
        if (Opacity < 1)
        {
            using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(Opacity * 255 + 0.5f)) };
            canvas.SaveLayer(Effect == null ? Bounds : SKRect.Inflate(Bounds, Effects.Reach, Effects.Reach), paint);
            layers++;
        }
        if (Effect != null)
        {
            canvas.SaveLayer(Bounds, Effects.paint(Effect));
            layers++;
        }
        drawPlain(canvas, SKMatrix.Identity);
        if (Effect == "grain") Effects.layGrain(canvas);
        for (; layers > 0; layers--) canvas.Restore();
    }

    /// <summary>
    /// Without its own effect and opacity, turned by <paramref name="turn"/>: effects are laid on after the turn, so
    /// that the light always comes from the same side.
    /// </summary>
    public void drawPlain(SKCanvas canvas, SKMatrix turn)
    {
        canvas.Save();
        canvas.Concat(turn);
        canvas.Concat(Place);
        if (Path != null && Fill != null) canvas.DrawPath(Path, Fill);
        if (Path != null && Stroke != null) canvas.DrawPath(Path, Stroke);
        foreach (var child in Children) child.draw(canvas);
        canvas.Restore();
    }

    /// <summary>The same outline in one colour: the hole that a light leaves when it goes out.</summary>
    public void drawHole(SKCanvas canvas, SKMatrix turn, SKPaint paint)
    {
        canvas.Save();
        canvas.Concat(turn);
        canvas.Concat(Place);
        if (Path != null) canvas.DrawPath(Path, paint);
        foreach (var child in Children) child.drawHole(canvas, SKMatrix.Identity, paint);
        canvas.Restore();
    }

    SKRect measure()
    {
        var all = SKRect.Empty;
        if (Path != null)
        {
            all = Path.TightBounds;
            var line = Stroke == null ? 0.5f : Stroke.StrokeWidth * (Stroke.StrokeJoin == SKStrokeJoin.Miter ? 2 : 0.75f) + 0.5f;
            all.Inflate(line, line);
        }
        foreach (var child in Children)
        {
            var inner = child.Bounds;
            if (child.Effect != null) inner.Inflate(Effects.Reach, Effects.Reach);
            all = all.IsEmpty ? inner : SKRect.Union(all, inner);
        }
        return Place.MapRect(all);
    }
}
