using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.arrow;

public sealed class ArrowRecord : Framework.user.Data
{
    public ArrowRecord()
    {
        declareLong(1, 1);
        declareInt(2, 0);
        declareLong(101, 0);
        declareInt(10001, 0);
        declareInt(20001, 1);
        declareInt(20002, 1);
    }

    public long level { get => getLong(1); set => setLong(1, value); }

    public int ownState { get => getInt(2); set => setInt(2, value); }

    public long legendaryLevel { get => getLong(101); set => setLong(101, value); }

    public int firingOrder { get => getInt(10001); set => setInt(10001, value); }

    public int levelUpAmountValue { get => getInt(20001); set => setInt(20001, value); }

    public int legendaryUpAmountValue { get => getInt(20002); set => setInt(20002, value); }

    public override void reset()
    {
        level = levelUpAmountValue = legendaryUpAmountValue = 1;
        ownState = firingOrder = 0;
        legendaryLevel = 0;
    }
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

    public int kindId => info.row!.id;

    /// <summary>Names its pictures and its projectile.</summary>
    public string assetName => info.row!.name;

    public long level => record.level;

    public long legendaryLevel => record.legendaryLevel;

    /// <summary>Its place in the order in which the hero fires, from 1 on.</summary>
    public int firingOrder => record.firingOrder;

    public bool isMaxLevel => level == long.MaxValue;

    public bool isMaxLegendaryLevel => legendaryLevel == long.MaxValue;

    public bool isLocked => unlockCondition.isLocked;

    public bool isNotOwned => record.ownState == NotOwned;

    public bool isOwned => record.ownState != NotOwned;

    public bool hasOwnedState => record.ownState == Owned;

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
        record.level = value;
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
        record.legendaryLevel = value;
        legendaryPlan.recompute();
        refreshStats();
        onLegendaryLevelChanged();
        refreshDescription();
        return true;
    }

    /// <summary>False when nothing changes.</summary>
    public bool setOwnState(int state)
    {
        if (state == record.ownState) return false;
        record.ownState = state;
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
        if (kindId == FirstKind) record.ownState = Owned;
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
        record.levelUpAmountValue = levelUpAmount.step;
        record.legendaryUpAmountValue = legendaryUpAmount.step;
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        levelUpAmount.selectStep(record.levelUpAmountValue);
        legendaryUpAmount.selectStep(record.legendaryUpAmountValue);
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
        expectEqual(level, 1);
        expectEqual(legendaryLevel, 0);
        expectEqual(record.ownState, kindId == FirstKind ? Owned : NotOwned);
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
