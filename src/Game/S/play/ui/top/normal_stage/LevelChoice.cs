using Assets.game.user;
using Assets.Lib.text;

namespace Assets.S.play.ui.top.normal_stage;

/// <summary>Asks on which cleared stage to farm.</summary>
static class LevelChoice
{
    public static SelectLevelWin open(int confirmTextId) =>
        PlayBhv.LiveUI.Popup.popupSelectLevelWin()
            .title(TextTableHook.Inst.lookup("ui.play", 251) ?? "").desc("").confirmText(confirmTextId)
            .minLevel(static () => 1).maxLevel(highest);

    public static long highest() => UserDataHolder.user.stage.stageProgress.clearedStage;
}
