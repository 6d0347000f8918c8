using Assets.G.ui.system;
using Assets.game.stage;
using Assets.game.user;

namespace Assets.S.play.manager;

/// <summary>Explains things when the player first meets them, one after another. The stage stands still while he reads.</summary>
public sealed class HelpTriggerCtrl
{
    /// <summary>Whoever hasn't read a help in so many seconds isn't there, and the game must go on without him.</summary>
    const float longestStillness = 30;

    /// <summary>What has just come into sight, such as a reward that flies in, is seen before anything is explained.</summary>
    const float firstLook = 1;

    /// <summary>What a new life brings, in the order in which it is explained.</summary>
    static readonly int[] newLife = [60005, 60003, 60004, 60001, 60002];

    readonly List<HelpTipSection> waiting = [];

    /// <summary>What was met on the stage and waits until no window covers it.</summary>
    readonly List<HelpTipSection> waitingOnStage = [];

    int stillness;
    float shownFor;
    float seenFor;

    /// <summary>Whoever has just begun sees the archer fight and makes her first arrow stronger before anything is explained.</summary>
    static bool isFirstLesson => UserDataHolder.user.tutorial.tutorialById(MainTutorial.Id) is { isRunning: true, step: 1 };

    static bool isBusy => SystemUIMgr.Inst.isShown(SystemUIKind.system_help_confirm);

    /// <summary>A fight on the road goes on, and nothing covers it.</summary>
    static bool isStageSeen => PlayBhv.Director is { isInBattleState: true, isOnNormalStage: true } && PlayBhv.StageBhv.Screen.Transparent <= 0
        && !PlayBhv.isWindowOpen && PlayBhv.UIBhv is not { Center.NewLife.isShown: true } && !SystemUIMgr.Inst.isAnyShown;

    /// <summary>Explains what a window shows. False when there is nothing to explain any more.</summary>
    public bool trigger(int id) => explain(id, waiting, isNow: !isBusy);

    /// <summary>Explains what happens on the stage.</summary>
    public bool triggerOnStage(int id) => explain(id, waitingOnStage, isNow: isStageSeen && seenFor >= firstLook);

    public void explainNewLife()
    {
        foreach (var id in newLife) triggerOnStage(id);
    }

    /// <summary>Once a frame. While the player reads, the stage stands still.</summary>
    public void showNextQueued()
    {
        seenFor = isStageSeen && !isFirstLesson ? seenFor + World.Current.Time.FrameTime : 0;
        if (!isBusy && waiting.Count > 0) showNext(waiting);
        else if (waitingOnStage.Count > 0 && seenFor >= firstLook) showNext(waitingOnStage);
        var scale = PlayBhv.Current.timeScale;
        shownFor = isBusy ? shownFor + World.Current.Time.FrameTime : 0;
        if (shownFor is 0 or > longestStillness) scale.remove(ref stillness);
        else if (stillness == 0) stillness = scale.add(0);
    }

    internal static HelpTipSection? tip(int id) => UserDataHolder.current?.helpTips.tipById(id);

    static bool explain(int id, List<HelpTipSection> queue, bool isNow)
    {
        if (PlayBhv.Director == null || tip(id) is not { isExhausted: false } help) return false;
        if (isNow) return help.showTip(true);
        if (!queue.Contains(help)) queue.Add(help);
        return true;
    }

    void showNext(List<HelpTipSection> queue)
    {
        shownFor = 0;
        var help = queue[0];
        queue.RemoveAt(0);
        help.showTip(true);
    }
}
