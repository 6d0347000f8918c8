using Assets.Lib.time;

namespace Tests.Lib.time;

public class TimeUnitsTests
{
    [Theory]
    [InlineData(1001, 2000)]
    [InlineData(1000, 1000)]
    [InlineData(0, 0)]
    [InlineData(-1500, -1500)]
    public void Countdowns_show_the_next_whole_second(long ms, long shown) =>
        Assert.Equal(shown, TimeUnits.roundUpToSecondMs(ms));

    [Fact]
    public void Conversions_truncate_and_agree_with_each_other()
    {
        Assert.Equal(-1, TimeUnits.ticksToMs(-15_000));
        Assert.Equal(1.5f, TimeUnits.msToSec(1500));
        Assert.Equal(15_000_000, TimeUnits.secToTicks(1.5f));
        Assert.Equal(TimeUnits.dayToTicks(2), TimeUnits.hourToTicks(48));
        Assert.Equal(TimeUnits.minToTicks(3), TimeUnits.msToTicks(TimeUnits.minToMs(3)));
        Assert.Equal(2, TimeUnits.msToDay(TimeUnits.dayToMs(2)));
        Assert.Equal(TimeUnits.hourToSec(1), TimeUnits.ticksToSec(TimeUnits.hourToTicks(1)));
    }
}
