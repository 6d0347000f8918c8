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

    readonly DungeonSection? dungeon;
    readonly RankReport? report;

    public DungeonRankJob(int dungeonId)
    {
        dungeon = UserDataHolder.current?.stage.dungeonList.dungeonById(dungeonId);
        if (dungeon == null) return;
        var found = BridgeRegistry.Inst.leaderboardBridge?.findByTableId(dungeon.info.boundRow.leaderboardId);
        if (found != null) report = new(found, onFailed);
    }

    GameLeaderboardObj? leaderboard => report?.Leaderboard;

    protected override void onStart()
    {
        base.onStart();
        if (isBlocked()) return;
        report!.LastRank = leaderboard!.myUser?.rank ?? 0;
        Log.desc(trace, false, 1);
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (isBlocked()) return;
        if (!report!.goOn()) cancel();
        if (report.Step != RankStep.announced) return;
        Log.desc(trace, false, 999);
        finish();
    }

    protected override void onEnd()
    {
        base.onEnd();
        report?.reset();
        Log.desc(trace, false, 0);
    }

    void onFailed(RankStep asked, QueryResult result)
    {
        Log.warning(obstacle, false, asked == RankStep.submitting ? 201 : 301, result.code);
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
        : !GameOptions.Inst.leaderboardNotice ? 104
        : !leaderboard.canSubmitScore ? 105
        : 0;
}
