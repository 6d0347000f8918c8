using Assets.S.play.stage.modes.dungeon.soul;

namespace Assets.S.play.ui.modes;

sealed class SoulDungeonScreen(PlayUi playUi, SoulDungeonMode hollow) : DungeonScreen<SoulDungeonMode>(playUi, hollow)
{
    public override void refresh()
    {
        base.refresh();
        refreshAutoCamera(mode);
        ui.Bottom.MonsterLevel.visible(mode.isFieldOpen);
        ui.Bottom.MonsterLevel.ValueLevel = mode.part.level;
    }

    public override void end()
    {
        base.end();
        ui.Bottom.MonsterLevel.hide();
    }

    protected override void refreshFloor()
    {
        bar.basementFloorIdx(mode.currentFloor);
        showWaves(mode.part.isRunning || mode.part.isFinished, mode.part.spawnCount, mode.part.spawnLimit);
    }
}
