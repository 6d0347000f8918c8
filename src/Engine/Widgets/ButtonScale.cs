using System.Numerics;

namespace Engine;

/// <summary>Lets an object grow or shrink under the pointer. Scales are relative to the object's own.</summary>
public class ButtonScale : Component, IAwake, IPress, IHover, IFrame, IDisable
{
    Vector2 own, from, to;
    float time;
    bool isOver, isChanging;

    public override Phase Phase => Phase.Widget;

    public Vector2 Hover { get; set; } = new(1.1f);

    public Vector2 Pressed { get; set; } = new(1.05f);

    /// <summary>Seconds of each change.</summary>
    public float Duration { get; set; } = 0.2f;

    public virtual void awake() => own = Node.LocalScale;

    public void press(bool down) => change(down ? Pressed : isOver ? Hover : Vector2.One);

    public void hover(bool over)
    {
        isOver = over;
        change(over ? Hover : Vector2.One);
    }

    public void frame(float dt)
    {
        if (!isChanging) return;
        time += dt;
        isChanging = time < Duration;
        Node.LocalScale = isChanging ? Vector2.Lerp(from, to, Ease.Out.at(time / Duration)) : to;
    }

    public void disable()
    {
        isOver = isChanging = false;
        Node.LocalScale = own;
    }

    void change(Vector2 factor) => (from, to, time, isChanging) = (Node.LocalScale, own * factor, 0, true);
}
