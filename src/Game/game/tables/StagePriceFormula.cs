using Assets.data.table;
using Assets.game.hero;
using Assets.Lib.observable;

namespace Assets.game.tables;

/// <summary>
/// Prices that grow as fast as the income of the stage they belong to, with the skills and relics that a player has by
/// then. Callers turn a level into such a stage, for example three stages a level from 150 on. Rates are in thousandths.
/// </summary>
public static class StagePriceFormula
{
    /// <summary>The skill that makes more stages carry souls.</summary>
    const int soulStageSkill = 1301;

    /// <summary>The skill that raises the town's income.</summary>
    const int townIncomeSkill = 401;

    /// <summary>At least 1. A negative multiplier gives 1; a scale of 0 or less counts as 1000.</summary>
    public static BigInt stagePrice(long x, int extraMultiplier, int scale) =>
        priceBy(x, extraMultiplier, scale, stageGrowth(x), stageShare(x), stageBoost(x));

    /// <summary>The price with factors that the caller gives.</summary>
    internal static BigInt priceBy(long x, int extraMultiplier, int scale, BigInt growth, int share, int boost)
    {
        if (x <= 99 || extraMultiplier < 0) return 1;
        BigInt n = x - 99;
        var part = n * (n + 1) / 2;
        if (growth > 1000) part = part * growth / 1000;
        part = part * share / 1000;
        if (BigInt.isZeroOrNegative(part)) part = 1;

        var square = (BigInt)x * x / 5 / 5;
        if (growth > 1000) square = square * growth / 1000;
        if (boost > 1000) square = square * boost / 1000;

        var price = part + square / 4;
        if (extraMultiplier > 0) price *= extraMultiplier + 1L;
        if (scale > 0 && scale != 1000) price = price * scale / 1000;
        return BigInt.isPositive(price) ? price : 1;
    }

    public static BigInt stageGrowth(long x)
    {
        if (x < 150) return 1000;
        var growth = 1000 + SkillKind1201.factorPerLevel(x - 149);
        return x < 300 ? growth : ModifierOps.addPerMille(growth, SoulGainRelic.bonusOfLevel((int)Math.Min(9, (x - 300) / 75 + 1)));
    }

    public static int stageShare(long x)
    {
        var share = 200L;
        if (x >= 215) share += SkillKind1301.statPerLevel(Math.Min(maxLevelOf(soulStageSkill), (x - 215) / 5 + 1));
        if (x >= 335) share += SoulChanceRelic.soulChanceBonusFor((int)Math.Min(5, (x - 335) / 150 + 1));
        return (int)Math.Min(1000, share);
    }

    public static int stageBoost(long x)
    {
        if (x < 165) return 1000;
        var boost = RateMath.addCapped(1000, TownSkill.incomeBonusOfLevel(Math.Min(maxLevelOf(townIncomeSkill), (x - 165) / 3 + 1)));
        return x < 410 ? boost : RateMath.mulCapped(boost, (int)Math.Min(4, (x - 410) / 150 + 1) + 1);
    }

    /// <summary>The sum of base + step × i for i from <paramref name="from"/> up to, and without, <paramref name="to"/>.</summary>
    public static BigInt seriesTotal(BigInt from, BigInt to, BigInt @base, BigInt step)
    {
        if (to <= from) return 0;
        var n = to - from;
        BigInt total = 0;
        if (BigInt.isPositive(@base)) total += @base * n;
        if (BigInt.isPositive(from)) total += step * from * n;
        if (n > 1) total += step * ((n - 1) * n >> 1);
        return total;
    }

    /// <summary>Milliseconds between two monsters at this best stage: 10000 at first, 500 from stage 651 on.</summary>
    public static long declineCurve(long n)
    {
        var c = 650 - Math.Clamp(n - 1, 0, 650);
        return 500 + 9500 * c * c / 422500;
    }

    static long maxLevelOf(int skill) => GameTableRegistry.Inst.d030.findById(skill)?.maxLevel ?? 0;
}
