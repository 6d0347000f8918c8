using Assets.G.ui.system;
using Assets.game.bridge;
using Assets.game.core;
using Assets.game.stage;
using Assets.game.user;
using Assets.Lib.jobs;
using Assets.Lib.time;
using Assets.S.play.ctrl;

namespace Assets.S.play.manager;

/// <summary>
/// Sends the best stage to the first leaderboard once the player stops climbing for half a minute, loads the ranks and
/// tells of a new one.
/// </summary>
public sealed class LeaderboardSyncCtrl : Job
{
    const int leaderboardId = 1;
    const float quietTime = 30, unknownPlayerInterval = 10;

    static readonly long syncInterval = TimeUnits.hourToTicks(1);

    StageProgressSection progress = null!;
    RankReport? report;
    bool isSyncing, isRequested;
    float waitTimer, idleTimer;
    long lastRequest;

    /// <summary>The player looks at the ranks himself, or nobody may send any.</summary>
    static bool isBlocked => SystemUIMgr.Inst.isShown(SystemUIKind.leaderboard)
        || BridgeRegistry.Inst.authBridge is not { isSignedIn: true } || !GameOptions.Inst.leaderboardNotice;

    static long now => World.Current.Clock.Steady();

    protected override void onStart()
    {
        base.onStart();
        progress = UserDataHolder.user.stage.stageProgress;
        progress.bestStageChanged += onBestStage;
        if (BridgeRegistry.Inst is not { authBridge: not null, leaderboardBridge: { } service })
        {
            finish();
            return;
        }
        if (service.findByTableId(leaderboardId) is { } leaderboard) report = new(leaderboard, (_, _) => isSyncing = false);
        lastRequest = now;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (!BridgeRegistry.Inst.isReady || report == null) return;
        if (isSyncing) stepSync(dt, report);
        else if (isRequested) begin();
        else lookForNews(dt, report.Leaderboard);
    }

    protected override void onEnd()
    {
        base.onEnd();
        progress.bestStageChanged -= onBestStage;
        report = null;
        isSyncing = false;
    }

    void lookForNews(float dt, GameLeaderboardObj board)
    {
        if (board.myUser is { } me) isRequested |= me.score < progress.bestStage;
        else if ((idleTimer += dt) >= unknownPlayerInterval)
        {
            idleTimer = 0;
            isRequested = true;
        }
        if (now - lastRequest < syncInterval) return;
        lastRequest = now;
        isRequested = true;
    }

    void stepSync(float dt, RankReport running)
    {
        if (isBlocked) isSyncing = false;
        else if (running.Step != RankStep.none || (waitTimer += dt) >= quietTime)
        {
            // What can't be done yet is tried again with the next step.
            running.goOn();
            if (running.Step == RankStep.announced) isSyncing = false;
        }
    }

    void begin()
    {
        if (isBlocked || report is not { Leaderboard.canSubmitScore: true } next) return;
        next.reset();
        isRequested = false;
        waitTimer = 0;
        isSyncing = true;
    }

    void onBestStage(long best)
    {
        if (isSyncing && report!.Step == RankStep.none) waitTimer = 0;
        else if (isSyncing) isRequested = true;
        else if (!(report?.Leaderboard.myUser?.score > best)) begin();
    }
}
