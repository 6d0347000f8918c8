using Assets.S.play.stage.modes.dungeon;

namespace Assets.S.play.ui.modes;

/// <summary>The floor, what comes on it, and how many runs are left.</summary>
abstract class DungeonScreen<TMode>(PlayUi playUi, TMode dungeon) : ModeScreen<TMode>(playUi, dungeon) where TMode : DungeonMode
{
    protected top.dungeon_stage.Bhv bar => ui.Top.DungeonStage;

    public override void begin()
    {
        base.begin();
        bar.show();
    }

    public override void refresh()
    {
        if (mode.entry.repeatCount > 1 && bar.isShown) bar.iteration(mode.entry.repetition, mode.entry.repeatCount);
        refreshFloor();
        bar.updateUI();
    }

    public override void end()
    {
        base.end();
        bar.hide();
    }

    protected abstract void refreshFloor();

    protected void showWaves(bool isPlaying, int count, int limit)
    {
        if (isPlaying) bar.waveCount(count, limit);
        else bar.desc("").progress(0);
    }
}
