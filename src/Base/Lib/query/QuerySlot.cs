namespace Assets.Lib.query;

public delegate TQuery QueryFactory<out TQuery>() where TQuery : Query;

/// <summary>Holds the current query of one kind. A finished one stays current until the next is asked for.</summary>
public class QuerySlot<TQuery>(QueryFactory<TQuery> factory) : QueryListener where TQuery : Query
{
    TQuery? current;

    public bool isRunning => current is { isRunning: true };

    public QueryResult? lastResult => current?.lastResult;

    /// <summary>The running query, or a new one. With renew always a new one: a running one is cancelled.</summary>
    public TQuery get(bool renew)
    {
        if (current is { isRunning: true } running && !renew) return running;
        var next = factory();
        setCurrent(next);
        return next;
    }

    public bool cancel() => current?.cancel() ?? false;

    void setCurrent(TQuery next)
    {
        // The old query forgets this slot first: its caller hears of the cancelling, the slot's listeners don't.
        current?.setOwner(null);
        current?.cancel();
        current = next;
        next.setOwner(this);
    }
}

/// <summary>A slot that makes its queries itself.</summary>
public sealed class AutoQuerySlot<TQuery>() : QuerySlot<TQuery>(static () => new()) where TQuery : Query, new();
