namespace Assets.Lib.core;

/// <summary>The random source that the game's rules share. Effects draw from sources of their own.</summary>
public static class Rand
{
    static readonly WorldValue<RandomSource> source = new(() => new(1));

    public static RandomSource Source => source.Value;

    /// <summary>The program seeds it from the clock; tests keep the same sequence without it.</summary>
    public static void seed(ulong value) => Source.seed(value);

    /// <summary>0 to the largest int32, without the largest.</summary>
    public static int next() => Source.next();

    /// <summary>0 to max − 1.</summary>
    public static int next(int max) => Source.next(max);

    /// <summary>min to max − 1; min when the range is empty.</summary>
    public static int next(int min, int max) => Source.next(min, max);

    /// <summary>min to max − 1; min when the range is empty.</summary>
    public static long rangeLong(long min, long max) => Source.nextLong(min, max);
}
