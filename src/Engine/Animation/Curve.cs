using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A value at a time, and how it gets there from the key before.</summary>
public readonly record struct CurveKey(float Time, float Value, Ease Ease = Ease.Linear)
{
    public static implicit operator CurveKey((float Time, float Value) key) => new(key.Time, key.Value);

    public static implicit operator CurveKey((float Time, float Value, Ease Ease) key) => new(key.Time, key.Value, key.Ease);
}

/// <summary>
/// A value that changes over time, written as its keys: <c>Curve grow = [(0, 0.9f), (0.15f, 1, Ease.OutBack)]</c>.
/// Before the first and after the last key it keeps their values.
/// </summary>
[CollectionBuilder(typeof(Curve), nameof(create))]
public sealed class Curve : IEnumerable<CurveKey>
{
    readonly CurveKey[] keys;

    Curve(CurveKey[] keys) => this.keys = keys;

    /// <summary>Time of the last key.</summary>
    public float End => keys.Length > 0 ? keys[^1].Time : 0;

    public static Curve create(ReadOnlySpan<CurveKey> keys)
    {
        for (var i = 1; i < keys.Length; i++)
            if (keys[i].Time < keys[i - 1].Time) throw new ArgumentException("The keys of a curve stand in the order of their times.");
        return new(keys.ToArray());
    }

    public float at(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        for (var i = 1; i < keys.Length; i++)
        {
            var to = keys[i];
            if (time >= to.Time) continue;
            var from = keys[i - 1];
            return from.Value + (to.Value - from.Value) * to.Ease.at((time - from.Time) / (to.Time - from.Time));
        }
        return keys[^1].Value;
    }

    public IEnumerator<CurveKey> GetEnumerator() => ((IEnumerable<CurveKey>)keys).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
