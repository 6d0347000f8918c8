using System.Numerics;

namespace Engine;

/// <summary>
/// A picture: a region of an atlas page, never a texture of its own. Pages trim empty margins away;
/// <see cref="Size"/> is the size with them, and everything that places a sprite reckons with that.
/// </summary>
public sealed class Sprite
{
    /// <summary>One white unit. Stretched and tinted it makes a rectangle of one colour.</summary>
    public static readonly Sprite Plain = new() { Page = (int)SpriteInstance.Plain, Region = new(0, 0, 1, 1), Size = Vector2.One };

    public string Path { get; init; } = "";

    /// <summary>Number of the atlas page.</summary>
    public int Page { get; init; }

    /// <summary>The stored region in pixels of the page, from its top left.</summary>
    public Rect Region { get; init; }

    /// <summary>Width and height in pixels, empty margins included.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Where the stored region's lower left corner lies in the whole picture, in pixels, y up.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>Pixels of the stored picture for one unit of its size; art is packed sharper than it is shown.</summary>
    public float Density { get; init; } = 1;

    /// <summary>Parts that keep their size when the picture is stretched, in canvas units.</summary>
    public Borders Border { get; init; }

    /// <summary>How a stretched picture fills what lies between its borders.</summary>
    public SpriteMiddle Middle { get; init; }

    /// <summary>
    /// Shadow and thickness around the face of an interface piece, in canvas units. A widget gives the place of
    /// the face; this is drawn outside of it.
    /// </summary>
    public Borders Overhang { get; init; }

    /// <summary>The point that sits on the object's origin, in parts of the size from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>How many pixels of <see cref="Size"/> make one unit of the object's own space.</summary>
    public float PixelsPerUnit { get; init; } = 1;

    /// <summary>
    /// The frames of a sheet, which lie side by side in equal boxes; each is stored trimmed, and soft edges may
    /// reach beyond its box. Empty for a single picture.
    /// </summary>
    public IReadOnlyList<Sprite> Frames { get; init; } = [];

    /// <summary>A part of this picture, given in its own pixels from the top left, as a sprite whose longer side measures one unit.</summary>
    public Sprite cut(int x, int y, int width, int height)
    {
        if (Frames.Count > 0)
        {
            var box = Size.X / Frames.Count;
            var i = Math.Clamp((int)((x + width * 0.5f) / box), 0, Frames.Count - 1);
            return Frames[i].cut(x - (int)(i * box), y, width, height);
        }
        var unit = Math.Max(width, height);
        var whole = x == 0 && y == 0 && width == Size.X && height == Size.Y;
        var bottom = Size.Y - y - height;
        var stored = new Rect(Offset.X, Offset.Y, Region.Width / Density, Region.Height / Density);
        var kept = whole ? stored : stored.intersect(new(x, bottom, width, height));
        return new()
        {
            Path = Path,
            Page = Page,
            Region = new(Region.X + (kept.X - stored.X) * Density, Region.Y + (stored.Top - kept.Top) * Density, kept.Width * Density, kept.Height * Density),
            Size = new(width, height),
            Offset = new(kept.X - x, kept.Y - bottom),
            Density = Density,
            PixelsPerUnit = unit,
        };
    }

    /// <summary>Places a rectangle so that it shows the picture with its pivot on the origin of <paramref name="place"/>.</summary>
    public void put(ref SpriteInstance item, in Matrix3x2 place)
    {
        var unit = 1 / PixelsPerUnit;
        item.Corner = Vector2.Transform((Offset - Size * Pivot) * unit, place);
        item.AxisX = Vector2.TransformNormal(new(Region.Width / Density * unit, 0), place);
        item.AxisY = Vector2.TransformNormal(new(0, Region.Height / Density * unit), place);
        item.Uv = new(Region.X, Region.Y, Region.Right, Region.Top);
        item.Page = Page;
    }
}

public enum SpriteMiddle
{
    Stretch,
    /// <summary>The edges repeat, so that a seam keeps the length of its stitches; the middle is plain.</summary>
    Repeat,
    /// <summary>Repeats along x only.</summary>
    RepeatX,
}
