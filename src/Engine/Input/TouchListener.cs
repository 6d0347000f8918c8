using System.Numerics;

namespace Engine;

/// <summary>
/// Lets any number of others listen to the touches of one object, beside the components on it:
/// <c>node.touches().Tapped += open;</c>
/// </summary>
public sealed class TouchListener : Component, ITap, IPress, IHover, IDrag
{
    public event Action? Tapped;

    public event Action<bool>? Pressed;

    public event Action<bool>? Hovered;

    public event Action? DragStarted;

    public event Action<Vector2>? Dragged;

    public event Action? DragEnded;

    /// <summary>A drag that nobody listens to is left to the objects above.</summary>
    internal bool HearsDrags => DragStarted != null || Dragged != null || DragEnded != null;

    void ITap.tap() => Tapped?.Invoke();

    void IPress.press(bool down) => Pressed?.Invoke(down);

    void IHover.hover(bool over) => Hovered?.Invoke(over);

    void IDrag.dragStart() => DragStarted?.Invoke();

    void IDrag.drag(Vector2 delta) => Dragged?.Invoke(delta);

    void IDrag.dragEnd() => DragEnded?.Invoke();
}

public static class TouchListening
{
    /// <summary>The object's listener; the first call makes the object touchable.</summary>
    public static TouchListener touches(this Node node)
    {
        if (node.get<HitShape>() == null) node.add(new HitShape());
        return node.get<TouchListener>() ?? node.add(new TouchListener());
    }
}
