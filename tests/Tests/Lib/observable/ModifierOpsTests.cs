/*
 * Checks the arithmetic of modifiers, which exists twice: for int and for BigInt. One table of
 * cases feeds both versions and expects equal results, and a separate test covers int values that
 * grow too large.
 */
using Assets.Lib.observable;

namespace Tests.Lib.observable;

public class ModifierOpsTests
{
    /// <summary>
    /// A rate is a share of 1000 or of 1,000,000: 2500 at 500 per mille is 1250. Fractions are
    /// dropped, so 7 at 500 gives 3, not 3.5.
    /// </summary>
    public static TheoryData<Func<int, int, int>, Func<BigInt, BigInt, BigInt>, int, int, int> cases => new()
    {
        { ModifierOps.add, ModifierOps.add, 7, -9, -2 },
        { ModifierOps.scalePerMille, ModifierOps.scalePerMille, 2500, 500, 1250 },
        { ModifierOps.scalePerMille, ModifierOps.scalePerMille, 7, 500, 3 },
        { ModifierOps.scalePerMille, ModifierOps.scalePerMille, 7, 1000, 7 },
        { ModifierOps.addPerMille, ModifierOps.addPerMille, 2000, 250, 2500 },
        { ModifierOps.subPerMille, ModifierOps.subPerMille, 2000, 250, 1500 },
        { ModifierOps.scalePerMillion, ModifierOps.scalePerMillion, 2500, 120_000, 300 },
        { ModifierOps.addPerMillion, ModifierOps.addPerMillion, 2000, 250_000, 2500 },
        { ModifierOps.subPerMillion, ModifierOps.subPerMillion, 2000, 250_000, 1500 },
    };

    /// <summary>
    /// Delegates cannot be serialized for test discovery, so the cases are listed only when the
    /// test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(cases), DisableDiscoveryEnumeration = true)]
    public void Rates_apply_alike_to_small_and_big_numbers(
        Func<int, int, int> op, Func<BigInt, BigInt, BigInt> bigOp, int value, int operand, int expected)
    {
        Assert.Equal(expected, op(value, operand));
        Assert.Equal((BigInt)expected, bigOp(value, operand));
    }

    [Fact]
    public void Small_numbers_stop_at_their_largest()
    {
        // Twice this is 4,000,000,000 and a fifth more is 2,400,000,000, both above int.MaxValue.
        // Results stay at that limit instead of wrapping to a negative number.
        const int much = 2_000_000_000;
        Assert.Equal([int.MaxValue, int.MaxValue, int.MaxValue], [ModifierOps.add(much, much), ModifierOps.addPerMille(much, 200), ModifierOps.addPerMillion(much, 200_000)]);
    }
}
