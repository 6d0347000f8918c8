using System.Numerics;

namespace Engine;

/// <summary>
/// A picture: a region of an atlas page, never a texture of its own. Pages trim empty margins away;
/// <see cref="Size"/> is the size with them, and everything that places a sprite reckons with that.
/// </summary>
public sealed class Sprite
{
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
