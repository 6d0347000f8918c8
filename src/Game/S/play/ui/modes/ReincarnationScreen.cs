using Assets.game.user;
using Assets.S.play.stage.modes;
using Assets.S.play.stage.modes.reincarnation;

namespace Assets.S.play.ui.modes;

/// <summary>A curtain of the interface's own closes over the old life and opens on the new one.</summary>
sealed class ReincarnationScreen(PlayUi playUi, ReincarnationMode reincarnation) : ModeScreen<ReincarnationMode>(playUi, reincarnation)
{
    public override void begin() => ui.Center.NewLife.play(UserDataHolder.user.reincarnation.reincarnationCount + 2);

    public override void won(in Winnings prize) => ui.Top.StatusBar.GainSoul.play(prize.souls);
}
