using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.hero;

/// <summary>Each grade of the bow counts for more.</summary>
public sealed class BowEvolutionSkill(int id) : Skill(id, SkillPrice.byStage(500, 100, scale: 1000, extraMultiplier: 100))
{
    BowSection bow => root.hero.bow;

    /// <summary>What each grade adds. It triples with each level.</summary>
    public BigInt levelBonus(long level)
    {
        BigInt bonus = 0;
        for (var i = Math.Min(level, maxLevel); i > 0; i--) bonus = bonus.isZero ? 100 : bonus * 3;
        return bonus;
    }

    protected override void onBuild()
    {
        base.onBuild();
        modify(bow.view.evolutionFactor, value => ModifierOps.addPerMille(value, levelBonus(level) * bow.getEvolveLevel()));
        modify(bow.view.nextEvolutionFactor, value => ModifierOps.addPerMille(value, levelBonus(level) * (bow.getEvolveLevel() + 1)));
    }

    protected override void onStart()
    {
        base.onStart();
        bow.evolved += (_, _) =>
        {
            refreshTexts();
            refresh();
        };
    }

    protected override void fillText(LevelText text)
    {
        text.shortPercent("0", levelBonus(level), levelBonus(targetLevel));
        text.shortPercent("t", levelBonus(level) * bow.getEvolveLevel());
    }
}

/// <summary>A successful improvement of the bow counts for several.</summary>
public sealed class SkillKind1502 : Skill
{
    public SkillKind1502(int id) : base(id, SkillPrice.byStage(100, 1))
    {
        minCount = observers.addInt(() => 1);
        maxCount = observers.addInt(() => maxCountAt(level));
    }

    public ReactValue<int> minCount { get; }

    public ReactValue<int> maxCount { get; }

    public int rollExtraLevels() => level == 0 ? 0 : (int)Rand.rangeLong(minCount.secondary, maxCount.secondary + 1L);

    protected override void onStart()
    {
        base.onStart();
        minCount.changed += _ => refreshTexts();
        maxCount.changed += _ => refreshTexts();
    }

    protected override void fillText(LevelText text)
    {
        text.number("0", minCount.primary, minCount.primary);
        text.number("1", maxCount.primary, maxCount.applyPrimary(maxCountAt(targetLevel)));
    }

    static int maxCountAt(long level) => 2 * (int)level + 1;
}
