using Assets.S.play.stage.modes.progress;

namespace Assets.S.play.ui.modes;

sealed class ProgressScreen(PlayUi playUi, ProgressMode progress) : ModeScreen<ProgressMode>(playUi, progress)
{
    public override void begin()
    {
        base.begin();
        ui.Top.NormalStage.show();
        ui.Top.NormalStage.ProgressMode.show();
    }

    public override void refresh() =>
        ui.Top.NormalStage.ProgressMode.progIdx(mode.progressIndex).waveCount(mode.mainPart.spawnCount, mode.mainPart.spawnLimit).updateUI();

    public override void end()
    {
        base.end();
        ui.Top.NormalStage.ProgressMode.hide();
        ui.Top.NormalStage.hide();
    }

    public override void lost() => ui.Center.DefeatWithFarmingHelp.showWithAni();
}
