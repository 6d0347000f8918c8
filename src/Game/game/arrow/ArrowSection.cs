using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.arrow;

public sealed class ArrowRecord : Data
{
    public ArrowRecord()
    {
        level = declareLong(1, first: 1);
        ownState = declareInt(2);
        legendaryLevel = declareLong(101);
        firingOrder = declareInt(10001);
        levelUpAmount = declareInt(20001, first: 1);
        legendaryUpAmount = declareInt(20002, first: 1);
    }

    public Saved<long> level { get; }
    public Saved<int> ownState { get; }
    public Saved<long> legendaryLevel { get; }
    public Saved<int> firingOrder { get; }
    public Saved<int> levelUpAmount { get; }
    public Saved<int> legendaryUpAmount { get; }
}

/// <summary>
/// One kind of arrow that the hero can fire. Its level costs gold and ends with a life; its legendary level costs
/// souls and stays.
/// </summary>
public abstract partial class ArrowSection : GameSection
{
    public const int NotOwned = 0;
    public const int Owned = 1;

    /// <summary>The hero always has this one.</summary>
    public const int FirstKind = 1;

    /// <summary>After so many levels each counts, and costs, twice as much.</summary>
    internal const long LevelsPerStair = 100;

    readonly ArrowRecord record;
    readonly BuyArrowCommand buyCommand = new();
    readonly LevelUpArrowCommand levelUpCommand = new();
    readonly LegendaryUpArrowCommand legendaryUpCommand = new();

    protected ArrowSection(int kindId)
    {
        record = createData<ArrowRecord>();
        info = new(kindId);
        unlockCondition = new(this);
        enchants = own(1, new ArrowEnchants());
        levelUpPlan = new(this);
        legendaryPlan = new(this);
        description = nextLevelDescription = "";
        descriptionTemplate = new(info.textRow?.desc);
    }

    public ArrowRowHandle info { get; }

    public ArrowEnchants enchants { get; }

    public UnlockCondition unlockCondition { get; }

    public LevelStepSelector levelUpAmount { get; } = new LevelStepSelector().setLimit(long.MaxValue);

    public LevelStepSelector legendaryUpAmount { get; } = new LevelStepSelector().setLimit(long.MaxValue);

    public ArrowLevelUpPlan levelUpPlan { get; }

    public ArrowLegendaryPlan legendaryPlan { get; }

    public abstract ArrowLevelCurve levelCurve { get; }

    public abstract ArrowStats stats { get; }

    public ArrowCollection collection => (ArrowCollection)parent!;

    public int kindId => info.boundRow.id;

    /// <summary>Names its pictures and its projectile.</summary>
    public string assetName => info.boundRow.name;

    /// <summary>The arrow as it flies.</summary>
    public Sprite? picture => World.Current.Resources.sprite("props/arrow_" + assetName);

    public long level => record.level.value;

    public long legendaryLevel => record.legendaryLevel.value;

    /// <summary>Its place in the order in which the hero fires, from 1 on.</summary>
    public int firingOrder => record.firingOrder.value;

    public bool isMaxLevel => level == long.MaxValue;

    public bool isMaxLegendaryLevel => legendaryLevel == long.MaxValue;

    public bool isLocked => unlockCondition.isLocked;

    public bool isNotOwned => record.ownState.value == NotOwned;

    public bool isOwned => record.ownState.value != NotOwned;

    public bool hasOwnedState => record.ownState.value == Owned;

    public bool canBuy => buyCommand.check(this) == ResultCode.Success;

    public bool canLevelUp => levelUpCommand.check(this) == ResultCode.Success;

    public bool canLegendaryUp => legendaryUpCommand.check(this) == ResultCode.Success;

    public bool buy(ResultCallback? callback) => buyCommand.run(this, callback);

    public bool levelUp(ResultCallback? callback) => levelUpCommand.run(this, callback);

    public bool legendaryUp(ResultCallback? callback) => legendaryUpCommand.run(this, callback);

    /// <summary>False when nothing changes.</summary>
    public bool setLevel(long value)
    {
        if (value == level) return false;
        record.level.value = value;
        levelUpPlan.refresh();
        refreshStats();
        onLevelChanged();
        refreshDescription();
        return true;
    }

    /// <summary>False when nothing changes.</summary>
    public bool setLegendaryLevel(long value)
    {
        if (value == legendaryLevel) return false;
        record.legendaryLevel.value = value;
        legendaryPlan.recompute();
        refreshStats();
        onLegendaryLevelChanged();
        refreshDescription();
        return true;
    }

    /// <summary>False when nothing changes.</summary>
    public bool setOwnState(int state)
    {
        if (state == record.ownState.value) return false;
        record.ownState.value = state;
        collection.raiseOwnStateChanged(this);
        return true;
    }

    public bool clearOwnState() => setOwnState(NotOwned);

    public void refreshStats() => stats.refresh();

    public void notifyBought() => root.hero.statsView.recomputeArrowTotals();

    public void notifyLevelGained(long levels) => collection.raiseLevelGained(this, levels);

    public void notifyLegendaryLevelGained(long levels) => collection.raiseLegendaryLevelGained(this, levels);

    protected virtual void onLevelChanged() { }

    protected virtual void onLegendaryLevelChanged() { }

    protected override void onStart()
    {
        base.onStart();
        if (kindId == FirstKind) record.ownState.value = Owned;
        levelUpPlan.refresh();
        legendaryPlan.recompute();
    }

    protected override void onStartChildren()
    {
        base.onStartChildren();
        refreshDescription();
    }

    protected override void onPrepareSave()
    {
        base.onPrepareSave();
        record.levelUpAmount.value = levelUpAmount.step;
        record.legendaryUpAmount.value = legendaryUpAmount.step;
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        levelUpAmount.selectStep(record.levelUpAmount.value);
        legendaryUpAmount.selectStep(record.legendaryUpAmount.value);
        levelUpPlan.refresh();
        legendaryPlan.recompute();
        refreshStats();
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        refreshDescription();
    }

    protected override void onVerify()
    {
        expectFirst(record.level);
        expectFirst(record.legendaryLevel);
        expectEqual(record.ownState.value, kindId == FirstKind ? Owned : NotOwned);
    }
}

/// <summary>An arrow with the level curve and the stats of its kind.</summary>
public abstract class TypedArrowSection<TCurve, TStats> : ArrowSection
    where TCurve : ArrowLevelCurve, new() where TStats : ArrowStats, new()
{
    protected TypedArrowSection(int kindId) : base(kindId)
    {
        curve.setOwner(this);
        statsObject.setOwner(this);
    }

    public TCurve curve { get; } = new();

    public TStats statsObject { get; } = new();

    public sealed override ArrowLevelCurve levelCurve => curve;

    public sealed override ArrowStats stats => statsObject;
}
