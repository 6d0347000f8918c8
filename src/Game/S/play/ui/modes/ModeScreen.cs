using Assets.game.core;
using Assets.Lib.sound;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.modes;

namespace Assets.S.play.ui.modes;

/// <summary>What the player sees of a mode: panels of its own, and those that every fight needs.</summary>
abstract class ModeScreen<TMode>(PlayUi ui, TMode mode) : IModeScreen where TMode : StageMode
{
    protected PlayUi ui { get; } = ui;

    protected TMode mode { get; } = mode;

    public virtual void begin() => ui.Center.HeroSpellQuickSlot.show();

    public virtual void refresh() { }

    public virtual void end()
    {
        ui.hideTargetMonster();
        ui.Top.AutoCamera.hide();
        ui.Center.HeroSpellQuickSlot.hide();
        ui.Center.NormalVictory.hide();
        ui.Center.NormalRewards.hide();
        ui.Center.Defeat.hide();
        ui.Center.DefeatWithFarmingHelp.hide();
    }

    /// <summary>Who has won against the hero doesn't stand before the closed curtain.</summary>
    public void showTarget(MonsterObj? monster, bool alsoBottom) => ui.updateTargetMonster(PlayBhv.StageBhv.Screen.isClosing ? null : monster, alsoBottom);

    public virtual void won(in Winnings prize)
    {
        if (GameOptions.Inst.victorySound) SoundManager.Inst.playFx(SoundId.VictoryVoice);
        SoundManager.Inst.playFx(SoundId.Coins);
        ui.Center.NormalVictory.showWithAni();
        ui.Center.NormalRewards.gold(prize.gold).population(prize.people).influence(prize.influence).showWithAni();
        ui.Top.StatusBar.GainGold.play(prize.gold);
        if (ui.Popup is { isWorking: true, StatusBar.isShown: true }) ui.Popup.StatusBar.GainGold.play(prize.gold);
    }

    public virtual void lost() => ui.Center.Defeat.showWithAni();

    public void notice(int id) => PlayBhv.Notices?.showMsg(id);

    public void refuse(int code) => PlayBhv.Notices?.showResultOrLimit(code);

    /// <summary>Its button is there while there is something to follow.</summary>
    protected void refreshAutoCamera(ILongField field)
    {
        var button = ui.Top.AutoCamera;
        if (!field.isFieldOpen) button.hide();
        else if (!button.isShown) button.onButtonClicked(field.toggleAutoCamera).show();
        button.activate(field.autoCamera);
    }
}
