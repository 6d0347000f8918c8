using Assets.S.play.stage.modes.farming;

namespace Assets.S.play.ui.modes;

sealed class FarmingScreen(PlayUi playUi, FarmingMode farming) : ModeScreen<FarmingMode>(playUi, farming)
{
    public override void begin()
    {
        base.begin();
        ui.Top.NormalStage.show();
        ui.Top.NormalStage.FarmingMode.show();
    }

    public override void refresh() =>
        ui.Top.NormalStage.FarmingMode.level(mode.monsterLevel).waveCount(mode.mainPart.spawnCount, mode.mainPart.spawnLimit).updateUI();

    public override void end()
    {
        base.end();
        ui.Top.NormalStage.FarmingMode.hide();
        ui.Top.NormalStage.hide();
    }
}
