using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a part of the scene: <see cref="View"/> units around its own place, in a part of the canvas. The
/// interface has none; it stands under a <see cref="Canvas"/>.
/// </summary>
public class Camera : Node
{
    /// <summary>The size of the canvas in units; any window shows it whole, with bars where the shape differs.</summary>
    public static readonly Vector2 CanvasSize = new(800, 480);

    /// <summary>What it shows: this object and all below it, without canvases.</summary>
    public Node? Sees { get; set; }

    /// <summary>Width and height of the shown part of the scene.</summary>
    public Vector2 View { get; set; } = CanvasSize;

    /// <summary>Where it is shown, in parts of the canvas from the lower left.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>A point of the scene on the canvas (origin in its middle, y up).</summary>
    public Vector2 toCanvas(Vector2 world)
    {
        var seen = (world - WorldPosition) / View + new Vector2(0.5f);
        return (new Vector2(Viewport.X, Viewport.Y) + seen * new Vector2(Viewport.Width, Viewport.Height) - new Vector2(0.5f)) * CanvasSize;
    }
}

/// <summary>Root of widgets: drawn over all cameras, its origin in the middle of the canvas.</summary>
public class Canvas : Node
{
    public int Order { get; set; }
}
