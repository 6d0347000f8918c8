using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// One drawn rectangle as the shader reads it. Places are canvas units, origin in the middle, y up.
/// <see cref="DrawList"/> hands it out with white colour, the clip of the nodes above and everything else neutral.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct SpriteInstance
{
    /// <summary>The lower left corner.</summary>
    public Vector2 Corner;

    /// <summary>From the corner along the lower edge, and along the left edge.</summary>
    public Vector2 AxisX, AxisY;

    /// <summary>Left, top, right, bottom in pixels of the page.</summary>
    public Vector4 Uv;

    /// <summary>Left, bottom, right, top: nothing is drawn outside.</summary>
    public Vector4 Clip;

    /// <summary>Scale x, y and offset x, y of the picture in its region, which repeats.</summary>
    public Vector4 TexSt;

    /// <summary>
    /// Tint and added colour, four bytes each (<see cref="Engine.Color.packed"/>). The alpha of the added one says
    /// how much of it.
    /// </summary>
    public uint Color, Add;

    /// <summary>Number of the atlas page, or <see cref="Plain"/> for a rectangle of one colour.</summary>
    public float Page;

    /// <summary><see cref="Picture"/>, <see cref="RadialFill"/> or <see cref="Text"/>.</summary>
    public float Kind;

    /// <summary>
    /// Pictures: grey (0 to 1), swapped red and blue (0 to 1), the filled part (0 to 1), the side where the filling
    /// begins (<see cref="FillFrom"/>; radial: 0 clockwise from the top, 1 the other way).
    /// Text: the value of the distance field (0 far outside, 1 deep inside, in the page's red part) where the edge is
    /// drawn, how many texels lie between 0 and 1, by how many texels the edge is blurred. Outlines and shadows are
    /// rectangles of their own.
    /// </summary>
    public Vector4 Extra;

    /// <summary>Lower left and upper right of all that it can cover, however it is turned.</summary>
    public readonly (Vector2 Least, Vector2 Most) Bounds =>
        (Corner + Vector2.Min(AxisX, Vector2.Zero) + Vector2.Min(AxisY, Vector2.Zero), Corner + Vector2.Max(AxisX, Vector2.Zero) + Vector2.Max(AxisY, Vector2.Zero));

    public const float Picture = 0, Text = 1, RadialFill = 2;

    public const float Plain = -1;
}

/// <summary>The side where a bar begins to fill.</summary>
public enum FillFrom { Left, Right, Bottom, Top }
