using Assets.S.play.stage.modes;
using Assets.S.play.stage.modes.dungeon.gold;
using Assets.S.play.stage.modes.dungeon.soul;
using Assets.S.play.stage.modes.dungeon.tower;
using Assets.S.play.stage.modes.farming;
using Assets.S.play.stage.modes.progress;
using Assets.S.play.stage.modes.reincarnation;
using Assets.S.play.stage.modes.town_defense;

namespace Assets.S.play.ui.modes;

/// <summary>Ties the interface to the stage, which knows nothing of it.</summary>
static class StageLink
{
    public static void tie(PlayUi ui, StageBhv stage)
    {
        foreach (var mode in stage.Director.modes) mode.screen = screenOf(ui, mode);
        ui.Battlefield.dragged += way => stage.DirCamera.drag(-way.X);
        CompanionScreen.tie(ui, stage);
    }

    static IModeScreen? screenOf(PlayUi ui, StageMode mode) => mode switch
    {
        ProgressMode progress => new ProgressScreen(ui, progress),
        FarmingMode farming => new FarmingScreen(ui, farming),
        TownDefenseMode defense => new TownDefenseScreen(ui, defense),
        ReincarnationMode reincarnation => new ReincarnationScreen(ui, reincarnation),
        GoldDungeonMode gold => new GoldDungeonScreen(ui, gold),
        SoulDungeonMode soul => new SoulDungeonScreen(ui, soul),
        StageDungeonMode tower => new StageDungeonScreen(ui, tower),
        _ => null,
    };
}
