using System.Numerics;

namespace Engine;

/// <summary>Makes an object touchable and keeps touches from what lies behind it.</summary>
public sealed class HitShape : Component, IEnable, IDisable
{
    /// <summary>The touchable rectangle in the object's own space; without one, that of its widget.</summary>
    public Rect? Area { get; set; }

    /// <summary>The time at which it came into sight.</summary>
    internal double Since { get; private set; }

    public void enable()
    {
        Since = World.Current.Time.Total;
        World.Current.Touch.add(this);
    }

    public void disable() => World.Current.Touch.remove(this);

    /// <summary>Whether it covers a point of the scene's space.</summary>
    public bool contains(Vector2 point) =>
        (Area ?? (Node as Widget)?.Area ?? default).contains(Node.toLocal(point));
}
