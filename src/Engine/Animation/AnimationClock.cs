namespace Engine;

/// <summary>
/// Time for what moves by itself. On the stage it runs in the fixed steps, because rules ask how far an animation
/// has come; under a canvas it runs with the frames.
/// </summary>
public abstract class AnimationClock : Component, IEnable, IDisable, IFixedStep, IFrame
{
    bool onFrames;

    public override Phase Phase => Phase.Widget;

    public void enable()
    {
        onFrames = Node.findAbove<Canvas>() != null;
        started();
    }

    public void disable() => stopped();

    public void fixedStep(float dt)
    {
        if (!onFrames) advance(dt);
    }

    public void frame(float dt)
    {
        if (onFrames) advance(dt);
    }

    protected abstract void advance(float dt);

    /// <summary>The object has become active.</summary>
    protected virtual void started() { }

    protected virtual void stopped() { }
}

/// <summary>A drawn object that changes by itself.</summary>
public abstract class AnimatedNode : Node
{
    protected AnimatedNode() => add(new Ticking(this));

    protected abstract void advance(float dt);

    protected virtual void started() { }

    protected virtual void stopped() { }

    sealed class Ticking(AnimatedNode node) : AnimationClock
    {
        protected override void advance(float dt) => node.advance(dt);

        protected override void started() => node.started();

        protected override void stopped() => node.stopped();
    }
}
