using System.Numerics;

namespace Engine;

/// <summary>What a node passes on to everything below it while the tree is drawn.</summary>
public struct DrawState
{
    /// <summary>Left, bottom, right, top on the canvas. Panels narrow it with <see cref="clipTo"/>.</summary>
    public Vector4 Clip;

    public float Alpha;

    /// <summary>How far back the node lies on the stage, with all that it stands on.</summary>
    public float Z;

    /// <summary>Depth of the panel above; widgets are sorted by panel, then by their own depth, then as they come.</summary>
    public int Panel;

    /// <summary>The interface is being drawn.</summary>
    public bool IsCanvas;

    /// <summary>From 0 to 1 between the last two steps for objects below a smooth one, else 1.</summary>
    public float Mix;

    /// <summary>Cuts off what lies outside a rectangle of the canvas, too.</summary>
    public void clipTo(Rect area) =>
        Clip = new(MathF.Max(Clip.X, area.X), MathF.Max(Clip.Y, area.Y), MathF.Min(Clip.Z, area.Right), MathF.Min(Clip.W, area.Top));
}
