/*
 * Checks a wait that is timed by the server's clock, with the device clock filling in between
 * answers. A test starts the wait, moves time with the test server's pass, with or without an
 * answer, and then compares remainingTicks with remainingLocalTicks. The finish has to be
 * confirmed by an answer that check asks for, unless TimeConfig.source names the client alone.
 * ServerTimeHub.Inst and TimeConfig are shared static state, so each test builds a TestWorld first
 * and disposes it afterwards.
 */
using Assets.Lib.time;

namespace Tests.Lib.time;

public class TimeWaitTests : IDisposable
{
    /// <summary>
    /// Two units are in play: this is a TimeSpan, while hour below is a plain tick count, hence the
    /// many minute.Ticks.
    /// </summary>
    static readonly TimeSpan minute = TimeSpan.FromMinutes(1);
    static readonly long hour = TimeSpan.TicksPerHour;

    readonly TestWorld world = new();
    readonly TimeServer server = new();
    readonly TimeWait wait = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The pass of zero time delivers the answer to the request made by startWait, so the wait is
    /// already running on server time when this returns.
    /// </summary>
    void start(long duration)
    {
        Assert.True(wait.startWait(duration, true));
        server.pass(TimeSpan.Zero);
    }

    [Fact]
    public void A_wait_begins_with_the_servers_answer_and_ends_with_one()
    {
        Assert.False(wait.startWait(0, true));
        Assert.False(wait.startWait(-5, true));
        Assert.True(wait.startWait(hour, true));
        Assert.True(wait is { isStarted: true, isRunning: true, isFinished: false, isWaitingServer: true });
        Assert.Equal(hour, wait.remainingLocalTicks);
        // The start can't be shifted while the server's answer is still outstanding.
        Assert.False(wait.shiftStart(-hour));

        server.pass(minute);                       // the answer comes late: the wait begins only now
        Assert.False(wait.isWaitingServer);
        server.pass(minute * 59);
        Assert.True(wait.isRunning);
        Assert.Equal(minute.Ticks, wait.remainingTicks);

        // One minute is left and two go by: the local remainder stops at 0 instead of turning
        // negative, yet the wait isn't finished until check has sent one request and its answer is
        // in.
        server.pass(minute * 2, answers: false);
        Assert.Equal(0, wait.remainingLocalTicks);
        Assert.False(wait.isFinished);
        var asked = server.Requests;
        Assert.True(wait.check());
        Assert.Equal(asked + 1, server.Requests);
        server.pass(TimeSpan.Zero);
        Assert.True(wait is { isFinished: true, isRunning: false });
    }

    [Theory]
    [InlineData(5)]
    [InlineData(-5)]
    public void Moving_the_device_clock_changes_nothing_but_the_display_for_a_moment(int hours)
    {
        start(hour);
        server.pass(minute * 10);
        server.DeviceAhead = hours * hour;

        Assert.False(wait.isFinished);
        Assert.NotEqual(minute.Ticks * 50, wait.remainingLocalTicks);
        Assert.True(wait.check());
        // The answer corrects the display: 10 + 1 minutes are gone, so 49 of 60 remain by both
        // clocks.
        server.pass(minute);
        Assert.Equal(minute.Ticks * 49, wait.remainingLocalTicks);
        Assert.Equal(minute.Ticks * 49, wait.remainingTicks);
        server.pass(minute * 49);
        Assert.True(wait.isFinished);
    }

    [Fact]
    public void A_restart_of_the_program_loses_no_time()
    {
        start(hour);
        var bytes = new MemoryStream();
        wait.write(new BinaryWriter(bytes));
        // Three values of 8 bytes each, the layout that SaveFormatTests also pins for a wait.
        Assert.Equal(24, bytes.Length);
        server.pass(minute * 45, answers: false);

        ServerTimeHub.Inst.setServerTime(0);       // as after a start: nothing is known yet
        bytes.Position = 0;
        var loaded = new TimeWait();
        loaded.read(new BinaryReader(bytes));
        Assert.True(loaded is { isRunning: true, isWaitingServer: false, isFinished: false });
        server.pass(minute * 5);
        // 45 minutes passed after the write and 5 after the load, so 10 of 60 are left.
        Assert.Equal(minute.Ticks * 10, loaded.remainingTicks);
        Assert.Equal(minute.Ticks * 10, loaded.remainingLocalTicks);
    }

    [Fact]
    public void A_server_time_before_the_start_begins_the_wait_anew()
    {
        start(hour);
        server.pass(minute * 30);
        // Server time now lies 90 minutes before the start, which makes the remainder 150 minutes,
        // more than the duration; check takes that as the sign to begin again.
        ServerTimeHub.Inst.setServerTime(server.time - 2 * hour);
        Assert.True(wait.remainingTicks > wait.duration);
        Assert.True(wait.check());
        Assert.True(wait.isWaitingServer);
        server.pass(TimeSpan.Zero);
        Assert.Equal(hour, wait.remainingTicks);
    }

    [Fact]
    public void A_finished_wait_runs_on_with_a_longer_duration()
    {
        start(hour);
        server.pass(minute * 61);
        Assert.True(wait.isFinished);
        // An unchanged duration is refused; with two hours, 120 - 61 leaves 59 minutes and the
        // finished wait runs again.
        Assert.False(wait.changeDuration(hour));
        Assert.True(wait.changeDuration(2 * hour));
        Assert.Equal(minute.Ticks * 59, wait.remainingTicks);
        Assert.True(wait.shiftStart(-minute.Ticks));
        Assert.Equal(minute.Ticks * 58, wait.remainingTicks);
        Assert.Equal(minute.Ticks * 58, wait.remainingLocalTicks);
        wait.reset();
        Assert.True(wait is { isStarted: false, duration: 0, localStart: 0 });
    }

    [Fact]
    public void With_the_device_clock_alone_a_wait_needs_no_server()
    {
        TimeConfig.source = TimeSource.client;
        Assert.True(wait.startWait(hour, true));
        Assert.False(wait.isWaitingServer);
        server.DeviceAhead = -hour;
        Assert.True(wait.check());                 // set back: starts again
        Assert.Equal(hour, wait.remainingTicks);
        server.pass(minute * 60, answers: false);
        Assert.True(wait.isFinished);
    }
}
