namespace Engine;

/// <summary>
/// A small random generator whose sequence for a seed never changes, whatever the runtime's version.
/// Rules and effects each have their own, so that drawing never changes the rules.
/// </summary>
public sealed class RandomSource(ulong seed)
{
    ulong state = seed;

    public void seed(ulong value) => state = value;

    /// <summary>All 64 bits (SplitMix64).</summary>
    public ulong nextBits()
    {
        var z = state += 0x9E3779B97F4A7C15;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }

    /// <summary>0 to the largest int32, without the largest.</summary>
    public int next() => next(int.MaxValue);

    public int next(int max) => next(0, max);

    /// <summary>min to max − 1; min when the range is empty.</summary>
    public int next(int min, int max) => (int)nextLong(min, max);

    /// <summary>min to max − 1; min when the range is empty.</summary>
    public long nextLong(long min, long max)
    {
        if (max <= min) return min;
        var range = (ulong)(max - min);
        return min + (long)Math.BigMul(nextBits(), range, out _);
    }

    /// <summary>0 to 1, without 1.</summary>
    public float nextFloat() => (nextBits() >> 40) * (1f / (1 << 24));

    public float nextFloat(float min, float max) => min + (max - min) * nextFloat();
}
