using Assets.Lib.observable;

namespace Assets.data.user;

/// <summary>
/// What a section contributes to numbers that are computed elsewhere. It refreshes its nodes when the section
/// starts or was loaded and drops them when it stops. Make it in the section's constructor.
/// </summary>
public class StatCtrl<TOwner> : OwnedObj<TOwner> where TOwner : UserDataNode
{
    List<Observable>? nodes;

    public StatCtrl() { }

    public StatCtrl(TOwner owner) : base(owner) { }

    /// <summary>Raised when one of the nodes changed.</summary>
    public event Action<Observable>? eventNodeChanged;

    public TNode addNode<TNode>() where TNode : Observable, new()
    {
        var node = new TNode();
        (nodes ??= []).Add(node);
        node.changed += onChanged;
        return node;
    }

    /// <summary>A new modifier; without a second function it uses the first.</summary>
    public ValueModifier<TValue> addModifier<TValue>(Func<TValue, TValue>? first, Func<TValue, TValue>? second = null) =>
        addNode<ValueModifier<TValue>>().withMain(first).withSecondary(second);

    /// <summary>Lets everything recompute that depends on the nodes.</summary>
    public void refresh()
    {
        for (var i = 0; i < nodes?.Count; i++) nodes[i].recompute();
        onRefreshed();
    }

    public virtual void clearNodes()
    {
        if (nodes == null) return;
        foreach (var node in nodes)
        {
            node.changed -= onChanged;
            node.dispose();
        }
        nodes = null;
    }

    protected sealed override void onOwnerChanged(TOwner? oldOwner, TOwner? newOwner)
    {
        if (oldOwner != null)
        {
            oldOwner.eventStopped -= onStoppedEvent;
            oldOwner.eventLoaded -= onLoadedEvent;
            oldOwner.eventChildrenLoaded -= onLoadedEvent;
            oldOwner.eventBuilt -= onBuiltEvent;
            oldOwner.eventStarted -= onStartedEvent;
        }
        if (newOwner != null)
        {
            newOwner.eventStopped += onStoppedEvent;
            newOwner.eventLoaded += onLoadedEvent;
            newOwner.eventChildrenLoaded += onLoadedEvent;
            newOwner.eventBuilt += onBuiltEvent;
            newOwner.eventStarted += onStartedEvent;
        }
    }

    /// <summary>The section was built; its children not yet.</summary>
    protected virtual void onOwnerBuilt() { }

    /// <summary>The section started; the nodes are refreshed next.</summary>
    protected virtual void onOwnerStarted() { }

    protected virtual void onNodeChanged(Observable node) { }

    protected virtual void onRefreshed() { }

    void onStoppedEvent(UserDataObject section) => clearNodes();

    void onLoadedEvent(UserDataObject section) => refresh();

    void onBuiltEvent(UserDataObject section) => onOwnerBuilt();

    void onStartedEvent(UserDataObject section)
    {
        onOwnerStarted();
        refresh();
    }

    void onChanged(Observable node)
    {
        onNodeChanged(node);
        eventNodeChanged?.Invoke(node);
    }
}
