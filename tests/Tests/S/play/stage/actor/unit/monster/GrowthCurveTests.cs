using Assets.S.play.stage.actor.unit.monster;

namespace Tests.S.play.stage.actor.unit.monster;

public class GrowthCurveTests
{
    [Theory]
    [InlineData(1, 1000)]
    [InlineData(5, 5000)]
    [InlineData(6, 12_000)]
    [InlineData(10, 60_000)]
    [InlineData(25, 1_050_000)]
    [InlineData(50, 27_600_000)]
    [InlineData(100, 768_000_000)]
    [InlineData(101, 1_959_400_000)]
    [InlineData(150, 22_075_200_000)]
    public void Hit_points_rise_with_the_level(long level, long value) => Assert.Equal(value, new GrowthCurve().compute(level));

    [Fact]
    public void Higher_levels_are_always_stronger()
    {
        var curve = new GrowthCurve();
        for (var level = 1; level < 4200; level++) Assert.True(curve.compute(level) < curve.compute(level + 1), $"level {level}");
    }

    [Fact]
    public void Rates_compound_in_whole_thousandths()
    {
        var segment = new PermilleSegment().addStep(10, 1, 4, 1000, 50).addStep(10, 1, 1, 1000, 50);
        Assert.Equal([999, 999, 1100, 1258], [.. new long[] { 9, 10, 11, 20 }.Select(level => segment.apply(level, 999).toInt64())]);
    }
}
