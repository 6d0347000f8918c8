using System.Numerics;

namespace Engine;

/// <summary>Lets an object grow or shrink under the pointer. Scales are relative to the object's own.</summary>
public class ButtonScale : Component, IAwake, IPress, IHover, IDisable
{
    Vector2 own;
    bool isOver;

    public override Phase Phase => Phase.Widget;

    public Vector2 Hover { get; set; } = new(1.1f);

    public Vector2 Pressed { get; set; } = new(1.05f);

    /// <summary>Seconds of each change.</summary>
    public float Duration { get; set; } = 0.2f;

    public virtual void awake() => own = Node.LocalScale;

    public void press(bool down) => Node.scaleTo(own * (down ? Pressed : isOver ? Hover : Vector2.One), Duration);

    public void hover(bool over)
    {
        isOver = over;
        Node.scaleTo(own * (over ? Hover : Vector2.One), Duration);
    }

    public void disable()
    {
        isOver = false;
        Node.scaleTo(own, 0);
    }
}
