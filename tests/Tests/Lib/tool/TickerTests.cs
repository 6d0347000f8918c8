/*
 * Checks two timers fed with elapsed time: one that ticks at each interval and one that fires
 * after a delay.
 */
namespace Tests.Lib.tool;

public class TickerTests
{
    /// <summary>
    /// In the second row 500 ticks are due, but one update gives at most 100 and keeps the other 4
    /// seconds. An interval of 0 ticks once per update instead of looping forever.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0.35f, 3, 0.05f)]
    [InlineData(0.01f, 5f, 100, 4f)]
    [InlineData(0f, 0.35f, 1, 0.35f)]
    public void An_update_ticks_for_each_interval_that_passed(float interval, float dt, int ticks, float left)
    {
        var count = 0;
        var ticker = new Ticker(interval);
        ticker.ticked += () => count++;

        ticker.update(dt);

        Assert.Equal(ticks, count);
        Assert.Equal(left, ticker.elapsed, 4);
    }

    [Fact]
    public void Speed_scales_and_stops_time()
    {
        var began = 0;
        var ticker = new Ticker(1);
        ticker.began += () => began++;
        ticker.setSpeed(-2);
        ticker.update(5);
        ticker.update(5);
        // A negative speed stops time rather than turning it back, yet began is still raised on
        // each update.
        Assert.Equal((2, 0), (began, ticker.count));

        ticker.setSpeed(0.5f);
        ticker.update(5);
        Assert.Equal((3, 2), (began, ticker.count));
        ticker.reset();
        Assert.Equal((1, 0), (ticker.speed, ticker.elapsed));
    }

    [Fact]
    public void A_delay_fires_once_unless_it_loops()
    {
        var fired = 0;
        var timer = new DelayTimer { duration = 1 };
        timer.fired += () => fired++;
        for (var i = 0; i < 4; i++) timer.update(0.5f);
        Assert.Equal(1, fired);

        timer.reset();
        (timer.duration, timer.loop) = (1, true);
        for (var i = 0; i < 4; i++) timer.update(0.5f);
        // The handler survives the reset, and two seconds of looping add two more calls.
        Assert.Equal(3, fired);
    }
}
