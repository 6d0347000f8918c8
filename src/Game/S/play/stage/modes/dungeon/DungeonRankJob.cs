using Assets.game.bridge;
using Assets.game.core;
using Assets.game.stage;
using Assets.game.user;
using Assets.Lib.jobs;
using Assets.S.play.ctrl;

namespace Assets.S.play.stage.modes.dungeon;

/// <summary>After a run: sends the player's best floor to the leaderboard, loads it anew, and tells of a new rank.</summary>
public sealed class DungeonRankJob : Job
{
    const int trace = 1907428894, obstacle = 1705613097;
    const int rows = 10;

    enum Step
    {
        none,
        begun,
        submitDue,
        submitting,
        submitted,
        loading,
        loaded,
        announced,
        done,
    }

    readonly DungeonSection? dungeon;
    readonly GameLeaderboardObj? leaderboard;
    Step step;
    int lastRank;

    public DungeonRankJob(int dungeonId)
    {
        dungeon = UserDataHolder.current?.stage.dungeonList.dungeonById(dungeonId);
        if (dungeon != null) leaderboard = BridgeRegistry.Inst.leaderboardBridge?.findByTableId(dungeon.info.boundRow.leaderboardId);
    }

    protected override void onStart()
    {
        base.onStart();
        go(Step.begun);
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (isBlocked() || step is Step.none or Step.submitting or Step.loading) return;
        if (step == Step.done) finish();
        else go(step + 1);
    }

    protected override void onEnd()
    {
        base.onEnd();
        step = Step.none;
        lastRank = 0;
        Log.desc(trace, false, 0);
    }

    void go(Step next)
    {
        if (isBlocked()) return;
        switch (next)
        {
            case Step.begun:
                lastRank = leaderboard!.myUser?.rank ?? 0;
                Log.desc(trace, false, 1);
                break;
            case Step.submitting when !leaderboard!.canSubmit || leaderboard.isSubmitting:
            case Step.loading when !leaderboard!.canLoad(rows) || leaderboard.isLoading:
                cancel();
                return;
            case Step.announced when !PlayBhv.Current.NoticeCtrl.isReady || PlayBhv.Current.NoticeCtrl.isWorking:
                return;
            case Step.announced:
                lastRank = RankNotice.announce(leaderboard!, lastRank);
                break;
            case Step.done:
                Log.desc(trace, false, 999);
                break;
        }
        // The answer may come before the request returns.
        step = next;
        if (next == Step.submitting) leaderboard!.submit(result => onAnswer(result, Step.submitting, 201));
        else if (next == Step.loading) leaderboard!.load(rows, result => onAnswer(result, Step.loading, 301));
    }

    /// <summary>An answer that comes too late changes nothing.</summary>
    void onAnswer(QueryResult result, Step asked, int failure)
    {
        if (step != asked) return;
        if (result.isSuccess)
        {
            go(asked + 1);
            return;
        }
        Log.warning(obstacle, false, failure, result.code);
        cancel();
    }

    /// <summary>Ends the job when a service is missing or not wanted.</summary>
    bool isBlocked()
    {
        var reason = findObstacle();
        if (reason == 0) return false;
        if (reason is 101 or 102) Log.error(obstacle, false, reason);
        else Log.warning(obstacle, false, reason);
        cancel();
        return true;
    }

    int findObstacle() =>
        BridgeRegistry.Inst is not { authBridge: { } auth, leaderboardBridge: not null } ? 1
        : dungeon == null ? 101
        : leaderboard == null ? 102
        : !auth.isSignedIn ? 103
        : !StoredSettings.leaderboardNotice ? 104
        : !leaderboard.canSubmitScore ? 105
        : 0;
}
