using Assets.S.play.stage.modes.dungeon.gold;

namespace Assets.S.play.ui.modes;

/// <summary>The gold of the run is counted on a sign, below which the wheel hangs at the end.</summary>
sealed class GoldDungeonScreen(PlayUi playUi, GoldDungeonMode mine) : DungeonScreen<GoldDungeonMode>(playUi, mine)
{
    RouletteStep shownStep;

    center.resource_roulette.Bhv roulette => ui.Center.ResourceRoulette!;

    public override void begin()
    {
        base.begin();
        shownStep = RouletteStep.none;
        ui.Center.buildResourceRoulette().resetElements().visibleProbTable(false).visibleBoard(true).show();
        var wheel = mode.goldDungeonObj.rewardComponent;
        foreach (var slot in wheel.getEntries()) roulette.addElement(slot.id, slot.name, wheel.getChancePermille(slot.id));
        roulette.Board.resTypeGold().inactive().show();
        mode.goldDungeonObj.slotsChanged += refreshRoulette;
    }

    public override void refresh()
    {
        base.refresh();
        mode.isCovered = ui.Popup.isWorking;
        if (mode.isWheelNext) roulette.Board.lowered();
        if (mode.rouletteStep != shownStep) show(mode.rouletteStep);
        roulette.Board.updateGold(mode.earnedGold).updateUI();
    }

    public override void end()
    {
        base.end();
        mode.goldDungeonObj.slotsChanged -= refreshRoulette;
        ui.Center.destroyResourceRoulette();
        ui.Bottom.ImportantNotice.show();
    }

    protected override void refreshFloor()
    {
        bar.basementFloorIdx(mode.currentFloor);
        showWaves(mode.part.isRunning || mode.part.isFinished, mode.part.spawnCount, mode.part.spawnLimit);
    }

    void show(RouletteStep step)
    {
        shownStep = step;
        switch (step)
        {
            case RouletteStep.rolling:
                ui.Center.HeroSpellQuickSlot.hide();
                // It would lie right below the button that stops the wheel.
                ui.Bottom.ImportantNotice.hide();
                roulette.visibleProbTable(true);
                roulette.Board.activeRolling(mode.stopRoulette);
                break;
            case RouletteStep.rewarded:
                roulette.Board.onRouletteClicked(null).hideSeconds();
                if (mode.prize is { } prize) roulette.Board.activeFixed(prize.id);
                break;
            case RouletteStep.exit or RouletteStep.skip:
                roulette.hide();
                break;
        }
    }

    /// <summary>The hero's bonus has changed the prizes.</summary>
    void refreshRoulette()
    {
        var wheel = mode.goldDungeonObj.rewardComponent;
        foreach (var slot in wheel.getEntries()) roulette.updateElement(slot.id, slot.name, wheel.getChancePermille(slot.id));
        roulette.updateUI();
    }
}
