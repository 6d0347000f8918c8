using Assets.game.tables;

namespace Assets.game.arrow;

/// <summary>
/// The price in gold of an arrow and of its next levels. A stronger arrow costs more by the square of its attack; a
/// row's coefficient above 1000 makes gold prices lower and soul prices higher.
/// </summary>
public sealed class ArrowLevelUpPlan : LevelUpPlan
{
    readonly ArrowSection arrow;
    readonly MaskedBigInt unit = new();
    readonly MaskedBigInt price = new();

    public ArrowLevelUpPlan(ArrowSection arrow) : base(arrow.levelUpAmount)
    {
        this.arrow = arrow;
        useStairLevels(ArrowSection.LevelsPerStair);
    }

    /// <summary>What the arrow's level counts: each hundred levels count twice as much as the last.</summary>
    public BigInt currentLevelValue => currentStairValue;

    public BigInt targetLevelValue => targetStairValue;

    public BigInt levelUpCost => totalCost;

    public BigInt buyPrice
    {
        get
        {
            if (price.get() is { } known) return known;
            price.set(adjust(costUnit * 500 / 1000));
            return price.get()!.Value;
        }
    }

    public BigInt costUnit
    {
        get
        {
            if (unit.get() is { } known) return known;
            BigInt attack = arrow.stats.baseAttack;
            unit.set(attack * attack * 10);
            return unit.get()!.Value;
        }
    }

    protected override long level => arrow.level;

    protected override long maxLevel => long.MaxValue;

    public void refresh()
    {
        useArithmeticCost(0, costUnit);
        recompute();
    }

    protected override BigInt adjust(BigInt price) =>
        arrow.info.boundRow.coefficient is > 0 and not 1000 and var factor ? price * 1000 / factor : price;

    protected override void onRecomputed() => arrow.refreshDescription();
}

/// <summary>The price in souls of an arrow's next legendary levels.</summary>
public sealed class ArrowLegendaryPlan : LevelUpPlan
{
    readonly ArrowSection arrow;

    public ArrowLegendaryPlan(ArrowSection arrow) : base(arrow.legendaryUpAmount)
    {
        this.arrow = arrow;
        useStairLevels(ArrowSection.LevelsPerStair);
        useArithmeticCost(1, 1);
    }

    public BigInt currentFactor => currentStairValue;

    /// <summary>What the next purchase adds to <see cref="currentFactor"/>.</summary>
    public BigInt factorGain => targetStairValue - currentStairValue;

    public long levelsToGain => targetLegendaryLevel - level;

    public long targetLegendaryLevel => targetLevel;

    public BigInt soulCost => totalCost;

    protected override long level => arrow.legendaryLevel;

    protected override long maxLevel => long.MaxValue;

    /// <summary>The first level of a cheap arrow still costs a soul.</summary>
    protected override BigInt adjust(BigInt price)
    {
        if (arrow.info.boundRow.coefficient is not (> 0 and not 1000 and var factor)) return price;
        var adjusted = price * factor / 1000;
        return adjusted > 0 ? adjusted : 1;
    }

    protected override void onRecomputed() => arrow.refreshDescription();
}
