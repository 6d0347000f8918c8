using System.Numerics;

namespace Engine;

/// <summary>Shows on a track which part of a view is seen. It scrolls when the track is dragged, and to where the empty track is pressed.</summary>
public sealed class ScrollBar(ScrollView view, Widget thumb) : Component, ILateFrame, IPress, IDrag
{
    public override Phase Phase => Phase.Widget;

    public void lateFrame(float dt)
    {
        var most = view.MaxScroll;
        thumb.Active = most > 0;
        if (most <= 0) return;
        var length = view.Horizontal ? track.Width : track.Height;
        var seen = view.Horizontal ? view.Width : view.Height;
        var from = Math.Clamp(view.Scroll, 0, most) / (most + seen) * length;
        var size = length * seen / (most + seen);
        thumb.Box = view.Horizontal ? new(from, 0, size, track.Height) : new(0, from, track.Width, size);
    }

    public void press(bool down)
    {
        var most = view.MaxScroll;
        if (!down || most <= 0 || World.Current.Touch.Current is not { } pointer) return;
        var (at, area) = (track.toLocal(pointer), track.Area);
        var (place, length, seen) = view.Horizontal ? (at.X - area.X, track.Width, view.Width) : (area.Top - at.Y, track.Height, view.Height);
        var (from, size) = view.Horizontal ? (thumb.Box.X, thumb.Width) : (thumb.Box.Y, thumb.Height);
        if (place >= from && place <= from + size) return;
        view.stopSpring();
        view.Scroll = Math.Clamp((place - size / 2) / length * (most + seen), 0, most);
    }

    public void drag(Vector2 delta)
    {
        var most = view.MaxScroll;
        if (most <= 0) return;
        var way = view.Horizontal ? delta.X / track.Width * (most + view.Width) : -delta.Y / track.Height * (most + view.Height);
        view.stopSpring();
        view.Scroll = Math.Clamp(view.Scroll + way, 0, most);
    }

    Widget track => (Widget)Node;
}
