using Assets.data.table;
using Assets.game.tables;

namespace Assets.game.hero;

/// <summary>Chances and prices of the bow, by its levels.</summary>
public static class BowRules
{
    static readonly BigInt improveCostStep = 100;

    /// <summary>0 for an empty table.</summary>
    public static int maxEvolveLevelFromTable() => GameTableRegistry.Inst.d010.highestLevel;

    /// <summary>In parts of a billion. It falls in ever smaller steps and never reaches 0.</summary>
    public static long improveChanceFor(int level) => level switch
    {
        <= 99 => 1_000_000_000 - 10_000_000L * level,
        <= 999 => 10_000_000 - 10_000L * (level - 99),
        <= 9_999 => 1_000_000 - 100L * (level - 999),
        <= 99_999 => 100_000 - (level - 9_999),
        <= 999_999 => 10_000 - (level - 99_999) / 100,
        <= 9_999_999 => 1_000 - (level - 999_999) / 10_000,
        <= 99_999_999 => 100 - (level - 9_999_999) / 1_000_000,
        <= 999_999_999 => 10 - (level - 99_999_999) / 100_000_000,
        _ => 1,
    };

    /// <summary>In gold.</summary>
    public static BigInt improveGoldCostFor(int level) => improveCostStep * level + improveCostStep;

    /// <summary>In souls.</summary>
    public static BigInt evolveSoulCostFor(int level) => StagePriceFormula.stagePrice(25L * level + 150, level, 1000);
}
