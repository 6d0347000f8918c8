using Assets.game.hero;
using Assets.game.user.companion;
using Assets.Lib.sound;

namespace Assets.S.play.stage.actor.unit.hero.spell;

/// <summary>Calls a companion of the player's choice, who fights until the spell's time is over.</summary>
public sealed class CompanionCallSpell(HeroSpellCaster caster, IBattleSpell saved) : HeroSpell(caster, saved)
{
    const int nobodyHired = 100301, tooLate = 110001, nobodyChosen = 5;

    public override bool castable => model.canCast && !isActive && !owner!.isLocked;

    CompanionSection companions => hero.user.companions;

    /// <summary>Asks who shall come; the answer casts the spell.</summary>
    public override bool tryCast()
    {
        if (!castable) return false;
        if (companions.countHired() < 1)
        {
            showNotice(nobodyHired);
            return false;
        }
        PlayBhv.UIBhv?.Popup.popupCompanionSelectWin().modeOnlyOne().selectingMinCount(1).selectingMaxCount(1)
            .popupConfirmWhenNotFilled(false).allowSelectingRunningCompanion(false).onConfirm(call).updateAllElementUIs();
        SoundManager.Inst.playUi(3);
        return false;
    }

    internal void call(int[] chosen)
    {
        if (!castable) showNotice(tooLate);
        else if (chosen.Length == 0) showNotice(nobodyChosen);
        else
        {
            companions.setParty(chosen);
            cast();
        }
    }

    protected override bool performCast(ref int activeMs) => companions.countPartyCompanions() > 0;

    protected override void onActivated()
    {
        for (var i = 0; i < companions.getPartySlotCount(); i++)
            if (companions.getPartySlot(i) is > 0 and var id && PlayBhv.StageBhv.CompanionCtrl.add(id, CompanionPlace.summonPlaced) is { } called)
                called.formation.slot = i;
    }

    protected override void onDeactivated()
    {
        PlayBhv.StageBhv.CompanionCtrl.clearFlags(CompanionPlace.summonPlaced);
        companions.setParty(null);
    }

    static void showNotice(int textId)
    {
        if (PlayBhv.UIBhv != null) PlayBhv.Inst!.NoticeCtrl.showMsg(textId);
    }
}
