/*
 * Checks that gauges of ordinary and of very large numbers clamp their values and give a ratio in
 * thousandths.
 */
namespace Tests.Lib.tool;

public class GaugeTests
{
    [Fact]
    public void A_bounded_gauge_stays_between_0_and_its_maximum()
    {
        using var world = new TestWorld();
        var gauge = new BoundedGauge();
        // With a maximum of 0 the ratio is 0 rather than the result of a division by zero.
        Assert.Equal(0, gauge.ratio());
        gauge.setMax(100);
        gauge.setCur(150);
        Assert.Equal((100, true, 1f), (gauge.getCur(), gauge.isFull, gauge.ratio()));
        gauge.setMax(40);
        Assert.Equal(40, gauge.getCur());
        gauge.sub(500);
        gauge.addPerMilleOfMax(250);
        // The subtraction stops at 0, then 250 per mille of 40 adds 10.
        Assert.Equal((10, 0.25f), (gauge.getCur(), gauge.ratio()));
        gauge.setMax(-5);
        Assert.Equal((0, 0), (gauge.getMax(), gauge.getCur()));
        // The ratio is cut to whole thousandths, so a third is 0.333.
        Assert.Equal(0.333f, new PlainGauge { max = 3, cur = 1 }.ratio());
    }

    [Fact]
    public void Hit_points_stay_between_0_and_their_maximum()
    {
        var gauge = new BigIntGauge();
        var large = BigInt.parse("1" + new string('0', 30));
        gauge.setMaximum(large);
        Assert.Equal(0, gauge.ratio());
        gauge.fill();
        Assert.Equal((true, 1f), (gauge.isFull, gauge.ratio()));
        gauge.decrease(1);
        // One point short of 10^30 still shows 0.999, because cutting down keeps a ratio of 1 for
        // a full gauge.
        Assert.Equal((false, 999 * 0.001f), (gauge.isFull, gauge.ratio()));
        gauge.decrease(large);
        Assert.Equal((BigIntConst.Zero, 0f), (gauge.current, gauge.ratio()));
        gauge.increaseByPermille(500);
        Assert.Equal((large / 2, 0.5f), (gauge.current, gauge.ratio()));
        gauge.setMaximum(5);
        Assert.Equal(5, gauge.current);
        gauge.setMaximum(-5);
        Assert.Equal((BigIntConst.Zero, BigIntConst.Zero, 0f), (gauge.maximum, gauge.current, gauge.ratio()));
    }
}
