using Assets.game.tables;

namespace Assets.game.hero;

/// <summary>How skills price their levels, in souls.</summary>
static class SkillPrice
{
    /// <summary>After so many levels each counts, and costs, twice as much.</summary>
    const int levelsPerStair = 100;

    /// <summary>The first level costs so much, and each further one as much more.</summary>
    public static Action<LevelUpPlan> series(int first) => plan => plan.useArithmeticCost(first, first);

    /// <summary>A level costs what a player of some stage can pay: the first level that of one stage, each further one that of a later one.</summary>
    public static Action<LevelUpPlan> byStage(int firstStage, int stagesPerLevel, int scale = 250, int extraMultiplier = 0) =>
        plan => plan.useCostFunction(level => StagePriceFormula.stagePrice(stagesPerLevel * level + firstStage, extraMultiplier, scale));

    public static void stairSeries(LevelUpPlan plan) => plan.useStairLevels(levelsPerStair).useArithmeticCost(1, 1);

    public static Action<LevelUpPlan> stairs(int each) => plan => plan.useStairLevels(levelsPerStair).useFlatCost(each);
}
