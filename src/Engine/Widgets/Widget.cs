using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle of the interface. A layout gives its <see cref="Box"/> from the top left, y down; code that
/// moves it later uses <see cref="Node.LocalPosition"/>, y up, at its <see cref="Pivot"/>.
/// </summary>
public class Widget : Node
{
    public virtual float Width { get; set; }

    public virtual float Height { get; set; }

    /// <summary>Higher is nearer, within the panel above.</summary>
    public int Depth { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>The point that sits on the local position, in parts of the size from the lower left.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f, 0.5f);
}
