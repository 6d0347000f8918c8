using System.Runtime.InteropServices;

namespace Assets.Lib.tool;

/// <summary>
/// Contributions of several independent sources to one quantity. Each source keeps the handle of its own value,
/// 0 meaning none, and changes or removes it without knowing the others.
/// </summary>
public class ModifierSet<T>
{
    // Sorted by handle, so that the order of combining never depends on the set's history.
    readonly List<KeyValuePair<int, T>> held = [];
    int nextHandle = 1;

    public event Action<int, T>? added;
    public event Action<int>? removed;
    public event Action<int, T>? changed;
    public event Action? cleared;

    /// <summary>After every change, behind its own event.</summary>
    public event Action? anyChange;

    public int count => held.Count;

    /// <summary>Handles and values in the order of the handles. Holds only until the next change.</summary>
    public ReadOnlySpan<KeyValuePair<int, T>> entries => CollectionsMarshal.AsSpan(held);

    internal IEqualityComparer<T> Comparer { get; set; } = EqualityComparer<T>.Default;

    /// <summary>Answers the new value's handle. Handles count up from 1, also over a <see cref="clear"/>.</summary>
    public int add(T value)
    {
        while (find(nextHandle) >= 0) nextHandle++;
        var handle = nextHandle++;
        insert(handle, value);
        return handle;
    }

    /// <summary>Adds under a handle that the caller chose; false when it is taken.</summary>
    public bool addAt(int handle, T value)
    {
        if (find(handle) >= 0) return false;
        insert(handle, value);
        return true;
    }

    /// <summary>False when there is no such handle or the value stays the same.</summary>
    public bool set(int handle, T value)
    {
        var i = find(handle);
        if (i < 0 || Comparer.Equals(held[i].Value, value)) return false;
        held[i] = new(handle, value);
        onChanged(handle, value);
        onAnyChange();
        changed?.Invoke(handle, value);
        anyChange?.Invoke();
        return true;
    }

    /// <summary>Changes the caller's value, or adds it and writes its new handle back. False when nothing changed.</summary>
    public bool addOrSet(ref int handle, T value)
    {
        if (find(handle) >= 0) return set(handle, value);
        handle = add(value);
        return true;
    }

    public bool remove(int handle)
    {
        var i = find(handle);
        if (i < 0) return false;
        held.RemoveAt(i);
        onRemoved(handle);
        onAnyChange();
        removed?.Invoke(handle);
        anyChange?.Invoke();
        return true;
    }

    /// <summary>Removes the caller's value and sets the handle to 0 in every case.</summary>
    public bool remove(ref int handle)
    {
        var old = handle;
        handle = 0;
        return remove(old);
    }

    /// <summary>Tells the listeners even when the set was empty.</summary>
    public void clear()
    {
        held.Clear();
        onCleared();
        onAnyChange();
        cleared?.Invoke();
        anyChange?.Invoke();
    }

    public T get(int handle) =>
        find(handle) is >= 0 and var i ? held[i].Value : throw new KeyNotFoundException($"No value has the handle {handle}.");

    protected virtual void onAdded(int handle, T value) { }

    protected virtual void onChanged(int handle, T value) { }

    protected virtual void onRemoved(int handle) { }

    protected virtual void onCleared() { }

    /// <summary>Runs after every change and before the events: the place to combine the values anew.</summary>
    protected virtual void onAnyChange() { }

    void insert(int handle, T value)
    {
        held.Insert(~find(handle), new(handle, value));
        onAdded(handle, value);
        onAnyChange();
        added?.Invoke(handle, value);
        anyChange?.Invoke();
    }

    /// <summary>The handle's index, or the complement of where it would stand.</summary>
    int find(int handle)
    {
        var i = held.Count;
        while (i > 0 && held[i - 1].Key > handle) i--;
        return i > 0 && held[i - 1].Key == handle ? i - 1 : ~i;
    }
}

public static class ModifierSets
{
    /// <summary>Decides by this rule whether a value changed.</summary>
    public static TSet withComparer<TSet, T>(this TSet set, IEqualityComparer<T> comparer) where TSet : ModifierSet<T>
    {
        set.Comparer = comparer;
        return set;
    }
}
