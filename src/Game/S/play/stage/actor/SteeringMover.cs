namespace Assets.S.play.stage.actor;

/// <summary>A mover with a target or a direction. The setters do nothing when it has that already.</summary>
public abstract class SteeringMover : Mover
{
    /// <summary>Squared distance below which two points are the same.</summary>
    protected const float Tolerance = 1e-10f;

    protected enum SteeringMode { none, pos, dir }

    protected SteeringMode mode { get; private set; }

    public Vector3 targetPos { get; private set; }

    /// <summary>As given, so a longer one is faster.</summary>
    public Vector3 direction { get; private set; }

    public SteeringMover moveToX(float x) => moveToXZ(x, actor.lane);

    /// <summary>To a place on the ground: x and lane.</summary>
    public SteeringMover moveToXZ(float x, float z)
    {
        var target = new Vector3(x, actor.y, z);
        if (mode == SteeringMode.pos && targetPos == target) return this;
        mode = SteeringMode.pos;
        targetPos = target;
        if (target != actor.position) heading = Vector3.Normalize(target - actor.position);
        onTargetChanged();
        return this;
    }

    public SteeringMover moveDir(float x, float y, float z) => moveDir(new(x, y, z));

    public SteeringMover moveDir(Vector3 way)
    {
        if (mode == SteeringMode.dir && Vector3.DistanceSquared(direction, way) < Tolerance) return this;
        mode = SteeringMode.dir;
        heading = direction = way;
        onTargetChanged();
        return this;
    }

    public SteeringMover moveLeft() => moveDir(-1, 0, 0);

    public SteeringMover moveRight() => moveDir(1, 0, 0);

    /// <summary>0 goes left.</summary>
    public SteeringMover moveBySign(float sign) => sign > 0 ? moveRight() : moveLeft();

    protected virtual void onTargetChanged() { }

    protected override void onReset()
    {
        mode = SteeringMode.none;
        targetPos = direction = Vector3.Zero;
    }
}

/// <summary>Moves at its speed in a straight line: walking units, arrows.</summary>
public sealed class LinearMover : SteeringMover
{
    /// <summary>Arrives at its target in the step after the one that reached it.</summary>
    public bool stopAtTarget { get; set; } = true;

    protected override void onTargetChanged() => startMoving();

    protected override void step(float dt)
    {
        if (speed == 0) return;
        switch (mode)
        {
            case SteeringMode.dir:
                heading = direction;
                actor.move(direction * (speed * dt));
                break;
            case SteeringMode.pos:
                approach(speed * dt);
                break;
        }
    }

    void approach(float travel)
    {
        var way = targetPos - actor.position;
        if (way.LengthSquared() < Tolerance)
        {
            if (stopAtTarget) arrive();
            return;
        }
        heading = Vector3.Normalize(way);
        if (new Vector2(way.X, way.Y).Length() <= travel) actor.setPosition(targetPos);
        else actor.moveX(travel * heading.X);
    }
}
