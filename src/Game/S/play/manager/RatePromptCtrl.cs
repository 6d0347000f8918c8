using Assets.G.ui.system;
using Assets.game.user;
using Assets.Lib.file;
using Assets.Lib.jobs;
using Assets.Lib.time;

namespace Assets.S.play.manager;

/// <summary>Asks a player who has seen something of the game to rate it. Without a page where that is possible it asks nobody.</summary>
public sealed class RatePromptCtrl : Job
{
    const float checkInterval = 1;
    const int leastInfluence = 2, leastStage = 15;

    static readonly long minPlayTimeMs = TimeUnits.minToMs(15);

    RatePromptSection rating = null!;
    float checkTimer;
    bool isAsked;

    protected override void onStart()
    {
        base.onStart();
        rating = UserDataHolder.user.ratePrompt;
        isAsked = false;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        checkTimer += dt;
        if (checkTimer < checkInterval) return;
        checkTimer = 0;
        if (!rating.shouldAsk || Settings.Inst.storePage == "") end();
        else if (!isAsked && hasSeenEnough()) ask();
    }

    static void end() => SingleJob<RatePromptCtrl>.finish(forget: true);

    static bool hasSeenEnough()
    {
        var user = UserDataHolder.user;
        if (user.reincarnation.reincarnationCount <= 0 && (user.town.influence < leastInfluence || user.stage.stageProgress.clearedStage < leastStage)) return false;
        return PlayBhv.Current.PlayTimeMs >= minPlayTimeMs;
    }

    void ask()
    {
        isAsked = true;
        SystemUIMgr.Inst.yesOrLaterOrNo.title("ui.play", 401).safeTime(1)
            .onYes(() =>
            {
                World.Current.LinkOpener?.Invoke(Settings.Inst.storePage);
                answer(RatePromptState.rated);
            }).hideOnYes(true)
            .onNo(() => answer(RatePromptState.declined)).hideOnNo(true)
            .onLater(() => answer(RatePromptState.postponed)).hideOnLater(true)
            .show();
    }

    void answer(RatePromptState state)
    {
        rating.setPromptState(state);
        end();
    }
}
