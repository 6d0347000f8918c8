namespace Assets.Lib.tool;

/// <summary>Masks that keep the player's numbers from lying plain in memory, where a cheat tool finds them.</summary>
static class Masks
{
    // A source of its own, so that making a holder never changes what the rules draw.
    static readonly WorldValue<RandomSource> source = new(() => new((ulong)World.Current.Clock.Steady()));

    /// <summary>Never 0 in the upper or the lower half.</summary>
    public static long next() => (long)(source.Value.nextBits() | 0x0100_0000_0100_0000);
}

/// <summary>An int32 that is never stored plain.</summary>
public sealed class MaskedInt
{
    readonly int mask = (int)Masks.next();
    int masked;

    public MaskedInt() : this(0) { }

    public MaskedInt(int value) => set(value);

    public int get() => masked ^ mask;

    public void set(int value) => masked = value ^ mask;
}

/// <summary>An int64 that is never stored plain.</summary>
public sealed class MaskedLong
{
    readonly long mask = Masks.next();
    long masked;

    public MaskedLong() : this(0) { }

    public MaskedLong(long value) => set(value);

    public long get() => masked ^ mask;

    public void set(long value) => masked = value ^ mask;
}

/// <summary>A big integer, or none, that is never stored plain.</summary>
public sealed class MaskedBigInt
{
    readonly BigInt mask = ((BigInt)Masks.next() << 60) ^ Masks.next();
    BigInt? masked;

    public MaskedBigInt() { }

    public MaskedBigInt(BigInt? value) => set(value);

    public BigInt? get() => masked ^ mask;

    public void set(BigInt? value) => masked = value ^ mask;
}

/// <summary>A flag that is never stored plain.</summary>
public sealed class MaskedBool
{
    readonly MaskedInt number = new();

    public MaskedBool() { }

    public MaskedBool(bool value) => set(value);

    public bool get() => number.get() == 1;

    public void set(bool value) => number.set(value ? 1 : 0);
}
