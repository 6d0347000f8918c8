namespace Assets.S.play.stage.actor;

/// <summary>A mover that needs a given time, evenly or eased.</summary>
public abstract class EasedMover : Mover
{
    internal float duration, easePower = 1;
    internal bool easeOut;
    float elapsed;

    protected override void onReset() => elapsed = 0;

    protected override void step(float dt)
    {
        elapsed += dt;
        var t = elapsed >= duration ? 1 : ease(elapsed / duration);
        apply(t);
        if (t >= 1) arrive();
    }

    /// <summary>Goes to a part of the way, 0 to 1.</summary>
    protected abstract void apply(float t);

    float ease(float t) => easePower == 1 ? t : easeOut ? 1 - MathF.Pow(1 - t, easePower) : MathF.Pow(t, easePower);
}

/// <summary>Travels to a destination, which may change on the way.</summary>
public sealed class TweenMover : EasedMover
{
    Vector3 startPos;

    public Vector3 destination { get; private set; }

    public TweenMover setDestination(Vector3 place)
    {
        destination = place;
        return this;
    }

    protected override void onReset()
    {
        base.onReset();
        startPos = Vector3.Zero;
    }

    protected override void onMoveStart() => startPos = actor.position;

    protected override void apply(float t) => actor.setPosition(startPos + (destination - startPos) * t);
}

/// <summary>Shifts an actor along x, beside its own movement.</summary>
public sealed class PushMover : EasedMover
{
    float distance;
    float moved;

    /// <summary>To the left when negative.</summary>
    public PushMover setDistance(float units)
    {
        distance = units;
        return this;
    }

    protected override void onReset()
    {
        base.onReset();
        moved = 0;
    }

    protected override void apply(float t)
    {
        actor.moveX(t * distance - moved);
        moved = t * distance;
    }
}
