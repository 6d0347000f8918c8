using Assets.game.tables;
using Assets.Lib.observable;

namespace Assets.game.hero;

/// <summary>Doubles a factor, then triples it, and so on.</summary>
public abstract class FactorRelic(int id, Func<HeroSection, ReactValue<BigInt>> target) : RelicSection(id)
{
    /// <summary>In thousandths.</summary>
    public static int bonusOfLevel(int level) => 1000 * level;

    protected override void onBuild()
    {
        base.onBuild();
        target(root.hero).addModifier(whileOwned<BigInt>(value => ModifierOps.addPerMille(value, bonusOfLevel(level))));
    }

    protected override void fillDescription(LevelText text) =>
        text.factor("0", 1000 + bonusOfLevel(level), 1000 + bonusOfLevel(targetLevel));
}

/// <summary>A stronger bow.</summary>
public sealed class AttackFactorRelic(int id) : FactorRelic(id, hero => hero.bow.view.sharedFactor);

/// <summary>More gold from everything.</summary>
public sealed class GoldGainRelic(int id) : FactorRelic(id, hero => hero.statsView.goldGainMultiplier);

/// <summary>More souls from everything.</summary>
public sealed class SoulGainRelic(int id) : FactorRelic(id, hero => hero.statsView.soulGainMultiplier);

/// <summary>More gold from bonus monsters.</summary>
public sealed class MonsterGoldRelic(int id) : FactorRelic(id, hero => hero.statsView.specialRewardMultiplier);

/// <summary>Adds the same to one of the hero's rates with each level.</summary>
public abstract class RateRelic(int id, int perLevel, Func<HeroStats, ReactValue<int>> target) : RelicSection(id)
{
    protected override void onBuild()
    {
        base.onBuild();
        target(root.hero.statsView).addModifier(whileOwned<int>(value => value + perLevel * level));
    }

    protected override void fillDescription(LevelText text) => text.percent("0", perLevel * level, perLevel * targetLevel);
}

/// <summary>Critical hits hit harder.</summary>
public sealed class CritDamageRelic(int id) : RateRelic(id, 150, stats => stats.critDamage);

/// <summary>Hits shake gold loose.</summary>
public sealed class HitGoldRelic(int id) : RateRelic(id, 10, stats => stats.goldOnHitChance);

/// <summary>More stages have a monster that carries souls.</summary>
public sealed class SoulChanceRelic(int id) : RateRelic(id, soulChanceBonusFor(1), stats => stats.stageRollChance)
{
    public static int soulChanceBonusFor(int level) => 50 * level;
}

/// <summary>More people come from a population stage.</summary>
public sealed class MonsterRewardRelic(int id) : RelicSection(id)
{
    protected override void onBuild()
    {
        base.onBuild();
        root.hero.statsView.monsterRewardBonus.addModifier(whileOwned<BigInt>(value => value + level));
    }

    protected override void fillDescription(LevelText text) => text.number("0", level, targetLevel);
}

/// <summary>Improvements of the bow succeed more often.</summary>
public sealed class ImproveChanceRelic(int id) : RelicSection(id)
{
    protected override void onBuild()
    {
        base.onBuild();
        root.hero.bow.view.improveChance.addModifier(whileOwned<long>(value => RateMath.mulCapped(value, level + 1L)));
    }

    protected override void fillDescription(LevelText text) => text.times("0", level + 1, targetLevel + 1);
}

/// <summary>The skill by which an improvement of the bow counts for several gives more of them.</summary>
public sealed class BonusStepsRelic(int id) : RelicSection(id)
{
    protected override void onStart()
    {
        base.onStart();
        if (root.hero.skills.findKind<SkillKind1502>() is not { } skill) return;
        skill.minCount.addModifier(whileOwned<int>(times));
        skill.maxCount.addModifier(whileOwned<int>(times));
    }

    protected override void fillDescription(LevelText text) => text.times("0", level + 1, targetLevel + 1);

    int times(int value) => RateMath.mulCapped(value, level + 1);
}

/// <summary>A new life begins with all archery skills. The rebirth asks for it; it does nothing by itself.</summary>
public sealed class KeepArcheryRelic(int id) : RelicSection(id)
{
    protected override void fillDescription(LevelText text) { }
}
