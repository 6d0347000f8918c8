using System.Numerics;

namespace Engine;

/// <summary>Makes an object touchable and keeps touches from what lies behind it.</summary>
public sealed class HitShape : Component, IEnable, IDisable
{
    /// <summary>The time at which it came into sight.</summary>
    internal double Since { get; private set; }

    public void enable()
    {
        Since = World.Current.Time.Total;
        World.Current.Touch.add(this);
    }

    public void disable() => World.Current.Touch.remove(this);

    /// <summary>Whether its widget covers a point of the canvas.</summary>
    public bool contains(Vector2 point) => Node is Widget widget && widget.Area.contains(widget.toLocal(point));
}
