using Assets.Lib.text;

namespace Assets.S.play.ui.common;

/// <summary>Says a level "c" and the highest one, "m". What rises without an end has a label of its own, for the level alone.</summary>
sealed class LevelCaption(FormatLabel level, FormatLabel simpleLevel)
{
    /// <summary>From here on a highest level counts as none.</summary>
    const long endless = 1_000_000;

    readonly LongValue current = level.number("c", "N0"), highest = level.number("m", "N0"), simple = simpleLevel.number("c", "N0");

    public void show(bool isShown, long now, long most)
    {
        var isEndless = most >= endless;
        level.Node.Active = isShown && !isEndless;
        simpleLevel.Node.Active = isShown && isEndless;
        if (isEndless)
        {
            simple.set(now);
            simpleLevel.updateUI();
            return;
        }
        current.set(now);
        highest.set(most);
        level.updateUI();
    }
}
