using System.Collections;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A colour that changes over a life or along a length, written as its keys from 0 to 1:
/// <c>Gradient fade = [(0, Color.White), (1, Color.Clear)]</c>.
/// </summary>
[CollectionBuilder(typeof(Gradient), nameof(create))]
public sealed class Gradient : IEnumerable<(float At, Color Color)>
{
    public static readonly Gradient White = [(0, Color.White)];

    readonly (float At, Color Color)[] keys;

    Gradient((float, Color)[] keys) => this.keys = keys;

    public static Gradient create(ReadOnlySpan<(float At, Color Color)> keys) => new(keys.ToArray());

    public Color at(float t)
    {
        if (keys.Length == 0) return Color.White;
        if (t <= keys[0].At) return keys[0].Color;
        for (var i = 1; i < keys.Length; i++)
            if (t < keys[i].At) return Color.lerp(keys[i - 1].Color, keys[i].Color, (t - keys[i - 1].At) / (keys[i].At - keys[i - 1].At));
        return keys[^1].Color;
    }

    public IEnumerator<(float At, Color Color)> GetEnumerator() => ((IEnumerable<(float, Color)>)keys).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
