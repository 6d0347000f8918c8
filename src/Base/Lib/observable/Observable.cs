namespace Assets.Lib.observable;

/// <summary>
/// A node in the graph of derived numbers. When it changes, everything that depends on it recomputes before
/// anybody else hears of the change. The graph must have no circles.
/// </summary>
public abstract class Observable
{
    List<Observable>? dependents;

    public event Action<Observable>? changed;

    public Observable addDependent(Observable dependent)
    {
        dependents ??= [];
        if (!dependents.Contains(dependent)) dependents.Add(dependent);
        return this;
    }

    public Observable removeDependent(Observable dependent)
    {
        dependents?.Remove(dependent);
        return this;
    }

    public void notify()
    {
        onNotify();
        // By index: dependents may come and go while they recompute.
        for (var i = 0; i < dependents?.Count; i++) dependents[i].refreshFrom(this);
        changed?.Invoke(this);
    }

    public void refreshFrom(Observable source)
    {
        onSourceChanged(source);
        recompute();
    }

    protected virtual void onNotify() { }

    protected virtual void onSourceChanged(Observable source) { }

    /// <summary>Takes the node out of the graph.</summary>
    public virtual void dispose()
    {
        dependents = null;
        changed = null;
    }

    public virtual void recompute() { }
}
