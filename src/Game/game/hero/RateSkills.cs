using Assets.game.tables;
using Assets.Lib.observable;

namespace Assets.game.hero;

/// <summary>Adds the same to one of the hero's rates with each level.</summary>
public abstract class RateSkill(int id, int perLevel, Func<HeroStats, ReactValue<int>> rate, Action<LevelUpPlan> price) : Skill(id, price)
{
    protected ReactValue<int> target => rate(root.hero.statsView);

    protected override void onBuild()
    {
        base.onBuild();
        modify(target, value => value + perLevel * (int)level);
    }

    protected override void fillText(LevelText text) => text.percent("0", perLevel * level, perLevel * targetLevel);
}

/// <summary>Tells also what the rate is now, with everything that raises it.</summary>
public abstract class TotalRateSkill(int id, int perLevel, Func<HeroStats, ReactValue<int>> rate, Action<LevelUpPlan> price)
    : RateSkill(id, perLevel, rate, price)
{
    protected override void onStart()
    {
        base.onStart();
        target.changed += _ => refreshTexts();
    }

    protected override void fillText(LevelText text)
    {
        base.fillText(text);
        text.percent("1", target.secondary);
    }
}

/// <summary>Hits pass the guard of monsters more often.</summary>
public sealed class PenetrationSkill(int id)
    : RateSkill(id, 10, stats => stats.defensePenetrationChance, SkillPrice.series(10));

/// <summary>More critical hits.</summary>
public sealed class SkillKind601(int id) : RateSkill(id, 10, stats => stats.critChance, SkillPrice.series(15));

/// <summary>Weaker monsters.</summary>
public sealed class MonsterHealthSkill(int id) : RateSkill(id, 10, stats => stats.monsterHpCut, SkillPrice.byStage(110, 5));

/// <summary>Monsters heal less.</summary>
public sealed class MonsterAttackSkill(int id) : RateSkill(id, 10, stats => stats.monsterDamageCut, SkillPrice.series(10));

/// <summary>Monsters need longer for their spells.</summary>
public sealed class StatusEffectTimeSkill(int id)
    : RateSkill(id, 10, stats => stats.statusEffectTimeBonus, SkillPrice.byStage(105, 3));

/// <summary>Monsters are dazed more often instead of casting.</summary>
public sealed class SkillKind911(int id) : RateSkill(id, 1, stats => stats.monsterCastChance, SkillPrice.byStage(205, 3));

/// <summary>Monsters stay dazed longer.</summary>
public sealed class MonsterCastTimeSkill(int id)
    : RateSkill(id, 10, stats => stats.monsterCastTimeBonus, SkillPrice.byStage(220, 3));

/// <summary>Dazed monsters take more damage.</summary>
public sealed class SkillKind913(int id) : RateSkill(id, 30, stats => stats.castingDamageBonus, SkillPrice.byStage(210, 3));

/// <summary>Dazed monsters give more gold.</summary>
public sealed class CastInterruptGoldSkill(int id)
    : RateSkill(id, 50, stats => stats.castInterruptGoldBonus, SkillPrice.byStage(215, 3));

/// <summary>More bonus monsters.</summary>
public sealed class SpecialMonsterSkill(int id)
    : TotalRateSkill(id, 3, stats => stats.specialMonsterChance, SkillPrice.byStage(115, 3));

/// <summary>More stages have a monster that carries souls.</summary>
public sealed class SkillKind1301(int id)
    : TotalRateSkill(id, statPerLevel(1), stats => stats.stageRollChance, SkillPrice.byStage(200, 5, scale: 1000))
{
    public static int statPerLevel(long level) => 10 * (int)level;
}

/// <summary>Kills drop several times as much more often.</summary>
public sealed class RewardMultiplySkill(int id) : RateSkill(id, 2, stats => stats.rewardMultiplyChance, SkillPrice.byStage(120, 5))
{
    protected override void fillText(LevelText text)
    {
        base.fillText(text);
        text.times("1", root.hero.statsView.rewardMultiplier.secondary);
    }
}

/// <summary>Taxes come sooner.</summary>
public sealed class TaxIntervalSkill(int id) : RateSkill(id, 10, stats => stats.taxIntervalCut, SkillPrice.byStage(130, 5));

/// <summary>Higher taxes.</summary>
public sealed class SkillKind1602(int id) : RateSkill(id, 100, stats => stats.taxGoldMultiplier, SkillPrice.byStage(125, 3));
