using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// Everything that changes while one game runs. A thread works in one world at a time, so several games
/// (tests above all) run side by side in one process.
/// </summary>
public sealed partial class World : IDisposable
{
    [ThreadStatic] static World? current;

    object?[] slots = new object?[64];

    /// <summary>Makes a world and lets this thread work in it.</summary>
    public World()
    {
        current = this;
        start();
    }

    /// <summary>The world of the running thread.</summary>
    public static World Current => current ?? throw new InvalidOperationException("This thread works in no world.");

    public static bool Exists => current != null;

    /// <summary>Lets this thread work in this world, for example in a test that steps two of them.</summary>
    public void enter() => current = this;

    public void Dispose()
    {
        enter();
        stop();
        slots = [];
        current = null;
    }

    /// <summary>Every value that a static field holds for this world.</summary>
    internal IEnumerable<object> Values => slots.OfType<object>();

    internal Box<T> slot<T>(int index, Func<T>? make)
    {
        if (index >= slots.Length) Array.Resize(ref slots, Math.Max(index + 1, slots.Length * 2));
        if (slots[index] is { } found) return (Box<T>)found;
        var box = new Box<T>();
        slots[index] = box;               // stored first: what makes the value may ask for it
        if (make != null) box.Value = make();
        return box;
    }

    internal sealed class Box<T>
    {
        [AllowNull] public T Value = default!;
    }
}

/// <summary>
/// A static field with one value for each world. Declare it <c>static readonly</c> where a plain static would
/// have held the value.
/// </summary>
public sealed class WorldValue<T>(Func<T>? make = null)
{
    readonly int index = WorldValueCount.next();

    public ref T Value => ref World.Current.slot(index, make).Value!;
}

static class WorldValueCount
{
    static readonly int[] count = [-1];

    public static int next() => Interlocked.Increment(ref count[0]);
}
