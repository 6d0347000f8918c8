namespace Assets.Lib.observable;

/// <summary>
/// A number that follows from others: a getter or another value, passed through a chain of modifiers. It holds
/// two results side by side. The primary one is for descriptions and previews, the secondary one is what counts in
/// play; some modifiers raise only the latter.
/// </summary>
public abstract class ReactValue<T> : Observable
{
    readonly List<ValueModifier<T>> modifiers = [];
    Func<T>? getter;
    ReactValue<T>? source;

    public abstract T primary { get; }

    public abstract T secondary { get; }

    /// <summary>A value without a getter and a source never computes.</summary>
    public bool hasSource => getter != null || source != null;

    protected abstract void storePrimary(T value);

    protected abstract void storeSecondary(T value);

    public T get(bool primaryFlag) => primaryFlag ? primary : secondary;

    public ReactValue<T> setGetter(Func<T>? getter)
    {
        this.getter = getter;
        recompute();
        return this;
    }

    /// <summary>Follows another value, which then goes before the getter; none ends that.</summary>
    public ReactValue<T> setSource(ReactValue<T>? value)
    {
        source?.removeDependent(this);
        source = value;
        source?.addDependent(this);
        recompute();
        return this;
    }

    /// <summary>Appends the modifier; none when it was attached already.</summary>
    public ReactValue<T>? addModifier(ValueModifier<T> modifier)
    {
        if (modifiers.Contains(modifier)) return null;
        attach(modifier);
        return this;
    }

    /// <summary>Appends a modifier of these two functions, see <see cref="ValueModifier{T}"/>.</summary>
    public ReactValue<T> addModifier(Func<T, T>? main, Func<T, T>? secondary = null)
    {
        attach(new ValueModifier<T>().withMain(main).withSecondary(secondary));
        return this;
    }

    public ReactValue<T> removeModifier(ValueModifier<T> modifier)
    {
        if (!modifiers.Remove(modifier)) return this;
        modifier.removeDependent(this);
        recompute();
        return this;
    }

    /// <summary>What the chain makes of a value, without storing it: the preview of another level.</summary>
    public T applyPrimary(T value)
    {
        foreach (var modifier in modifiers) value = modifier.transformPrimary(value);
        return value;
    }

    public T applySecondary(T value)
    {
        foreach (var modifier in modifiers) value = modifier.transformSecondary(value);
        return value;
    }

    /// <summary>A modifier for other values that combines them with this one and follows its changes.</summary>
    public ValueCombiner<T> combiner(Func<T, T, T> combine) => new(this, combine);

    public override void recompute()
    {
        T first, second;
        if (source != null) (first, second) = (source.primary, source.secondary);
        else if (getter != null) first = second = getter();
        else return;

        var (oldFirst, oldSecond) = (primary, secondary);
        storePrimary(applyPrimary(first));
        storeSecondary(applySecondary(second));
        var same = EqualityComparer<T>.Default;
        if (!same.Equals(primary, oldFirst) || !same.Equals(secondary, oldSecond)) notify();
    }

    /// <summary>Cuts all links; the results keep their last values.</summary>
    public override void dispose()
    {
        base.dispose();
        foreach (var modifier in modifiers) modifier.removeDependent(this);
        modifiers.Clear();
        getter = null;
        source?.removeDependent(this);
        source = null;
    }

    void attach(ValueModifier<T> modifier)
    {
        modifiers.Add(modifier);
        modifier.addDependent(this);
        recompute();
    }
}

/// <summary>A derived number of any type, kept as it is.</summary>
public sealed class ReactValueBox<T> : ReactValue<T>
{
    T first = default!;
    T second = default!;

    public override T primary => first;

    public override T secondary => second;

    protected override void storePrimary(T value) => first = value;

    protected override void storeSecondary(T value) => second = value;
}
