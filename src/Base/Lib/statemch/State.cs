namespace Assets.Lib.statemch;

/// <summary>
/// One state of a <see cref="StateMachine"/>: a clock, timed triggers and hooks. It is built once and may
/// begin and end any number of times.
/// </summary>
public abstract class State
{
    internal Action<State>? BeginCallback, UpdateCallback, EndCallback;
    internal Action<State, float>? FixedUpdateCallback;

    StateMachine? machine;
    int id;
    float elapsed;
    List<TimeTrigger>? triggers;
    bool building;

    public int getId() => id;

    /// <summary>None until the state was added to a machine.</summary>
    public StateMachine? getMachine() => machine;

    /// <summary>For a state that can only run within one.</summary>
    protected StateMachine liveMachine => machine ?? throw new InvalidOperationException($"{GetType().Name} is in no machine.");

    /// <summary>The machine as its own class, or none when it isn't one.</summary>
    public T? mchAs<T>() where T : StateMachine => machine as T;

    /// <summary>Whose machine it is.</summary>
    protected T liveOwnerAs<T>() where T : class =>
        liveMachine.getOwnerAs<T>() ?? throw new InvalidOperationException($"{GetType().Name} has no live {typeof(T).Name} any more.");

    /// <summary>Seconds of fixed steps since the state last began.</summary>
    public float getElapsed() => elapsed;

    public bool isCurrent() => machine?.getCurrent() == this;

    /// <summary>Changes the machine to another state; does nothing and answers false when this one isn't current.</summary>
    public bool change(int id)
    {
        if (!isCurrent()) return false;
        machine!.change(id);
        return true;
    }

    /// <summary>Opens the state for <see cref="addTrigger"/>, usually in its constructor.</summary>
    public State beginBuild()
    {
        if (isCurrent()) throw new ImpossibleContext(101);
        building = true;
        return this;
    }

    /// <summary>
    /// The action runs once each time the state is current, when its clock reaches <paramref name="atTime"/>
    /// seconds; at 0 in the first update, not while the state begins.
    /// </summary>
    public State addTrigger(float atTime, Action action)
    {
        if (!building) throw new BuildTrigger(201);
        if (isCurrent()) throw new ImpossibleContext(201);
        (triggers ??= []).Add(new(atTime, action));
        return this;
    }

    public State endBuild()
    {
        building = false;
        return this;
    }

    protected virtual void onBegin() { }

    protected virtual void onEnd() { }

    /// <summary>Every drawn frame.</summary>
    protected virtual void onUpdate() { }

    /// <summary>Every fixed step.</summary>
    protected virtual void onFixedUpdate(float dt) { }

    internal void join(StateMachine machine, int id)
    {
        this.machine = machine;
        this.id = id;
    }

    internal void begin()
    {
        if (building) throw new BuildTrigger(10001);
        elapsed = 0;
        if (triggers != null)
            foreach (var trigger in triggers) trigger.reset();
        BeginCallback?.Invoke(this);
        onBegin();
    }

    internal void end()
    {
        onEnd();
        EndCallback?.Invoke(this);
    }

    internal void update()
    {
        updateTriggers();
        UpdateCallback?.Invoke(this);
        onUpdate();
    }

    internal void fixedUpdate(float dt)
    {
        elapsed += dt;
        updateTriggers();
        FixedUpdateCallback?.Invoke(this, dt);
        onFixedUpdate(dt);
    }

    void updateTriggers()
    {
        if (triggers == null) return;
        // By index: an action may end this state and have triggers added to it.
        var count = triggers.Count;
        for (var i = 0; i < count; i++) triggers[i].update(elapsed);
    }
}

/// <summary>Callbacks that an owner hangs on a state from outside; the chain keeps the state's class.</summary>
public static class StateCallbacks
{
    extension<T>(T state) where T : State
    {
        public T setBeginCallback(Action<State>? callback)
        {
            state.BeginCallback = callback;
            return state;
        }

        /// <summary>Runs every drawn frame.</summary>
        public T setUpdateCallback(Action<State>? callback)
        {
            state.UpdateCallback = callback;
            return state;
        }

        /// <summary>Runs every fixed step, with its length in seconds.</summary>
        public T setFixedUpdateCallback(Action<State, float>? callback)
        {
            state.FixedUpdateCallback = callback;
            return state;
        }

        public T setEndCallback(Action<State>? callback)
        {
            state.EndCallback = callback;
            return state;
        }

        public void clearCallbacks() =>
            state.setBeginCallback(null).setUpdateCallback(null).setFixedUpdateCallback(null).setEndCallback(null);
    }
}
