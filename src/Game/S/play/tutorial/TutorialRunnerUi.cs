using Highlight = Assets.S.play.ui.dynamic.tutorial_highlight.Bhv;
using Mission = Assets.S.play.ui.bottom.tutorial_mission.Bhv;
using Praise = Assets.S.play.ui.center.tutorial_complete.Bhv;
using TouchNow = Assets.S.play.ui.center.tutorial_touch_now.Bhv;

namespace Assets.S.play.tutorial;

// What a tutorial shows. Each piece is made when it is first needed and ends with the run.
public abstract partial class TutorialRunner
{
    readonly List<Highlight?> highlights = [];
    TutorialChapterWin? chapterWin;
    TutorialCompleteConfirmWin? confirmWin;
    Mission? missionPanel;
    Praise? completeBanner;
    TouchNow? touchNow;

    public TutorialChapterWin chapterWinUi => chapterWin ??= TutorialUiFactory.chapterWin();

    public TutorialCompleteConfirmWin confirmWinUi => confirmWin ??= TutorialUiFactory.confirmWin();

    public Praise completeBannerUi => completeBanner ??= TutorialUiFactory.completeBanner();

    public TouchNow touchNowUi => touchNow ??= TutorialUiFactory.touchNow();

    /// <summary>Says how far the player has come.</summary>
    public Mission missionUi => (missionPanel ??= TutorialUiFactory.mission()).processValue(record.step, record.stepCount);

    /// <summary>Points at an object from above. Each slot has a highlight of its own, which later steps use again.</summary>
    public Highlight highlight(int slot, Node? target)
    {
        while (highlights.Count <= slot) highlights.Add(null);
        return (highlights[slot] ??= TutorialUiFactory.highlight()).targetUI(target).showArrowDown();
    }

    public void freeHighlights()
    {
        foreach (var highlight in highlights) highlight?.free().hide();
    }

    /// <summary>What has to be confirmed stays.</summary>
    public void hideTutorialUi()
    {
        freeHighlights();
        chapterWin?.hide();
        missionPanel?.hide();
        touchNow?.hide();
    }

    public void destroyTutorialUi()
    {
        UiBhv?[] all = [chapterWin, missionPanel, completeBanner, touchNow, confirmWin, .. highlights];
        foreach (var piece in all) piece?.Node.destroy();
        (chapterWin, missionPanel, completeBanner, touchNow, confirmWin) = (null, null, null, null, null);
        highlights.Clear();
    }
}

/// <summary>Makes the pieces and puts them, hidden, where they belong.</summary>
static class TutorialUiFactory
{
    static PlayUi ui => PlayBhv.LiveUI;

    public static TutorialChapterWin chapterWin() => make<TutorialChapterWin>("popup/TutorialChapterWin", ui.Popup, 0, -20);

    public static TutorialCompleteConfirmWin confirmWin() => make<TutorialCompleteConfirmWin>("popup/TutorialCompleteConfirmWin", ui.Popup, 0, 0);

    /// <summary>Where the way into the next life comes later: no arrow hops there, and all that tells of the target is seen.</summary>
    public static Mission mission() => make<Mission>("bottom/TutorialMission", ui.Bottom, 200, -34);

    public static Praise completeBanner() => make<Praise>("center/TutorialComplete", ui.Center, 0, 40);

    public static TouchNow touchNow() => make<TouchNow>("center/TutorialTouchNow", ui.Center, 0, 0);

    public static Highlight highlight() => make<Highlight>("dynamic/TutorialHighlight", ui.Dynamic, 0, 0);

    static T make<T>(string template, Component container, float x, float y) where T : UiBhv
    {
        var made = World.Current.Resources.build("play/ui/" + template)!;
        made.Active = false;
        container.Node.addChild(made);
        made.LocalPosition = new(x, y, 0);
        return made.get<T>()!;
    }
}
