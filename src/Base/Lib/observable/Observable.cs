namespace Assets.Lib.observable;

/// <summary>
/// A node in the graph of derived numbers. When it changes, everything that depends on it recomputes before
/// anybody else hears of the change. The graph must have no circles.
/// </summary>
public abstract class Observable
{
    /// <summary>Never changed, only replaced: dependents may come and go while they recompute.</summary>
    Observable[] dependents = [];

    public event Action<Observable>? changed;

    public Observable addDependent(Observable dependent)
    {
        if (!dependents.Contains(dependent)) dependents = [.. dependents, dependent];
        return this;
    }

    public Observable removeDependent(Observable dependent)
    {
        if (dependents.Contains(dependent)) dependents = [.. dependents.Where(each => each != dependent)];
        return this;
    }

    public void notify()
    {
        onNotify();
        foreach (var dependent in dependents) dependent.refreshFrom(this);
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
        dependents = [];
        changed = null;
    }

    public virtual void recompute() { }
}
