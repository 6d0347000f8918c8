using System.Numerics;

namespace Engine;

/// <summary>What a node passes on to everything below it while the tree is drawn.</summary>
public struct DrawState
{
    /// <summary>Left, bottom, right, top on the canvas. Panels narrow it with <see cref="clipTo"/>.</summary>
    public Vector4 Clip;

    /// <summary>Widths of the soft edges inside <see cref="Clip"/>.</summary>
    public Vector4 Softness;

    public float Alpha;

    /// <summary>How far back the node lies on the stage, with all that it stands on.</summary>
    public float Z;

    /// <summary>Depth of the panel above; widgets are sorted by panel, then by their own depth, then as they come.</summary>
    public int Panel;

    /// <summary>The interface is being drawn.</summary>
    public bool IsCanvas;

    /// <summary>From 0 to 1 between the last two steps for objects below a smooth one, else 1.</summary>
    public float Mix;

    /// <summary>Cuts off what lies outside a rectangle of the canvas, too. Each edge keeps the softness of whoever set it.</summary>
    public void clipTo(Rect area, Vector2 softness)
    {
        if (area.X > Clip.X) (Clip.X, Softness.X) = (area.X, softness.X);
        if (area.Y > Clip.Y) (Clip.Y, Softness.Y) = (area.Y, softness.Y);
        if (area.Right < Clip.Z) (Clip.Z, Softness.Z) = (area.Right, softness.X);
        if (area.Top < Clip.W) (Clip.W, Softness.W) = (area.Top, softness.Y);
    }
}
