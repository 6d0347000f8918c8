using System.Numerics;

namespace Engine;

/// <summary>
/// Cuts a picture into the rectangles that show it in a given size. Sources count in the picture's own units
/// from its top left, targets in the widget's space, y up.
/// </summary>
sealed class PictureCutter
{
    /// <summary>A radial filling ends at 12 o'clock.</summary>
    const float CounterClockwise = 1;

    DrawList list = null!;
    Sprite sprite = null!;
    Matrix3x2 place;
    SpriteValues values;
    uint tint;
    int depth;

    public void begin(DrawList into, int widgetDepth, Sprite picture, Color color, in SpriteValues shown, in Matrix3x2 to) =>
        (list, depth, sprite, tint, values, place) = (into, widgetDepth, picture, color.packed(), shown, to);

    /// <summary>The whole picture, its overhang scaled with it, or the lower left part of it.</summary>
    public void whole(Rect face, Vector2 part)
    {
        var all = around(face, scaleOf(face));
        var (w, h) = (sprite.Size.X * part.X, sprite.Size.Y * part.Y);
        put(0, sprite.Size.Y - h, w, h, new(all.X, all.Y, all.Width * part.X, all.Height * part.Y));
    }

    public void radial(Rect face, float fill)
    {
        var all = around(face, scaleOf(face));
        put(0, 0, sprite.Size.X, sprite.Size.Y, all, fill);
    }

    /// <summary>A part of the picture, which repeats itself sideways.</summary>
    public void part(Rect face, Rect seen)
    {
        var (scale, width) = (face.Width / seen.Width, sprite.Size.X);
        var from = seen.X - MathF.Floor(seen.X / width) * width;
        if (from >= width) from = 0;                                     // rounded up
        for (var (x, rest) = (face.X, seen.Width); rest > 0; from = 0)
        {
            var w = Math.Min(width - from, rest);
            put(from, seen.Y, w, seen.Height, new(x, face.Y, w * scale, face.Height));
            (x, rest) = (x + w * scale, rest - w);
        }
    }

    public void tile(Rect face)
    {
        for (var y = 0f; y < face.Height; y += sprite.Size.Y)
            for (var x = 0f; x < face.Width; x += sprite.Size.X)
            {
                var (w, h) = (Math.Min(sprite.Size.X, face.Width - x), Math.Min(sprite.Size.Y, face.Height - y));
                put(0, 0, w, h, new(face.X + x, face.Top - y - h, w, h));
            }
    }

    /// <summary>Borders keep their size; what lies between them is stretched or repeated.</summary>
    public void stretch(Rect face)
    {
        var all = around(face, Vector2.One);
        var b = sprite.Border;
        var (repeatX, repeatY) = (sprite.Middle != SpriteMiddle.Stretch, sprite.Middle == SpriteMiddle.Repeat);
        var inner = new Rect(b.Left, b.Top, sprite.Size.X - b.Left - b.Right, sprite.Size.Y - b.Top - b.Bottom);
        var (wide, high) = (all.Width - b.Left - b.Right, all.Height - b.Top - b.Bottom);
        // Without borders across, the whole height repeats along x (strips such as the top bar).
        if (b == default && repeatX)
        {
            for (var x = 0f; x < wide; x += inner.Width)
            {
                var w = Math.Min(inner.Width, wide - x);
                put(0, 0, w, sprite.Size.Y, new(all.X + x, all.Y, w, all.Height));
            }
            return;
        }
        row(all, 0, b.Top, 0, b.Top, repeatX);
        row(all, sprite.Size.Y - b.Bottom, b.Bottom, all.Height - b.Bottom, b.Bottom, repeatX);
        var step = repeatY ? inner.Height : high;
        for (var y = 0f; y < high; y += step)
        {
            var h = Math.Min(step, high - y);
            var source = repeatY ? h : inner.Height;
            put(0, inner.Y, b.Left, source, new(all.X, all.Top - b.Top - y - h, b.Left, h));
            put(inner.Right, inner.Y, b.Right, source, new(all.Right - b.Right, all.Top - b.Top - y - h, b.Right, h));
        }
        put(inner.X, inner.Y, inner.Width, inner.Height, new(all.X + b.Left, all.Y + b.Bottom, wide, high));
    }

    /// <summary>The upper or lower edge with its corners.</summary>
    void row(Rect all, float sourceY, float sourceHeight, float y, float height, bool repeats)
    {
        if (height <= 0) return;
        var b = sprite.Border;
        var bottom = all.Top - y - height;
        var (source, wide) = (sprite.Size.X - b.Left - b.Right, all.Width - b.Left - b.Right);
        put(0, sourceY, b.Left, sourceHeight, new(all.X, bottom, b.Left, height));
        put(sprite.Size.X - b.Right, sourceY, b.Right, sourceHeight, new(all.Right - b.Right, bottom, b.Right, height));
        var step = repeats ? source : wide;
        for (var x = 0f; x < wide; x += step)
        {
            var w = Math.Min(step, wide - x);
            put(b.Left, sourceY, repeats ? w : source, sourceHeight, new(all.X + b.Left + x, bottom, w, height));
        }
    }

    Vector2 scaleOf(Rect face)
    {
        var o = sprite.Overhang;
        return new(face.Width / (sprite.Size.X - o.Left - o.Right), face.Height / (sprite.Size.Y - o.Top - o.Bottom));
    }

    Rect around(Rect face, Vector2 scale)
    {
        var o = sprite.Overhang;
        return new(face.X - o.Left * scale.X, face.Y - o.Bottom * scale.Y, face.Width + (o.Left + o.Right) * scale.X, face.Height + (o.Top + o.Bottom) * scale.Y);
    }

    void put(float x, float y, float width, float height, Rect target, float fill = -1)
    {
        if (width <= 0 || height <= 0 || target.Width <= 0 || target.Height <= 0) return;
        // The page holds the picture without its empty margins.
        var stored = new Rect(sprite.Offset.X, sprite.Size.Y - sprite.Offset.Y - sprite.Region.Height / sprite.Density,
            sprite.Region.Width / sprite.Density, sprite.Region.Height / sprite.Density);
        var part = fill >= 0 ? stored : new Rect(x, y, width, height).intersect(stored);
        if (part.Width <= 0 || part.Height <= 0) return;
        var scale = new Vector2(target.Width / width, target.Height / height);
        var corner = new Vector2(target.X + (part.X - x) * scale.X, target.Top - (part.Top - y) * scale.Y);

        ref var item = ref list.addWidget(depth);
        item.Corner = Vector2.Transform(corner, place);
        item.AxisX = Vector2.TransformNormal(new(part.Width * scale.X, 0), place);
        item.AxisY = Vector2.TransformNormal(new(0, part.Height * scale.Y), place);
        var (left, top) = (sprite.Region.X + (part.X - stored.X) * sprite.Density, sprite.Region.Y + (part.Y - stored.Y) * sprite.Density);
        item.Uv = new(left, top, left + part.Width * sprite.Density, top + part.Height * sprite.Density);
        item.Page = sprite.Page;
        item.Color = tint;
        item.Add = values.AddColor.packed();
        item.TexSt = values.MainTexSt;
        item.Kind = fill >= 0 ? SpriteInstance.RadialFill : SpriteInstance.Picture;
        item.Extra = new(values.GrayScale, values.SwapColor, fill >= 0 ? fill : 1, fill >= 0 ? CounterClockwise : 0);
    }
}
