using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One drawn rectangle as the shader reads it. Places are canvas units, origin in the middle, y up.</summary>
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

    /// <summary>"_MainTex_ST".</summary>
    public Vector4 TexSt;

    /// <summary>Tint and added colour, four bytes each (<see cref="Color.packed"/>).</summary>
    public uint Color, Add;

    public float Page;

    /// <summary>Which way the shader takes.</summary>
    public float Kind;

    /// <summary>
    /// Pictures: grey, swap, fill, softness of the clip edge. Text: the value of the distance field (0 far outside,
    /// 1 deep inside, in the page's red part) where the edge is drawn, how many texels lie between 0 and 1, by how
    /// many texels the edge is blurred, softness of the clip edge. Outlines and shadows are rectangles of their own.
    /// </summary>
    public Vector4 Extra;

    public const float Picture = 0, Text = 1, RadialFill = 2;
}
