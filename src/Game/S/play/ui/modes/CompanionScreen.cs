using Assets.game.tables;
using Assets.Lib.sound;
using Assets.S.play.stage.actor.unit.hero.spell;

namespace Assets.S.play.ui.modes;

/// <summary>Asks whom the hero's spell shall call, and tells who has risen by practising alone.</summary>
static class CompanionScreen
{
    const int hourglass = 501, risenTitle = 100201, risenText = 100202;
    const float noticeSeconds = 3;

    public static void tie(PlayUi ui, StageBhv stage)
    {
        stage.CompanionCtrl.risen += tellRisen;
        foreach (var spell in stage.HeroObj.spells.spells)
            if (spell is CompanionCallSpell call)
            {
                call.refused += static id => PlayBhv.Notices?.showMsg(id);
                call.choiceWanted += () => ask(ui, call);
            }
    }

    static void ask(PlayUi ui, CompanionCallSpell spell)
    {
        ui.Popup.popupCompanionSelectWin().modeOnlyOne().selectingMinCount(1).selectingMaxCount(1)
            .popupConfirmWhenNotFilled(false).allowSelectingRunningCompanion(false).onConfirm(spell.call).updateAllElementUIs();
        SoundManager.Inst.playUi(3);
    }

    static void tellRisen(string name, long levels)
    {
        if (PlayBhv.Notices is not { } notices) return;
        var notice = notices.noticeCon().showMsgWithDynamicIcon(noticeSeconds);
        if (new CompanionEquipRowHandle(hourglass).icon is { } icon) notice.modelIcon(icon);
        notice.desc(risenText).descAssignFree("u", levels.ToString()).title(risenTitle).titleAssignFree("c", name).updateUI();
    }
}
