namespace Assets.Lib.tool;

/// <summary>
/// An ordered list that stands still while it is walked: changes made between <see cref="@lock"/> and
/// <see cref="unlock"/> wait in a queue and are applied in order by the last unlock.
/// </summary>
public sealed class DeferredList<T>
{
    readonly List<T> held = [];
    readonly Queue<(Change Kind, T? Item)> pending = [];
    int depth;

    public event Action<DeferredList<T>, T>? added;
    public event Action<DeferredList<T>, T>? removed;
    public event Action<DeferredList<T>>? cleared;

    /// <summary>Once for each unlocked call, also when it changed nothing, and once for each applied queue.</summary>
    public event Action<DeferredList<T>>? changed;

    enum Change { Add, Remove, Clear }

    /// <summary>Walk it by index: an enumerator would allocate in every step.</summary>
    public IReadOnlyList<T> items => held;

    /// <summary>Never holds an item twice.</summary>
    public bool unique { get; set; }

    public bool contains(T item) => held.Contains(item);

    public void add(T item) => request(Change.Add, item);

    public void remove(T item) => request(Change.Remove, item);

    public void clear() => request(Change.Clear, default);

    public void @lock() => depth++;

    public void unlock()
    {
        if (--depth > 0 || pending.Count == 0) return;
        while (pending.TryDequeue(out var next)) apply(next.Kind, next.Item);
        changed?.Invoke(this);
    }

    /// <summary>Calls the action with index and item; what it adds or removes takes effect afterwards.</summary>
    public void forEach(Action<int, T> action)
    {
        @lock();
        try
        {
            for (var i = 0; i < held.Count; i++) action(i, held[i]);
        }
        finally { unlock(); }
    }

    /// <summary>Answers how many items the condition accepted.</summary>
    public int removeWhere(Predicate<T> condition)
    {
        var count = 0;
        @lock();
        try
        {
            for (var i = 0; i < held.Count; i++)
            {
                if (!condition(held[i])) continue;
                remove(held[i]);
                count++;
            }
        }
        finally { unlock(); }
        return count;
    }

    void request(Change kind, T? item)
    {
        if (depth > 0)
        {
            pending.Enqueue((kind, item));
            return;
        }
        apply(kind, item);
        changed?.Invoke(this);
    }

    void apply(Change kind, T? item)
    {
        switch (kind)
        {
            case Change.Add when !unique || !held.Contains(item!):
                held.Add(item!);
                added?.Invoke(this, item!);
                break;
            case Change.Remove when held.Remove(item!):
                removed?.Invoke(this, item!);
                break;
            case Change.Clear:
                held.Clear();
                cleared?.Invoke(this);
                break;
        }
    }
}
