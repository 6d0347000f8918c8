namespace Assets.S.play.stage.actor;

public enum MoverState
{
    none,
    wait,
    moving,
    stop,
    arrived,
}

/// <summary>Whether a mover may move now.</summary>
public delegate bool MoveGuard();

/// <summary>One way to change an actor's place, step by step.</summary>
public abstract class Mover : OwnedObj<MovementPart>
{
    List<MoveGuard>? guards;
    internal Callback? arriveCallback;
    internal bool runStateOnly, faceHeading;

    public event Callback? eventArrived;

    public MoverState state { get; private set; }

    /// <summary>The direction of travel.</summary>
    public Vector3 heading { get; protected set; }

    /// <summary>Units of the stage per second.</summary>
    public float speed { get; set; }

    public ActorObj actor => liveOwner.liveOwner;

    public bool isMoving => state == MoverState.moving;

    public bool isArrived => state == MoverState.arrived;

    public bool canMove
    {
        get
        {
            if (runStateOnly && !actor.isRunning) return false;
            if (guards != null)
                foreach (var guard in guards)
                    if (!guard()) return false;
            return true;
        }
    }

    public void addGuard(MoveGuard guard) => (guards ??= []).Add(guard);

    // Each answers whether the state changed.

    /// <summary>Also from a stop and after an arrival; a shift in given time goes on where it stood.</summary>
    public bool startMoving()
    {
        if (isMoving || !canMove) return false;
        state = MoverState.moving;
        onMoveStart();
        applyFacing();
        return true;
    }

    public bool stopMoving()
    {
        if (!isMoving) return false;
        state = MoverState.stop;
        return true;
    }

    public bool arrive()
    {
        if (!isMoving) return false;
        state = MoverState.arrived;
        onArrive();
        arriveCallback?.Invoke();
        eventArrived?.Invoke();
        return true;
    }

    public bool waitMover()
    {
        if (state == MoverState.wait) return false;
        state = MoverState.wait;
        onWait();
        return true;
    }

    public void resetMover()
    {
        state = MoverState.none;
        heading = Vector3.Zero;
        onReset();
    }

    public void update(float dt)
    {
        if (!isMoving) return;
        if (!canMove)
        {
            state = MoverState.stop;
            return;
        }
        step(dt);
        applyFacing();
    }

    protected virtual void onReset() { }

    protected virtual void onWait() { }

    protected virtual void onMoveStart() { }

    protected virtual void onArrive() { }

    protected abstract void step(float dt);

    /// <summary>Turns the actor's picture, whose front is on the right, along the way.</summary>
    void applyFacing()
    {
        if (faceHeading && actor.@object is { } node) node.Angle = MathF.Atan2(heading.Y, heading.X) * (180 / MathF.PI);
    }
}

/// <summary>Settings that answer the mover, so that the chain keeps its class.</summary>
public static class MoverChain
{
    extension<T>(T mover) where T : Mover
    {
        public T setSpeed(float speed)
        {
            mover.speed = speed;
            return mover;
        }

        /// <summary>Moves only while the actor is in its run state; it doesn't go on by itself afterwards.</summary>
        public T setRunStateOnly(bool on)
        {
            mover.runStateOnly = on;
            return mover;
        }

        public T setFaceHeading(bool on)
        {
            mover.faceHeading = on;
            return mover;
        }

        /// <summary>Before the listeners of <see cref="Mover.eventArrived"/>.</summary>
        public T setArriveCallback(Callback? callback)
        {
            mover.arriveCallback = callback;
            return mover;
        }
    }

    extension<T>(T mover) where T : EasedMover
    {
        public T setDuration(float seconds)
        {
            mover.duration = seconds;
            return mover;
        }

        /// <summary>Fast at first, then ever slower.</summary>
        public T setEaseOut(float power)
        {
            mover.easeOut = true;
            mover.easePower = power;
            return mover;
        }
    }
}
