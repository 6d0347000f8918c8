using System.Numerics;

namespace Engine;

/// <summary>
/// Holds widgets together. With a <see cref="Depth"/> it is a layer of its own among all panels; without, it
/// stays part of the panel above. It can cut off what lies outside its rectangle.
/// </summary>
public class Panel : Widget
{
    int? depth;

    public override int Depth
    {
        get => depth ?? 0;
        set => depth = value;
    }

    public bool IsLayer => depth != null;

    public bool Clips { get; set; }

    /// <summary>For how many seconds the panel is still seen, fading, when it has been switched off.</summary>
    public float FadeTime { get; init; }

    protected internal override void draw(DrawList list, in Matrix3x2 place)
    {
        base.draw(list, place);
        if (depth is { } own) list.State.Panel = own;
        if (!Clips) return;
        var (low, high) = corners(Area, place);
        list.State.clipTo(new(low.X, low.Y, high.X - low.X, high.Y - low.Y));
    }

    /// <summary>Whether the panel lets a point of the scene's space through.</summary>
    internal bool shows(Vector2 point)
    {
        if (!Clips) return true;
        var (low, high) = corners(Area, WorldMatrix);
        return point.X >= low.X && point.X < high.X && point.Y >= low.Y && point.Y < high.Y;
    }

    static (Vector2 Low, Vector2 High) corners(Rect area, in Matrix3x2 place)
    {
        var a = Vector2.Transform(new(area.X, area.Y), place);
        var b = Vector2.Transform(new(area.Right, area.Top), place);
        return (Vector2.Min(a, b), Vector2.Max(a, b));
    }
}
