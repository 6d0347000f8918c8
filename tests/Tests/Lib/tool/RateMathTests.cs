/*
 * Checks the arithmetic for rates and capped sums, and the random picks built on chances and
 * weights. The arithmetic has exact results, while the chances are checked by counting hits over
 * many rolls. A rotation, in contrast, must give exact counts in random order.
 */
namespace Tests.Lib.tool;

public class RateMathTests
{
    [Fact]
    public void Rates_truncate_toward_zero_and_never_wrap()
    {
        // 1500 * 250 / 1000 is 375, and -0.7 becomes 0, not -1.
        Assert.Equal((375, 0, int.MaxValue), (RateMath.mulPerMille(1500, 250), RateMath.mulPerMille(-7, 100), RateMath.mulPerMille(int.MaxValue, 2000)));
        Assert.Equal(1_000_000_000, RateMath.mulPerBillion(2_000_000_000, 500_000_000));
        // 3,000,000 * 1000 passes the int range before the division brings it back, so the product
        // needs a wider type.
        Assert.Equal((3_000_000, 30L, 0.5f), (RateMath.mulPerMille(3_000_000, 1000), RateMath.mulPercent(60L, 50), RateMath.mulPerMille(2f, 250)));
        Assert.Equal(BigInt.parse("15" + new string('0', 29)), RateMath.mulPerMille(BigInt.parse("1" + new string('0', 30)), 1500));
    }

    [Fact]
    public void Sums_and_products_stop_at_the_maximum()
    {
        // The second sum shows that the cap leaves ordinary negative results alone.
        Assert.Equal((int.MaxValue, -2, int.MaxValue), (RateMath.addCapped(2_147_483_000, 1000), RateMath.addCapped(-5, 3), RateMath.addCapped(10, 5_000_000_000)));
        Assert.Equal((0, int.MaxValue, -35), (RateMath.mulCapped(0, 9), RateMath.mulCapped(50_000, 50_000), RateMath.mulCapped(-5, 7)));
        Assert.Equal((long.MaxValue, long.MaxValue), (RateMath.addCapped(long.MaxValue, 1L), RateMath.mulCapped(1L << 40, 1L << 40)));
    }

    [Fact]
    public void Chances_come_true_as_often_as_they_say()
    {
        using var world = new TestWorld();
        Func<int, bool>[] rolls =
        [
            c => RateMath.Percent.rollChance(c), c => RateMath.PerMille.rollChance(c * 10),
            c => RateMath.PerMillion.rollChance(c * 10_000), c => RateMath.PerBillion.rollChance(c * 10_000_000L),
        ];
        foreach (var roll in rolls)
        {
            Assert.Equal(1000, hits(100));
            Assert.Equal(0, hits(0));
            Assert.Equal(0, hits(-5));
            // About 300 hits are expected with a standard deviation near 14.5, so the range leaves
            // more than three deviations on either side.
            Assert.InRange(hits(30), 250, 350);

            int hits(int percent) => Enumerable.Range(0, 1000).Count(_ => roll(percent));
        }
    }

    [Fact]
    public void A_rotation_draws_each_case_as_often_as_its_weight()
    {
        using var world = new TestWorld();
        var drawn = "";
        var isOpen = true;
        // Weights 2 and 1 make a rotation of three wins; the case of weight 0 and the one without
        // an action take no part in it.
        var table = new RollTable().add(2, () => drawn += 'a').add(1, () => isOpen, () => drawn += 'b').add(0, () => drawn += 'x').add(3, null);
        for (var round = 0; round < 5; round++)
        {
            drawn = "";
            for (var i = 0; i < 3; i++) Assert.True(table.rollRotation());
            // The order within a rotation is random, so the letters are sorted before they are
            // compared.
            Assert.Equal("aab", string.Concat(drawn.Order()));
        }

        // A closed case that still has wins holds the next rotation back, but not the plain pick.
        isOpen = false;
        Assert.True(table.rollRotation() && table.rollRotation());
        Assert.False(table.rollRotation());
        Assert.True(table.roll());
        // With every case closed, the plain pick has nothing to choose and fails.
        Assert.False(new RollTable().add(1, () => false, () => { }).roll());
    }
}
