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
    const int leaderboardId = 1, rows = 10;
    const float quietTime = 30, unknownPlayerInterval = 10;

    static readonly long syncInterval = TimeUnits.hourToTicks(1);

    enum Step { idle, begin, waiting, submitting, submitted, loading, loaded, announced, done }

    StageProgressSection progress = null!;
    GameLeaderboardObj? leaderboard;
    Step step;
    bool isRequested;
    float waitTimer, idleTimer;
    int lastRank;
    long lastRequest;

    /// <summary>The player looks at the ranks himself, or nobody may send any.</summary>
    static bool isBlocked => isViewShown || BridgeRegistry.Inst.authBridge is not { isSignedIn: true } || !GameOptions.Inst.leaderboardNotice;

    static bool isViewShown => SystemUIMgr.Inst.isShown(SystemUIKind.leaderboard);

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
        leaderboard = service.findByTableId(leaderboardId);
        lastRequest = now;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (!BridgeRegistry.Inst.isReady) return;
        if (step != Step.idle) stepSync(dt);
        else if (isRequested) change(Step.begin);
        else if (leaderboard != null) lookForNews(dt, leaderboard);
    }

    protected override void onEnd()
    {
        base.onEnd();
        progress.bestStageChanged -= onBestStage;
        leaderboard = null;
        step = Step.idle;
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

    void stepSync(float dt)
    {
        if (isBlocked)
        {
            step = Step.idle;
            return;
        }
        switch (step)
        {
            case Step.waiting:
                waitTimer += dt;
                if (waitTimer >= quietTime) change(Step.submitting);
                break;
            case Step.submitting or Step.loading: break;
            case Step.done: step = Step.idle; break;
            default: change(step + 1); break;
        }
    }

    /// <summary>What can't be done yet is tried again with the next step.</summary>
    void change(Step next)
    {
        switch (next)
        {
            case Step.begin when isBlocked || leaderboard is not { canSubmitScore: true }: return;
            case Step.begin:
                isRequested = false;
                break;
            case Step.waiting:
                waitTimer = 0;
                break;
            case Step.submitting when isViewShown || !leaderboard!.canSubmit: return;
            case Step.loading when isViewShown || !leaderboard!.canLoad(rows): return;
            case Step.announced when PlayBhv.Notices is not { isWorking: false }: return;
            case Step.announced:
                lastRank = RankNotice.announce(leaderboard!, lastRank);
                break;
        }
        // The answer may come before the request returns.
        step = next;
        if (next == Step.submitting) leaderboard!.submit(result => onAnswer(Step.submitting, result));
        else if (next == Step.loading) leaderboard!.load(rows, result => onAnswer(Step.loading, result));
    }

    /// <summary>An answer that comes too late changes nothing.</summary>
    void onAnswer(Step asked, QueryResult result)
    {
        if (step == asked) step = result.isSuccess ? asked + 1 : Step.idle;
    }

    void onBestStage(long best)
    {
        if (step == Step.waiting) waitTimer = 0;
        else if (step != Step.idle) isRequested = true;
        else if (leaderboard is { } board && !(board.myUser?.score > best)) change(Step.begin);
    }
}
