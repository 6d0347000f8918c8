/*
 * Fills a LogList directly, and through the engine's log once Ctrl has been started and given the
 * list as its console. Entries are read newest first. The lookups set in the constructor turn a
 * message id into text, one for errors and warnings and another for plain lines.
 */
using Assets.Lib.console;

namespace Tests.Lib.console;

public sealed class LogListTests : IDisposable
{
    readonly TestWorld world = new();
    readonly LogList log = new(128, 16192);

    public LogListTests()
    {
        Ctrl.Inst.errorLookup = id => $"error {id}";
        Ctrl.Inst.logLookup = id => $"log {id}";
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The length limit counts characters: 2 leaves room for "c" and "b". The newest entry stays
    /// even when the limit is 0.
    /// </summary>
    [Theory]
    [InlineData(2, 100, "c b")]
    [InlineData(9, 2, "c b")]
    [InlineData(9, 0, "c")]
    public void Old_entries_leave_when_a_limit_is_reached(int count, int length, string left)
    {
        var small = new LogList(count, length);
        foreach (var text in new[] { "a", "b", "c" }) small.desc(text);
        Assert.Equal(left, string.Join(' ', small.entries.Select(entry => entry.text)));
    }

    [Fact]
    public void A_unique_message_is_counted_in_place_of_repeated()
    {
        var heard = 0;
        log.added += _ => heard++;
        var first = log.warning(7, true, 1);
        log.markAllRead();
        log.desc(7, false);
        log.desc(7, false);
        // Moves the clock before the repeat, so the entry must take the time of its latest
        // occurrence.
        World.Current.Clock.Local = () => new DateTime(2031, 2, 3, 4, 5, 6).Ticks;

        // The repeat reuses the first entry but renews its text, marks it unread and moves it to
        // the front; the null argument is skipped.
        var again = log.warning(7, true, "x", null, 2);

        Assert.Same(first, again);
        Assert.Same(first, log.newest);
        Assert.Equal((2, false, "error 7 >+> x >+> 2"), (again.count, again.read, again.text));
        Assert.Equal("02/03 04:05:06", $"{again.month}/{again.day} {again.hour}:{again.minute}:{again.second}");
        Assert.Equal(["error 7 >+> x >+> 2", "log 7", "log 7"], log.entries.Select(entry => entry.text));
        // Four calls, three entries: a repeat raises the event as well.
        Assert.Equal(4, heard);
    }

    [Fact]
    public void A_critical_error_keeps_the_calls_that_led_to_it()
    {
        log.criticalError("broken");

        Assert.True(log.hasUnreadError);
        Assert.Equal("broken", log.newest!.text);
        // The call stack is an entry of its own, below the message.
        Assert.Contains(nameof(A_critical_error_keeps_the_calls_that_led_to_it), log.entries.Last().text);
        log.markAllRead();
        Assert.False(log.hasUnreadError);
    }

    [Fact]
    public void The_engines_log_reaches_the_console()
    {
        world.expectErrors();
        Ctrl.Inst.RunOnStart();
        // Logged while no console is set, so it must not turn up in the list later.
        World.Current.Log.info("lost");
        Ctrl.Inst.console = log;

        World.Current.Log.warning("w");
        try { throw new InvalidOperationException("e"); }
        catch (InvalidOperationException e) { World.Current.Log.exception(e); }
        // Stops ordinary lines such as "off", but the low memory warning still gets through.
        Ctrl.Inst.captureOn = false;
        World.Current.Log.warning("off");
        World.Current.memoryLow();

        Assert.Equal([LogLevel.system_warning, LogLevel.error, LogLevel.warning], log.entries.Select(entry => entry.level));
        Assert.Equal(["<U> System.InvalidOperationException: e", "<U> w"], log.entries.Skip(1).Select(entry => entry.text));
    }
}
