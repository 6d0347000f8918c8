namespace Assets.Lib.tool;

/// <summary>A value and whether it means anything. Setting one leaves the other as it is.</summary>
public sealed class OptionalValue<T>(T value, bool active = true)
{
    /// <summary>Active too, with the type's default.</summary>
    public OptionalValue() : this(default!) { }

    public T value { get; set; } = value;

    public bool active { get; set; } = active;
}

/// <summary>A reference that is fetched on first use. A getter that finds nothing is asked again next time.</summary>
public sealed class LazyRef<T>(Func<T?>? getter, Action<T>? onDepend) where T : class
{
    T? resolved;

    public LazyRef() : this(null, null) { }

    public static implicit operator T?(LazyRef<T> reference) => reference.get();

    public LazyRef<T> setGetter(Func<T?>? newGetter)
    {
        getter = newGetter;
        return this;
    }

    /// <summary>Hears once of the object that was found.</summary>
    public LazyRef<T> setOnDepend(Action<T>? callback)
    {
        onDepend = callback;
        return this;
    }

    public T? get()
    {
        resolve();
        return resolved;
    }

    public void resolve()
    {
        if (resolved != null || getter?.Invoke() is not { } found) return;
        resolved = found;
        onDepend?.Invoke(found);
    }
}
