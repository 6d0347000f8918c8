using Assets.S.play.stage.modes.dungeon.tower;

namespace Assets.S.play.ui.modes;

sealed class StageDungeonScreen(PlayUi playUi, StageDungeonMode tower) : DungeonScreen<StageDungeonMode>(playUi, tower)
{
    public override void refresh()
    {
        base.refresh();
        refreshAutoCamera(mode);
    }

    protected override void refreshFloor()
    {
        var (march, squads) = (mode.marchPart, mode.squadPart);
        bar.stageIdx(mode.currentFloor);
        showWaves(march.isRunning || march.isFinished || squads.isRunning || squads.isFinished,
            march.spawnCount + squads.spawnCount, march.spawnLimit + squads.spawnLimit);
    }
}
