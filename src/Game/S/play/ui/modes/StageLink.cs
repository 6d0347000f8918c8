using Assets.S.play.stage.modes;
using Assets.S.play.stage.modes.progress;

namespace Assets.S.play.ui.modes;

/// <summary>Ties the interface to the stage, which knows nothing of it.</summary>
static class StageLink
{
    public static void tie(PlayUi ui, StageBhv stage)
    {
        foreach (var mode in stage.Director.modes) mode.screen = screenOf(ui, mode);
        ui.Battlefield.dragged += way => stage.DirCamera.drag(-way.X);
    }

    static IModeScreen? screenOf(PlayUi ui, StageMode mode) => mode switch
    {
        ProgressMode progress => new ProgressScreen(ui, progress),
        _ => null,
    };
}
