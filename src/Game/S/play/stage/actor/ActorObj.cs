using Assets.Lib.statemch;
using Assets.S.play.stage.actor.unit.enemy_barrier;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor;

/// <summary>
/// The rules' side of all that acts on the stage: units and projectiles. It passes through the states of its life,
/// moves, meets others and has a time of its own. Whoever owns it asks for its changes of state and updates it each
/// step; what is seen of it is its <see cref="Bhv"/>.
/// </summary>
public abstract partial class ActorObj : Entity
{
    readonly StateMachine states;

    /// <summary>The states come from the factories of the concrete class, whose constructor hasn't run yet: they only keep their owner.</summary>
    protected ActorObj()
    {
        states = new(this);
        moves = new(this);
        registerStates();
        hitStop = new(this, timeScale);
        aniSpeed = new(this);
        shadow = new(this);
    }

    public event Action<ActorObj>? eventBeginEmpty;
    public event Action<ActorObj>? eventBeginWait;
    public event Action<ActorObj>? eventBeginEnter;
    public event Action<ActorObj>? eventEndEnter;
    public event Action<ActorObj>? eventBeginRun;
    public event Action<ActorObj>? eventEndRun;
    public event Action<ActorObj>? eventBeginFinish;

    public abstract ActorKind Kind { get; }

    /// <summary>It returns to a pool, where it is reset, instead of ending.</summary>
    public abstract bool IsRecyclable { get; }

    /// <summary>It may move by itself.</summary>
    public virtual bool isAvailable => true;

    /// <summary>None while the actor has no scene object.</summary>
    public ActorBhv? Bhv { get; private set; }

    /// <summary>As <see cref="Bhv"/>, for everything that only runs while there is one.</summary>
    public ActorBhv liveBhv => Bhv ?? throw new InvalidOperationException($"{GetType().Name} has no scene object.");

    public MovementPart moves { get; }

    /// <summary>Factors on the actor's time.</summary>
    public FactorSet timeScale { get; } = new();

    public HitStop hitStop { get; }

    public ActorAnimSpeed aniSpeed { get; }

    public ActorShadow shadow { get; }

    public ActorLifecycle lifecycle => (ActorLifecycle)states.getCurrentId();

    public bool isNone => lifecycle == ActorLifecycle.none;
    public bool isEmpty => lifecycle == ActorLifecycle.empty;
    public bool isWait => lifecycle == ActorLifecycle.wait;
    public bool isEnter => lifecycle == ActorLifecycle.enter;
    public bool isRunning => lifecycle == ActorLifecycle.run;
    public bool isFinish => lifecycle == ActorLifecycle.finish;
    public bool isDestroyed => lifecycle == ActorLifecycle.destroy;

    /// <summary>Length of the drawn frame in the actor's own time.</summary>
    public float deltaTime => PlayBhv.Current.deltaTime * timeScale.product;

    /// <summary>Length of the fixed step in the actor's own time.</summary>
    public float fixedDeltaTime => PlayBhv.Current.fixedDeltaTime * timeScale.product;

    public override float? shadowWidth => Bhv?.Size.X;

    public override Vector2 seenAt => Bhv is { Root: { } root, Model: var model } view
        ? base.seenAt + (root.Pose.Shift + model.Pose.Shift) * new Vector2(view.Node.LocalScale.X, 1) : base.seenAt;

    /// <summary>x, y and lane of the body's middle.</summary>
    public Vector3 CenterPos => Bhv == null ? position : position + Bhv.CenterOffset;

    /// <summary>The running monster nearest along x, or none.</summary>
    public MonsterObj? ClosestMonster =>
        PlayBhv.Current.Context.get(MonsterCtrl.RunningCount, 0L) == 0 ? null : PlayBhv.StageBhv.MonsterCtrl.running.findXClosest(this);

    /// <summary>The standing barrier nearest along x, or none.</summary>
    public EnemyBarrierObj? XClosestEnemyBarrier =>
        EnemyBarrierObj.runningCount == 0 ? null : PlayBhv.StageBhv.EnemyBarrierPool.findXClosest(this, static barrier => barrier.isRunningAlive);

    /// <summary>The one nearer to the reference along x; a when both are as near. None without a reference.</summary>
    public static ActorObj? closerByX(ActorObj? reference, ActorObj? a, ActorObj? b) =>
        reference == null ? null : (ActorObj?)closerOf(reference, a, b);

    // Each answers whether the change was made. One that is asked for during another follows right after it.

    /// <summary>Back into the pool.</summary>
    public bool toEmpty() => !isDestroyed && IsRecyclable && change(ActorLifecycle.empty);

    /// <summary>An actor of a pool must have been empty before it waits for the first time.</summary>
    public bool toWait() => !(isNone && IsRecyclable) && !isDestroyed && @object != null && change(ActorLifecycle.wait);

    public bool toEnter() => isWait && change(ActorLifecycle.enter);

    public bool toRun() => (isWait || isEnter) && change(ActorLifecycle.run);

    public bool toFinish() => (isRunning || isEnter) && change(ActorLifecycle.finish);

    public void toDestroy() => change(ActorLifecycle.destroy);

    /// <summary>One fixed step, with its length in the scene's time.</summary>
    public void update(float dt)
    {
        hitStop.tickHitStop(dt);
        onUpdate(dt * timeScale.product);
    }

    /// <summary>Makes a recyclable actor neutral for its next use; its owner sets shapes and targets again.</summary>
    public virtual bool recycle()
    {
        if (!IsRecyclable) return false;
        Bhv?.recycle();
        setDepthBias(0);
        hitStop.resetHitStop();
        aniSpeed.resetAnimSpeed();
        shadow.hideShadow();
        targets = shapes = 0;
        return true;
    }

    protected virtual ActorState newEmptyState() => new ActorEmptyState();
    protected virtual ActorState newWaitState() => new ActorWaitState();
    protected virtual ActorState newEnterState() => new ActorEnterState();
    protected virtual ActorState newRunState() => new ActorRunState();
    protected virtual ActorState newFinishState() => new ActorFinishState();
    protected virtual ActorState newDestroyState() => new ActorDestroyState();

    /// <summary>One step in the actor's own time.</summary>
    protected virtual void onUpdate(float dt)
    {
        states.fixedUpdate(dt);
        moves.update(dt);
    }

    protected override void onBuilt()
    {
        base.onBuilt();
        Bhv = liveObject.get<ActorBhv>()!;
        Bhv.build();
    }

    protected internal override void onObjectDestroyed()
    {
        base.onObjectDestroyed();
        Bhv = null;
    }

    /// <summary>The actor has ended for good.</summary>
    protected internal virtual void onDestroyed() => aniSpeed.detachAnimSpeed();

    protected virtual void onBeginEmpty() { }
    protected virtual void onBeginWait() { }
    protected virtual void onBeginEnter() { }
    protected virtual void onEndEnter() { }
    protected virtual void onBeginRun() { }
    protected virtual void onEndRun() { }
    protected virtual void onBeginFinish() { }

    internal void notifyBeginEmpty()
    {
        onBeginEmpty();
        eventBeginEmpty?.Invoke(this);
    }

    internal void notifyBeginWait()
    {
        onBeginWait();
        eventBeginWait?.Invoke(this);
    }

    internal void notifyBeginEnter()
    {
        onBeginEnter();
        eventBeginEnter?.Invoke(this);
    }

    internal void notifyEndEnter()
    {
        onEndEnter();
        eventEndEnter?.Invoke(this);
    }

    internal void notifyBeginRun()
    {
        onBeginRun();
        eventBeginRun?.Invoke(this);
    }

    internal void notifyEndRun()
    {
        onEndRun();
        eventEndRun?.Invoke(this);
    }

    internal void notifyBeginFinish()
    {
        onBeginFinish();
        eventBeginFinish?.Invoke(this);
    }

    void registerStates()
    {
        registerState(ActorLifecycle.empty, newEmptyState());
        registerState(ActorLifecycle.wait, newWaitState());
        registerState(ActorLifecycle.enter, newEnterState());
        registerState(ActorLifecycle.run, newRunState());
        registerState(ActorLifecycle.finish, newFinishState());
        registerState(ActorLifecycle.destroy, newDestroyState());
    }

    void registerState(ActorLifecycle id, ActorState state) => states.addState((int)id, state.setOwner(this));

    bool change(ActorLifecycle id)
    {
        states.change((int)id);
        return true;
    }
}
