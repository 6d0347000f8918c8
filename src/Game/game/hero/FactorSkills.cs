using Assets.game.tables;
using Assets.Lib.observable;

namespace Assets.game.hero;

/// <summary>A stronger bow. Each hundred levels count, and cost, twice as much as the last.</summary>
public sealed class BowAttackSkill(int id) : Skill(id, SkillPrice.stairSeries)
{
    const int perWeight = 30;

    protected override void onBuild()
    {
        base.onBuild();
        modify(root.hero.bow.view.sharedFactor, value => ModifierOps.addPerMille(value, perWeight * costCalculator.currentStairValue));
    }

    protected override void fillText(LevelText text) =>
        text.shortPercent("0", perWeight * costCalculator.currentStairValue, perWeight * costCalculator.targetStairValue);
}

/// <summary>More gold from everything. Each hundred levels count, and cost, twice as much as the last.</summary>
public sealed class GoldGainSkill(int id) : Skill(id, SkillPrice.stairs(25))
{
    const int perWeight = 50;

    protected override void onBuild()
    {
        base.onBuild();
        modify(root.hero.statsView.goldGainMultiplier, value => ModifierOps.addPerMille(value, perWeight * costCalculator.currentStairValue));
    }

    protected override void fillText(LevelText text) =>
        text.shortPercent("0", perWeight * costCalculator.currentStairValue, perWeight * costCalculator.targetStairValue);
}

/// <summary>More souls from everything.</summary>
public sealed class SkillKind1201(int id) : Skill(id, SkillPrice.byStage(135, 1))
{
    /// <summary>In thousandths.</summary>
    public static BigInt factorPerLevel(long level) => 100 * (BigInt)level;

    protected override void onBuild()
    {
        base.onBuild();
        modify(root.hero.statsView.soulGainMultiplier, value => ModifierOps.addPerMille(value, factorPerLevel(level)));
    }

    protected override void fillText(LevelText text) => text.percent("0", factorPerLevel(level), factorPerLevel(targetLevel));
}

/// <summary>Room for more people in the town, and more souls from them.</summary>
public sealed class TownSkill(int id) : Skill(id, SkillPrice.byStage(150, 3, scale: 500))
{
    public static BigInt capBonusOfLevel(long level) => 25 * (BigInt)level;

    /// <summary>In thousandths.</summary>
    public static int incomeBonusOfLevel(long level) => RateMath.mulCapped(100, level);

    protected override void onBuild()
    {
        base.onBuild();
        modify(root.hero.statsView.townPopulationCap, value => value + capBonusOfLevel(level));
        modify(root.hero.statsView.townIncomeMultiplier, value => ModifierOps.addPerMille(value, incomeBonusOfLevel(level)));
    }

    protected override void fillText(LevelText text)
    {
        text.number("0", capBonusOfLevel(level), capBonusOfLevel(targetLevel));
        text.percent("1", incomeBonusOfLevel(level), incomeBonusOfLevel(targetLevel));
    }
}

/// <summary>Multiplies a number by one more than the level.</summary>
public abstract class TimesSkill(int id, Func<HeroSection, ReactValue<long>> target, Action<LevelUpPlan> price) : Skill(id, price)
{
    protected override void onBuild()
    {
        base.onBuild();
        modify(target(root.hero), value => RateMath.mulCapped(value, RateMath.addCapped(level, 1)));
    }

    protected override void fillText(LevelText text) => text.times("0", level + (BigInt)1, targetLevel + (BigInt)1);
}

/// <summary>Improvements of the bow succeed more often.</summary>
public sealed class ImproveChanceSkill(int id) : TimesSkill(id, hero => hero.bow.view.improveChance, SkillPrice.series(25));

/// <summary>Better prizes of the roulette.</summary>
public sealed class StepValueSkill(int id)
    : TimesSkill(id, hero => hero.statsView.rewardCountFactor, SkillPrice.byStage(250, 10, scale: 150));
