using Assets.game.stage;
using Assets.game.tables;
using DungeonBar = Assets.S.play.ui.top.dungeon_stage.Bhv;

namespace Assets.S.play.stage.modes.dungeon.gold;

/// <summary>The mine: what its monsters pay is also counted, and at the end a wheel multiplies it and pays once more.</summary>
public sealed class GoldDungeonMode : DungeonMode
{
    const int roundSize = 5;

    readonly MaskedBigInt earned = new(0);
    bool rewarded;
    bool goldLocked;

    public GoldDungeonMode(Director director) : base(RouletteDungeonSection.Id, director)
    {
        part = addPart<GoldDungeonPart>();
        timedPart = addPart<GoldDungeonTimedPart>();
        addState<GoldDungeonReadyState>(ModeStateId.Ready);
        addState<GoldDungeonBattleState>(ModeStateId.Battle);
        addState<GoldDungeonNextFloorState>(GoldDungeonNextFloorState.Id);
        addState<GoldDungeonDefeatState>(ModeStateId.Defeat);
        addState<GoldDungeonLeaveState>(GoldDungeonLeaveState.Id);
        addState<GoldDungeonRouletteState>(GoldDungeonRouletteState.Id);
    }

    /// <summary>The floor is cleared when all of these are beaten.</summary>
    public GoldDungeonPart part { get; }

    /// <summary>Goes on until then.</summary>
    public GoldDungeonTimedPart timedPart { get; }

    public RouletteDungeonSection goldDungeonObj => (RouletteDungeonSection)dungeonObj;

    /// <summary>Gold of this run.</summary>
    public BigInt earnedGold => earned.get() ?? 0;

    public int monstersPerFloor => stageWaves * roundSize;

    static ui.center.Bhv? center => PlayBhv.UIBhv?.Center;

    /// <summary>Locked, the gold that still comes in isn't counted.</summary>
    public GoldDungeonMode lockGold(bool on)
    {
        goldLocked = on;
        return this;
    }

    /// <summary>Draws the prize and pays it. False when that was done already.</summary>
    public bool grantRoulette()
    {
        if (rewarded) return false;
        var prize = goldDungeonObj.nextSlot();
        if (prize != null) earned.set(prize.applyToGold(earnedGold));
        PlayBhv.Inst!.RewardCtrl.gainRouletteGold(earnedGold);
        rewarded = true;
        if (center?.ResourceRoulette is not { Board: var board }) return true;
        if (prize != null) board.activeFixed(prize.id);
        board.updateGold(earnedGold).updateUI();
        return true;
    }

    public override void refreshUI()
    {
        base.refreshUI();
        if (part.isRunning) showTargetMonster(stateMch!.isCurrent(GoldDungeonRouletteState.Id) ? null : part.lastMonster, true);
        center?.ResourceRoulette?.Board.updateGold(earnedGold).updateUI();
    }

    protected override void refreshBar(DungeonBar bar)
    {
        bar.basementFloorIdx(currentFloor);
        showWaves(bar, part.isRunning || part.isFinished, part.spawnCount, part.spawnLimit);
    }

    protected override void onPlaceChosen(MonsterGroupRowHandle place)
    {
        place.buildFirstList();
        place.buildSecondList();
        timedPart.spawnTable.beginFill().addWaveMonsters(place.secondList ?? []).endFill().chooseAll();
        buildRoulette();
        goldDungeonObj.slotsChanged += refreshRoulette;
        PlayBhv.Inst!.RewardCtrl.eventGoldGained += onStageGold;
    }

    protected override void onBeginFinish()
    {
        base.onBeginFinish();
        PlayBhv.Inst!.RewardCtrl.eventGoldGained -= onStageGold;
    }

    protected override void onEndFinish()
    {
        base.onEndFinish();
        timedPart.spawnTable.clear();
        goldDungeonObj.slotsChanged -= refreshRoulette;
        center?.destroyResourceRoulette();
    }

    protected override void onRunReset()
    {
        earned.set(0);
        rewarded = goldLocked = false;
    }

    /// <summary>However the run ends, the wheel is spun. Only the way to the next floor is shown to its end before.</summary>
    protected override void onFinishUpdate()
    {
        if (stateMch!.isCurrent(GoldDungeonNextFloorState.Id)) return;
        if (stateMch.isIdle()) toWait();
        else if (stateMch.getCurrentId() is not (GoldDungeonRouletteState.Id or GoldDungeonLeaveState.Id or ModeStateId.Defeat))
            stateMch.change(GoldDungeonLeaveState.Id);
    }

    void onStageGold(BigInt amount)
    {
        if (!rewarded && !goldLocked) earned.set(earnedGold + amount);
    }

    void buildRoulette()
    {
        if (center?.buildResourceRoulette() is not { } roulette) return;
        roulette.resetElements().visibleProbTable(false).visibleBoard(true).show();
        var wheel = goldDungeonObj.rewardComponent;
        foreach (var slot in wheel.getEntries()) roulette.addElement(slot.id, slot.name, wheel.getChancePermille(slot.id));
        roulette.Board.resTypeGold().inactive().show();
    }

    /// <summary>The hero's bonus has changed the prizes.</summary>
    void refreshRoulette()
    {
        if (center?.ResourceRoulette is not { } roulette) return;
        var wheel = goldDungeonObj.rewardComponent;
        foreach (var slot in wheel.getEntries()) roulette.updateElement(slot.id, slot.name, wheel.getChancePermille(slot.id));
        roulette.updateUI();
    }
}
