using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle of the interface. A layout gives its <see cref="Box"/> from the top left, y down; code that
/// moves it later uses <see cref="Node.LocalPosition"/>, y up, at its <see cref="Pivot"/>.
/// </summary>
public class Widget : Node
{
    float width;
    float height;
    Vector2 pivot = new(0.5f, 0.5f);
    Rect? box;
    Vector3 boxedAt;

    /// <summary>
    /// Place and size from the top left of the nearest sized widget above, or of the canvas. Objects in between
    /// are only groups. It holds until code moves the widget, also when sizes above it change.
    /// </summary>
    public Rect Box
    {
        get => box ?? default;
        set
        {
            box = value;
            boxedAt = LocalPosition;
            width = value.Width;
            height = value.Height;
            resized();
        }
    }

    public virtual float Width
    {
        get => width;
        set
        {
            if (width == value) return;
            width = value;
            resized();
        }
    }

    public virtual float Height
    {
        get => height;
        set
        {
            if (height == value) return;
            height = value;
            resized();
        }
    }

    /// <summary>The point that sits on the local position, in parts of the size from the lower left.</summary>
    public virtual Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value) return;
            pivot = value;
            resized();
        }
    }

    /// <summary>Higher is nearer, within the panel above. Widgets of one depth are drawn as they come.</summary>
    public virtual int Depth { get; set; }

    /// <summary>The tint of this widget alone.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Opacity of the widget and everything below it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>False while the control that it belongs to can't be used.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>The rectangle in the widget's own space, y up.</summary>
    public virtual Rect Area => new(-Width * Pivot.X, -Height * Pivot.Y, Width, Height);

    protected bool IsBoxed => box != null;

    bool isGroup => box == null && width == 0 && height == 0;

    protected internal override void draw(DrawList list, in Matrix3x2 place) => list.State.Alpha *= Alpha;

    protected override void onParentChanged()
    {
        settle();
        if (isGroup) base.onParentChanged();
    }

    /// <summary>For derived classes whose size changes by itself: keeps the widget and what it holds in their boxes.</summary>
    protected void resized()
    {
        settle();
        settleBelow(this);
    }

    /// <summary>Puts the pivot where the box asks for it; <paramref name="corner"/> is the top left that it counts from.</summary>
    protected virtual Vector2 originOf(Rect box, Vector2 corner) =>
        new(corner.X + box.X + width * Pivot.X, corner.Y - box.Y - height * (1 - Pivot.Y));

    void settle()
    {
        if (box is not { } b || LocalPosition != boxedAt) return;
        var origin = originOf(b, cornerAbove());
        LocalPosition = boxedAt = new(origin, LocalPosition.Z);
    }

    static void settleBelow(Node node)
    {
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var widget = children[i] as Widget;
            widget?.settle();
            if (widget == null || widget.isGroup) settleBelow(children[i]);
        }
    }

    Vector2 cornerAbove()
    {
        for (var n = Parent; n != null; n = n.Parent)
            if (n is Widget { isGroup: false } w) return w.cornerInside();
        return new(-Camera.CanvasSize.X / 2, Camera.CanvasSize.Y / 2);
    }

    /// <summary>Where boxes below this widget count from, in its own space.</summary>
    protected virtual Vector2 cornerInside() => new(-width * Pivot.X, height * (1 - Pivot.Y));
}
