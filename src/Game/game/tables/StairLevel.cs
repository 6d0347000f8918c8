namespace Assets.game.tables;

/// <summary>
/// A level whose weight doubles with each stair: the first hundred levels count 1 each, the next hundred 2, then 4.
/// </summary>
public sealed class StairLevel(long stairLength)
{
    /// <summary>Higher stairs count as this one. No price of such a level could ever be paid, or written out.</summary>
    const int mostStairs = 10_000;

    const long unset = -1;

    readonly MaskedLong level = new(unset);
    readonly MaskedBigInt total = new();

    /// <summary>The weight of all levels below the current one; none while no level is set.</summary>
    public BigInt? weightedTotal => total.get();

    public StairLevel setLevel(long value)
    {
        if (value == level.get()) return this;
        level.set(value);
        total.set(value < 0 || stairLength <= 0 ? null : weigh(value));
        return this;
    }

    public StairLevel reset() => setLevel(unset);

    BigInt weigh(long value)
    {
        var stairs = (int)Math.Min(mostStairs, value / stairLength);
        var weight = BigIntConst.One << stairs;
        return stairLength * (weight - 1) + (value - stairLength * stairs) * weight;
    }
}
