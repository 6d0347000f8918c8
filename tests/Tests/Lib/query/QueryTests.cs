/*
 * Checks the rules by which a query runs: one run at a time, one result per run, and a fixed order
 * of hooks. Start begins a run, and finish, succeed, cancel or fault ends it by delivering a
 * result to the callback, then to onEnd, and then cleaning up. Probe writes its hooks into the
 * same list as the callbacks, so one string shows the whole order. QuerySlot holds one query and
 * replaces it when it is done or on demand.
 */
namespace Tests.Lib.query;

public class QueryTests
{
    readonly List<string> heard = [];

    [Fact]
    public void Each_run_has_one_result()
    {
        var query = new Probe(heard);
        Assert.True(query.start(r => heard.Add($"first {r.code}")));
        // Refused because a run is on: this callback gets code 104 at once, and the first run goes
        // on untouched.
        Assert.False(query.start(r => heard.Add($"second {r.code}")));
        Assert.True(query.finish(7));
        Assert.False(query.finish(8));
        Assert.False(query.cancel());
        Assert.Equal("run, second 104, first 7, end 7, cleanup", string.Join(", ", heard));
        // The result is gone after the run unless keepResult was set.
        Assert.False(query.lastResultIs(7));

        heard.Clear();
        query.keepResult(true).start();
        Assert.True(query.succeed());
        Assert.True(query.lastSucceeded);
        // Without a callback the result goes to onResult, which was silent in the run above.
        Assert.Equal("run, result 1, end 1, cleanup", string.Join(", ", heard));
    }

    [Fact]
    public void While_its_result_is_delivered_a_query_still_runs()
    {
        var query = new Probe(heard);
        query.start(first =>
        {
            heard.Add($"first {first.code}");
            // The query is not free until cleanup, so inside the callback a start is refused and a
            // finish or cancel has no effect.
            query.start(again => heard.Add($"again {again.code}"));
            heard.Add($"finish {query.finish(9)} {query.cancel()}");
        });
        query.finish(1);
        Assert.Equal("run, first 1, again 104, finish False False, end 1, cleanup", string.Join(", ", heard));
    }

    [Fact]
    public void A_cancelled_run_hears_before_and_after()
    {
        var query = new Probe(heard);
        query.start(r => heard.Add($"callback {r.code}"));
        Assert.True(query.cancel());
        // Cancelling delivers code 101 like any result; onCancel comes before it and onCancelled
        // after the cleanup.
        Assert.Equal("run, cancel, callback 101, end 101, cleanup, cancelled", string.Join(", ", heard));
    }

    [Fact]
    public void A_failed_check_is_a_result_too()
    {
        var query = new Probe(heard);
        // The second argument is the outcome of a check made beforehand. Anything but success, 1,
        // ends the run at once with that code, though onRun is still called, and start returns
        // false.
        Assert.False(query.start(r => heard.Add($"callback {r.code}"), 1011));
        Assert.False(query.isRunning);
        Assert.Equal("run, callback 1011, end 1011, cleanup", string.Join(", ", heard));
        Assert.True(query.start(null, 1));
        Assert.True(query.isRunning);
    }

    [Fact]
    public void An_exception_leaves_no_query_running()
    {
        var query = new Probe(heard);
        query.start(_ => throw new InvalidOperationException());
        Assert.Throws<InvalidOperationException>(() => query.finish(1));
        // The failed callback must not leave the query marked as running, or this start would be
        // refused.
        Assert.True(query.start());
        query.cancel();
        // The same holds for a listener that throws while the run is only beginning.
        query.started += () => throw new InvalidOperationException();
        Assert.Throws<InvalidOperationException>(() => query.start());
        Assert.False(query.isRunning);
    }

    [Fact]
    public void A_fault_is_logged_and_reads_as_a_failure()
    {
        using var world = new TestWorld();
        // Installs a console of its own, to read back the newest entry.
        var log = Assets.Lib.console.Ctrl.Inst.console = new(8, 1000);
        var query = new Probe(heard);
        query.start(r => heard.Add($"callback {r.code}"));
        // The callback gets the plain failure code 0; the number of the fault goes to the log
        // alone.
        Assert.False(query.fault(11060005));
        Assert.Contains("callback 0", heard);
        Assert.Equal("QE-11060005", log.newest!.text);
    }

    [Fact]
    public void A_slot_keeps_the_running_query_until_it_is_renewed()
    {
        var slot = new QuerySlot<Probe>(() => new Probe([]));
        slot.eventStarted += _ => heard.Add("started");
        slot.eventFinished += (_, r) => heard.Add($"finished {r.code}");
        slot.eventNotice2 += (_, code) => heard.Add($"notice {code}");
        // False asks for the current query, which the slot makes first if it has none.
        var first = slot.get(false).keepResult(true);
        first.start();
        first.notice2(5);
        Assert.Same(first, slot.get(false));
        first.finish(3);
        // The slot remembers the result itself, so it outlasts the query.
        Assert.Equal(3, slot.lastResult!.code);

        // The first query is done, so even without being asked to renew the slot makes another.
        var second = slot.get(false);
        Assert.NotSame(first, second);
        second.start(r => heard.Add($"callback {r.code}"));
        // Renewing cancels the running query, whose callback hears 101. The slot has stopped
        // listening to it by then, so no "finished 101" appears.
        Assert.NotSame(second, slot.get(true));
        Assert.False(slot.isRunning || slot.cancel());
        Assert.Equal("started, notice 5, finished 3, started, callback 101", string.Join(", ", heard));
    }

    sealed class Probe(List<string> heard) : CheckedQuery
    {
        protected override void onRun() => heard.Add("run");

        protected override void onResult(QueryResult result) => heard.Add($"result {result.code}");

        protected override void onEnd(QueryResult result) => heard.Add($"end {result.code}");

        protected override void cleanup() => heard.Add("cleanup");

        protected override void onCancel() => heard.Add("cancel");

        protected override void onCancelled() => heard.Add("cancelled");
    }
}
