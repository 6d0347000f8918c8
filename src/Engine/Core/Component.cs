namespace Engine;

/// <summary>
/// What an object does. (What is seen is a <see cref="Node"/>.) A component hears of the moments whose
/// interfaces it implements; an exception in one call is logged and stops no other component.
/// </summary>
public abstract class Component
{
    internal ComponentState State;
    bool isEnabled = true;

    /// <summary>The object that carries the component. Set once, before anything else runs.</summary>
    public Node Node { get; internal set; } = null!;

    /// <summary>When it hears of steps and frames, compared with the others.</summary>
    public virtual Phase Phase => Phase.Stage;

    /// <summary>The component's own switch, beside the active flag of its node.</summary>
    public bool Enabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            if (Node is { ActiveInHierarchy: true }) World.Current.Scheduler.refresh(this);
        }
    }

    /// <summary>Awake, enabled and on an active node.</summary>
    public bool IsLive => has(ComponentState.Live);

    public bool IsDestroyed => has(ComponentState.Destroyed) || Node is { IsDestroyed: true };

    /// <summary>In a layout a component stands for its object: <c>Children = [yes = Style.button(…)]</c>.</summary>
    public static implicit operator Node(Component component) => component.Node;

    // HasFlag allocates until the method is compiled anew.
    internal bool has(ComponentState flag) => (State & flag) != 0;

    /// <summary>The first component or node of this class on the own object, or none.</summary>
    public T? get<T>() where T : class => Node.get<T>();
}

[Flags]
enum ComponentState : byte { None = 0, Awake = 1, Live = 2, Begun = 4, Destroyed = 8 }
