using Assets.game.arrow;
using Assets.game.hero;
using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.archery;

/// <summary>A skill whose main effect is a rate that grows evenly with its level.</summary>
public abstract class RateArcherySkill : ArcherySkill
{
    readonly int atStart, perLevel;

    protected RateArcherySkill(int id, int atStart, int perLevel) : base(id)
    {
        (this.atStart, this.perLevel) = (atStart, perLevel);
        rate = stats.addInt(() => valueAt(level));
    }

    protected ReactValue<int> rate { get; }

    protected HeroStats heroStats => root.hero.statsView;

    protected override void fillDescription(LevelText text) =>
        text.percent("0", rate.primary, rate.applyPrimary(valueAt(prices.targetLevel)));

    int valueAt(long level) => perLevel * (int)level + atStart;
}

/// <summary>More critical hits, and one steel arrow more with each shot.</summary>
public sealed class CritChanceSkill : RateArcherySkill
{
    readonly ReactValue<int> extraArrows;

    public CritChanceSkill(int id) : base(id, 25, 5) => extraArrows = stats.addInt(() => 1);

    ArrowSection? basicArrow => root.hero.arrows.findArrow(ArrowSection.FirstKind);

    protected override void registerBonuses()
    {
        raise(heroStats.critChance, rate, ModifierOps.add);
        if (basicArrow is { } arrow) raise(arrow.stats.arrowCount, extraArrows, ModifierOps.add);
    }

    protected override void fillDescription(LevelText text)
    {
        base.fillDescription(text);
        text.setHighlighted("a", basicArrow?.info.textRow?.name);
        text.number("1", extraArrows.primary);
    }
}

/// <summary>Hits pass a guard more often, and projectiles fly on.</summary>
public sealed class BypassChanceSkill : RateArcherySkill
{
    readonly ReactValue<int> spellPersistBonus;

    public BypassChanceSkill(int id) : base(id, 25, 5) => spellPersistBonus = stats.addInt(() => 100);

    protected override void registerBonuses()
    {
        raise(heroStats.defensePenetrationChance, rate, ModifierOps.add);
        raise(heroStats.projectileContinueChance, spellPersistBonus, ModifierOps.add);
    }

    protected override void fillDescription(LevelText text)
    {
        base.fillDescription(text);
        text.percent("1", spellPersistBonus.primary);
    }
}

/// <summary>Some shots fire every kind of arrow.</summary>
public sealed class IntervalSkipSkill(int id) : RateArcherySkill(id, 25, 5)
{
    protected override void registerBonuses() => raise(heroStats.extraShotChance, rate, ModifierOps.add);
}

/// <summary>Faster shots.</summary>
public sealed class AttackSpeedSkill(int id) : RateArcherySkill(id, 25, 25)
{
    protected override void registerBonuses() => raise(heroStats.attackSpeed, rate, ModifierOps.addPerMille);
}

/// <summary>Fallen monsters drop more gold, and hits shake some loose.</summary>
public sealed class GoldGainSkill : ArcherySkill
{
    const int perLevel = 50;

    readonly ReactValue<BigInt> killGoldBonus;
    readonly ReactValue<int> goldDropBonus;

    public GoldGainSkill(int id) : base(id)
    {
        killGoldBonus = stats.addBig(() => perLevel * (BigInt)level);
        goldDropBonus = stats.addInt(() => 100);
    }

    protected override void registerBonuses()
    {
        raise(root.hero.statsView.killGoldMultiplier, killGoldBonus, ModifierOps.addPerMille);
        raise(root.hero.statsView.goldOnHitChance, goldDropBonus, ModifierOps.add);
    }

    protected override void fillDescription(LevelText text)
    {
        text.percent("0", killGoldBonus.primary, killGoldBonus.applyPrimary(perLevel * (BigInt)prices.targetLevel));
        text.percent("1", goldDropBonus.primary);
    }
}
