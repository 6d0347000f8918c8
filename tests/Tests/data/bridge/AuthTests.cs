using Assets.data.bridge;
using Assets.game.bridge;
using Assets.Lib.jobs;

namespace Tests.data.bridge;

public class AuthTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Platform platform = new() { Holds = true };
    readonly List<int> results = [];
    readonly AuthBridge auth;

    public AuthTests() => auth = new PlatformAuthBridge(new PlatformBridgeObj(platform), platform);

    public void Dispose() => world.Dispose();

    void keep(QueryResult result) => results.Add(result.code);

    [Fact]
    public void One_sign_in_runs_at_a_time_and_the_last_result_stays()
    {
        Assert.False(auth.signIn(keep));
        Assert.True(auth.init());
        Assert.False(auth.init());
        Assert.True(auth.signIn(keep));
        Assert.Null(auth.signInSlot.lastResult);
        Assert.False(auth.signIn(keep));
        platform.release();
        Assert.Equal((true, "me"), (auth.isSignedIn, auth.userId));
        Assert.False(auth.signIn(keep));
        Assert.Equal([701, 104, 1, 1011], results);
        Assert.Equal(1011, auth.signInSlot.lastResult!.code);
    }

    [Fact]
    public void A_cancelled_or_refused_sign_in_says_so()
    {
        auth.init();
        auth.signIn(keep);
        auth.signInSlot.cancel();
        platform.RefusesSignIn = true;
        platform.release();
        auth.signIn(keep);
        platform.release();
        auth.signOut(keep);
        Assert.Equal([101, 3, 1011], results);
    }

    /// <summary>The main menu and the leaderboard chain such jobs.</summary>
    [Fact]
    public void A_task_waits_for_the_account_asks_once_and_keeps_the_code()
    {
        auth.init();
        auth.signIn(null);
        var worker = new Worker();
        var second = auth.newSignInTask();
        worker.startJob(second);
        worker.update(0.015f);
        Assert.Equal((0, -1), (second.attempts, second.resultCode));
        platform.release();
        worker.update(0.015f);
        Assert.Equal((1, 1011, true), (second.attempts, second.resultCode, second.isDone));

        platform.signOut();
        var cancelled = auth.newSignInTask();
        worker.startJob(cancelled);
        cancelled.cancel();
        platform.release();
        Assert.Equal((-1, true), (cancelled.resultCode, auth.isSignedIn));
    }

    [Theory]
    [InlineData("local", true, false)]
    [InlineData("none", false, false)]
    [InlineData("moon", false, true)]
    public void The_settings_choose_the_platform(string name, bool ready, bool complains)
    {
        var log = Assets.Lib.console.Ctrl.Inst.console = new(8, 1000);
        var old = Assets.Lib.file.Settings.Inst;
        Assets.Lib.file.Settings.Inst = new() { saves = old.saves, tables = old.tables, platform = name };
        new TestTables().load();
        Assert.Equal(ready, BridgeRegistry.Inst.isReady);
        Assert.Equal(complains, log.entries.Any(entry => entry.text == "setup bridge error"));
    }
}
