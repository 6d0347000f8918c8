namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>
/// Walks beside somebody. A companion who is ahead of his place goes on more slowly until the place has come up to him
/// and stays at it for a moment; then he makes straight for it.
/// </summary>
public sealed class CompanionFollowBehaviour : CompanionBehaviourState
{
    const float holdSeconds = 1;

    LinearMover mover = null!;
    float holdTime;

    public FollowOrder order { get; } = new();

    protected override void onBegin()
    {
        base.onBegin();
        mover = companion.moves.mainMoverAs<LinearMover>()!;
        holdTime = 0;
        mover.eventArrived += onArrived;
        mover.startMoving();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (order.target is { moves.mainMover: { } leader } target) step(dt, target, leader);
    }

    protected override void onEnd()
    {
        base.onEnd();
        mover.eventArrived -= onArrived;
        order.reset();
        companion.speed.clearOverride();
    }

    void step(float dt, UnitObj target, Mover leader)
    {
        var place = target.x + order.offset;
        var speed = leader.speed;
        if (leader.isMoving && leader.heading.X * (place - companion.x) < 0)
        {
            mover.moveBySign(leader.heading.X);
            holdTime = holdSeconds;
            speed += order.trailSpeedDelta;
        }
        else if ((holdTime -= dt) <= 0)
        {
            mover.moveToX(place);
            holdTime = 0;
            speed += order.catchUpSpeedDelta;
        }
        companion.speed.setOverride(speed);
        mover.startMoving();
    }

    void onArrived()
    {
        if (order.target?.UnitBhv is { } leader) companion.liveBhv.LookDirectionScale = leader.LookDirectionScale;
        if (order.runOnArrival) companion.toRun();
    }
}

/// <summary>Whom a companion follows, and how.</summary>
public sealed class FollowOrder
{
    public UnitObj? target { get; private set; }

    /// <summary>Along x, from the target.</summary>
    public float offset { get; private set; }

    /// <summary>His walk onto the stage ends there.</summary>
    public bool runOnArrival { get; private set; }

    // On top of the target's speed.

    public int trailSpeedDelta { get; private set; }

    public int catchUpSpeedDelta { get; private set; }

    public FollowOrder setTarget(UnitObj unit)
    {
        target = unit;
        return this;
    }

    public FollowOrder setOffset(float units)
    {
        offset = units;
        return this;
    }

    public FollowOrder setRunOnArrival(bool on)
    {
        runOnArrival = on;
        return this;
    }

    public FollowOrder setSpeedDeltas(int trail, int catchUp)
    {
        (trailSpeedDelta, catchUpSpeedDelta) = (trail, catchUp);
        return this;
    }

    public FollowOrder reset()
    {
        target = null;
        return setOffset(0).setRunOnArrival(false).setSpeedDeltas(0, 0);
    }
}
