namespace Assets.Lib.statemch;

/// <summary>
/// Holds states by id and changes from one to the next. Its owner drives it with <see cref="update"/> and
/// <see cref="fixedUpdate"/>.
/// </summary>
public class StateMachine(object? owner = null)
{
    /// <summary>The id that stands for no state.</summary>
    public const int NONE = 0;

    readonly OrderedDictionary<int, State> states = [];
    ChangeQueue<State?> pending;
    State? current;
    int currentId;

    /// <summary>Id and state, after the state began.</summary>
    public event Action<int, State>? stateBegun;

    /// <summary>Id and state, after the state ended.</summary>
    public event Action<int, State>? stateEnded;

    /// <summary>None when there is none or it was destroyed.</summary>
    public object? getOwner() => OwnerLink.read(owner);

    public T? getOwnerAs<T>() where T : class => getOwner() as T;

    /// <summary>Registers the state; nothing happens for <see cref="NONE"/>.</summary>
    public void addState(int id, State state)
    {
        if (id == NONE) return;
        states.Add(id, state);
        state.join(this, id);
    }

    /// <summary>Makes and registers a state; none for <see cref="NONE"/>.</summary>
    public T? addState<T>(int id) where T : State, new()
    {
        if (id == NONE) return null;
        var state = new T();
        addState(id, state);
        return state;
    }

    public bool hasState(int id) => states.ContainsKey(id);

    public State getState(int id) => states[id];

    public int getStateCount() => states.Count;

    /// <summary>The first registered state that is a <typeparamref name="T"/>, or none.</summary>
    public T? findState<T>() where T : State
    {
        foreach (var state in states.Values)
            if (state is T found) return found;
        return null;
    }

    /// <summary>
    /// Ends the current state and begins this one, also when it is the same. While another change runs, it waits
    /// for that one.
    /// </summary>
    public State change(int id)
    {
        var next = states[id];
        request(next);
        return next;
    }

    public T? change<T>(int id) where T : State => change(id) as T;

    /// <summary>Ends the current state without beginning another.</summary>
    public void stop()
    {
        if (pending.IsBusy || currentId != NONE) request(null);
    }

    public State? getCurrent() => current;

    public int getCurrentId() => currentId;

    public bool isCurrent(int id) => currentId == id;

    public bool isIdle() => currentId == NONE;

    /// <summary>A change is running and at least one more waits for it.</summary>
    public bool hasQueuedChanges() => pending is { IsRunning: true, HasWaiting: true };

    /// <summary>Every drawn frame.</summary>
    public void update() => current?.update();

    /// <summary>Every fixed step, with the owner's own length of it in seconds.</summary>
    public void fixedUpdate(float dt) => current?.fixedUpdate(dt);

    protected virtual void onStateBegun(State state) { }

    protected virtual void onStateEnded(State state) { }

    void request(State? next) => pending.request(next, this, static (machine, state) => machine.perform(state));

    void perform(State? next)
    {
        if (current is { } last)
        {
            last.end();
            onStateEnded(last);
            stateEnded?.Invoke(last.getId(), last);
        }
        current = next;
        currentId = next?.getId() ?? NONE;
        if (next == null) return;
        next.begin();
        onStateBegun(next);
        stateBegun?.Invoke(currentId, next);
    }
}
