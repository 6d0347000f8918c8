using Assets.game.tables;

namespace Assets.game.user.companion;

/// <summary>
/// Prices a trait's levels by stages: the first costs what a player of <see cref="FirstStage"/> can pay, the last what
/// one of nearly <see cref="Span"/> stages later can. The scale is in thousandths.
/// </summary>
public record TraitPrice(int Span, int FirstStage, int Scale)
{
    public virtual BigInt of(long level, long maxLevel, Companion companion) =>
        StagePriceFormula.stagePrice(FirstStage + level * stepTo(Span, maxLevel), 0, Scale);

    protected static long stepTo(long span, long maxLevel) => span / Math.Max(1, maxLevel);
}

/// <summary>The bow's trait begins at the stage at which its companion joins, and grows up to fifty times as dear.</summary>
public sealed record BowTraitPrice() : TraitPrice(3000, 250, 1000)
{
    public override BigInt of(long level, long maxLevel, Companion companion)
    {
        var first = companion.unlockCondition.required is > 0 and var stage ? stage : FirstStage;
        var extra = (int)(level * stepTo(50_000, maxLevel) / 1000);
        return StagePriceFormula.stagePrice(first + level * stepTo(Span, maxLevel), extra, Scale);
    }
}
