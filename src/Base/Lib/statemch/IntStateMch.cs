namespace Assets.Lib.statemch;

/// <summary>A state machine without state objects: it knows the phase it is in and tells when it changes. 0 is no phase.</summary>
public class IntStateMch(object? owner = null)
{
    ChangeQueue<int> pending;
    bool skipsSame = true;

    public event Action<int>? eventEntered;

    public event Action<int>? eventExited;

    public int currentId { get; private set; }

    /// <summary>Seconds since the last change.</summary>
    public float elapsed { get; private set; }

    /// <summary>None when there is none or it was destroyed.</summary>
    public object? owner { get => OwnerLink.read(field); } = owner;

    public bool isNone => currentId == 0;

    public bool isState(int id) => currentId == id;

    public T? ownerAs<T>() where T : class => (T?)owner;

    /// <summary>Whether a change to the current id does nothing (the default) or leaves and enters it again.</summary>
    public IntStateMch skipSame(bool skip)
    {
        skipsSame = skip;
        return this;
    }

    /// <summary>Declares an id, for the reader: changes work with undeclared ones too. False for 0, which can't be one.</summary>
    public bool addState(int id) => id != 0;

    /// <summary>Changes at once, or after the change that is running.</summary>
    public void changeState(int id) => pending.request(id, this, static (machine, next) => machine.perform(next));

    public virtual void update(float dt) => elapsed += dt;

    public virtual void updateFrame() { }

    protected virtual void onEnter(int id) { }

    protected virtual void onExit(int id) { }

    void perform(int next)
    {
        if (skipsSame && next == currentId) return;
        if (currentId != 0)
        {
            onExit(currentId);
            eventExited?.Invoke(currentId);
        }
        currentId = next;
        elapsed = 0;
        if (next == 0) return;
        onEnter(next);
        eventEntered?.Invoke(next);
    }
}
