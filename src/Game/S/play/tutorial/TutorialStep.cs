using Assets.Lib.statemch;
using Highlight = Assets.S.play.ui.dynamic.tutorial_highlight.Bhv;

namespace Assets.S.play.tutorial;

/// <summary>One thing that a tutorial asks for.</summary>
public abstract class TutorialStep : State
{
    /// <summary>The goal is reached, perhaps long ago.</summary>
    public abstract bool isComplete { get; }

    protected TutorialRunner runner => liveOwnerAs<TutorialRunner>();

    /// <summary>Brings what the step shows up to date.</summary>
    protected abstract void refresh();

    protected override void onFixedUpdate(float dt) => refresh();

    protected override void onEnd() => runner.hideTutorialUi();
}

public enum Pointing { down, up, nowhere }

/// <summary>Names its task and marks each thing on the way to it.</summary>
public abstract class FirstTutorialStep(int textId) : TutorialStep
{
    readonly List<Mark> marks = [];

    protected static PlayUi ui => PlayBhv.LiveUI;

    protected static ui.popup.CtrlBhv popup => ui.Popup;

    protected static ui.bottom.main_menu.Bhv menu => ui.Bottom.MainMenu;

    /// <summary>Until then the step shows nothing.</summary>
    protected virtual bool isOpen => true;

    /// <summary>Calls <see cref="mark"/> for each thing to point at.</summary>
    protected abstract void markWay();

    /// <summary>The target may not exist yet. Without a condition it is marked whenever it can be seen.</summary>
    protected void mark(Func<Node?> target, Pointing pointing = Pointing.down, Func<bool>? isWanted = null)
    {
        var highlight = runner.highlight(marks.Count, target());
        if (pointing == Pointing.up) highlight.showArrowUp();
        else if (pointing == Pointing.nowhere) highlight.hideAllArrows();
        marks.Add(new(highlight, target, isWanted));
    }

    protected override void onBegin()
    {
        runner.missionUi.desc(textId);
        marks.Clear();
        markWay();
        refresh();
    }

    protected override void refresh()
    {
        var isShown = isOpen;
        runner.missionUi.visible(isShown);
        foreach (var (highlight, target, isWanted) in marks)
        {
            if (highlight.isFree) highlight.targetUI(target());
            highlight.visible(isShown && isWanted?.Invoke() != false);
        }
    }

    readonly record struct Mark(Highlight Highlight, Func<Node?> Target, Func<bool>? IsWanted);
}
