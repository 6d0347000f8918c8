using Assets.S.play.stage.modes.town_defense;

namespace Assets.S.play.ui.modes;

sealed class TownDefenseScreen(PlayUi playUi, TownDefenseMode defense) : ModeScreen<TownDefenseMode>(playUi, defense)
{
    public override void begin()
    {
        base.begin();
        ui.Top.DefenseTownStage.show();
    }

    public override void refresh()
    {
        ui.Top.DefenseTownStage.monsterLevel(mode.monsterLevel).wave(mode.mainPart.killCount, mode.mainPart.spawnLimit).updateUI();
        refreshAutoCamera(mode);
    }

    public override void end()
    {
        base.end();
        ui.Top.DefenseTownStage.hide();
    }
}
