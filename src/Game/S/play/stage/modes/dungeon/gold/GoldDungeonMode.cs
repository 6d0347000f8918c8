using Assets.game.stage;
using Assets.game.tables;

namespace Assets.S.play.stage.modes.dungeon.gold;

/// <summary>The mine: what its monsters pay is also counted, and at the end a wheel multiplies it and pays once more.</summary>
public sealed class GoldDungeonMode : DungeonMode
{
    /// <summary>After so many monsters they are stronger.</summary>
    internal const int RoundSize = 5;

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

    public int monstersPerFloor => stageWaves * RoundSize;

    /// <summary>The hero has backed out, and the wheel will turn.</summary>
    public bool isWheelNext => stateMch.isCurrent(GoldDungeonLeaveState.Id) && !heroObj.isRunning && BigInt.isPositive(earnedGold);

    /// <summary>None until the wheel is spun.</summary>
    public RouletteStep rouletteStep => roulette?.step ?? RouletteStep.none;

    /// <summary>What the wheel has drawn in this run.</summary>
    public RouletteSlot? prize { get; private set; }

    /// <summary>A window hides the stage.</summary>
    public bool isCovered { get; set; }

    GoldDungeonRouletteState? roulette => stateMch.getCurrent() as GoldDungeonRouletteState;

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
        prize = goldDungeonObj.nextSlot();
        if (prize != null) earned.set(prize.applyToGold(earnedGold));
        PlayBhv.Current.RewardCtrl.gainRouletteGold(earnedGold);
        return rewarded = true;
    }

    /// <summary>Nobody sees the wheel turn, but it pays.</summary>
    public override void onLeaving()
    {
        base.onLeaving();
        if (BigInt.isPositive(earnedGold)) grantRoulette();
    }

    /// <summary>The player has touched the wheel.</summary>
    public void stopRoulette() => roulette?.stopWheel();

    public override void refreshUI()
    {
        base.refreshUI();
        if (part.isRunning) showTargetMonster(roulette != null ? null : part.lastMonster, true);
    }

    protected override void onPlaceChosen(MonsterGroupRowHandle place)
    {
        place.buildFirstList();
        place.buildSecondList();
        timedPart.spawnTable.beginFill().addWaveMonsters(place.secondList ?? []).endFill().chooseAll();
        PlayBhv.Current.RewardCtrl.eventGoldGained += onStageGold;
    }

    protected override void onBeginFinish()
    {
        base.onBeginFinish();
        PlayBhv.Current.RewardCtrl.eventGoldGained -= onStageGold;
    }

    protected override void onEndFinish()
    {
        base.onEndFinish();
        timedPart.spawnTable.clear();
    }

    protected override void onRunReset()
    {
        earned.set(0);
        prize = null;
        rewarded = goldLocked = false;
    }

    /// <summary>However the run ends, the wheel is spun. Only the way to the next floor is shown to its end before.</summary>
    protected override void onFinishUpdate()
    {
        if (stateMch.isCurrent(GoldDungeonNextFloorState.Id)) return;
        if (stateMch.isIdle()) toWait();
        else if (stateMch.getCurrentId() is not (GoldDungeonRouletteState.Id or GoldDungeonLeaveState.Id or ModeStateId.Defeat))
            stateMch.change(GoldDungeonLeaveState.Id);
    }

    void onStageGold(BigInt amount)
    {
        if (!rewarded && !goldLocked) earned.set(earnedGold + amount);
    }
}
