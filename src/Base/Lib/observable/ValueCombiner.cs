namespace Assets.Lib.observable;

/// <summary>A modifier that combines a value with another one, primary with primary and secondary with secondary.</summary>
public sealed class ValueCombiner<T> : ValueModifier<T>
{
    ReactValue<T>? other;
    Func<T, T, T>? combine;

    /// <summary>The function takes the value being modified first, the other value second.</summary>
    public ValueCombiner(ReactValue<T> other, Func<T, T, T>? combine = null)
    {
        this.other = other;
        this.combine = combine;
        other.addDependent(this);
        withMain(value => combineWith(value, primaryFlag: true));
        withSecondary(value => combineWith(value, primaryFlag: false));
    }

    public ValueCombiner<T> withCombine(Func<T, T, T>? combine)
    {
        this.combine = combine;
        return this;
    }

    /// <summary>Leaves primary results as they are.</summary>
    public ValueCombiner<T> secondaryOnly()
    {
        withMain(null);
        return this;
    }

    protected override void onSourceChanged(Observable source) => notify();

    public override void dispose()
    {
        base.dispose();
        other?.removeDependent(this);
        other = null;
        combine = null;
    }

    T combineWith(T value, bool primaryFlag) =>
        other == null || combine == null ? value : combine(value, other.get(primaryFlag));
}
