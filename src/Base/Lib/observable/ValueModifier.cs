namespace Assets.Lib.observable;

/// <summary>
/// One step in the chain of a <see cref="ReactValue{T}"/>. A missing secondary function means the main one; with
/// neither the value passes unchanged. Setting a function refreshes nothing: the owner calls <c>recompute</c>,
/// also when what a function reads has changed.
/// </summary>
public class ValueModifier<T> : Observable
{
    Func<T, T>? main;
    Func<T, T>? secondary;

    public ValueModifier<T> withMain(Func<T, T>? transform)
    {
        main = transform;
        return this;
    }

    public ValueModifier<T> withSecondary(Func<T, T>? transform)
    {
        secondary = transform;
        return this;
    }

    public T transformPrimary(T value) => main != null ? main(value) : value;

    public T transformSecondary(T value) => secondary != null ? secondary(value) : transformPrimary(value);

    public override void recompute() => notify();

    public override void dispose()
    {
        base.dispose();
        main = secondary = null;
    }
}
