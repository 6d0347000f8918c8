using Assets.game.tables;

namespace Assets.S.play.ui.common;

/// <summary>Says which stage opens something.</summary>
public static class StageLockCaption
{
    public static void fill(FormatLabel label, UnlockCondition? condition) => fill(label, condition, "ui.dungeon", 201);

    /// <summary>The text has a place "v" for the stage. What another condition locks keeps its caption.</summary>
    public static void fill(FormatLabel label, UnlockCondition? condition, string table, int textId)
    {
        if (condition is not { kind: UnlockCondition.Stage }) return;
        label.showTable(table, textId);
        label.assignFree("v", condition.required.ToString());
        label.updateUI();
    }
}
