using Assets.Lib.observable;

namespace Assets.game.arrow;

/// <summary>Its hits do any damage between two bounds.</summary>
public abstract class RandomDamageArrowSection<TStats>(int kindId) : TypedArrowSection<RandomDamageLevelCurve, TStats>(kindId)
    where TStats : RandomDamageArrowStats, new()
{
    protected override void fillDescription()
    {
        setDescriptionValue("0", percent(stats.attackPercent.primary));
        setDescriptionValue("1", percent(statsObject.maxAttackPercent.primary));
    }

    protected sealed override void fillNextLevelDescription()
    {
        attackWithIncrease();
        percentWithIncrease("1", statsObject.maxAttackPercent, curve.maxAttackPercentAt(levelUpPlan.targetLevelValue));
    }
}

public sealed class RandomDamageLevelCurve : ArrowLevelCurve
{
    public BigInt currentMaxAttackPercent => maxAttackPercentAt(currentLevelValue);

    public BigInt maxAttackPercentAt(BigInt levelValue) => levelValue * ((RandomDamageArrowStats)liveOwner.stats).maxAttackCoefficient;
}

public abstract class RandomDamageArrowStats : ArrowStats
{
    public override int attackFactor => 500;

    public BigInt maxAttackCoefficient { get; private set; }
    public ReactValue<BigInt> maxAttackPercent { get; private set; } = null!;

    /// <summary>The upper bound; <c>hitDamage</c> is the lower one.</summary>
    public ReactValue<BigInt> maxHitDamage { get; private set; } = null!;

    protected BigInt middleDamage(bool flag) => (hitDamage.get(flag) + maxHitDamage.get(flag)) / 2;

    protected override void bind()
    {
        base.bind();
        maxAttackCoefficient = growthCoefficient(1500);
        maxAttackPercent = levelRate(() => ((RandomDamageLevelCurve)arrow.levelCurve).currentMaxAttackPercent);
        maxHitDamage = shareOfBow(maxAttackPercent);
        recomputeOnChange(maxHitDamage);
    }
}

/// <summary>Breaks shields.</summary>
public sealed class LightArrowSection(int kindId) : RandomDamageArrowSection<LightArrowStats>(kindId)
{
    protected override void registerEnchants()
    {
        base.registerEnchants();
        enchants.add(new StatEnchant(EnchantKind.PierceChance, 30, 5));
    }

    protected override void fillDescription()
    {
        base.fillDescription();
        setDescriptionValue("2", percent(stats.pierceChance.secondary));
    }
}

public sealed class LightArrowStats : RandomDamageArrowStats
{
    public override BigInt shotDamage(bool flag) => withCriticalHits(middleDamage(flag), flag);

    protected override void bind()
    {
        base.bind();
        pierceChance.setGetter(static () => 100);
    }

    protected override void observeSources()
    {
        base.observeSources();
        refreshDescriptionOnChange(maxAttackPercent, maxHitDamage);
    }
}

/// <summary>Charges a monster with each hit; the third one strikes.</summary>
public sealed class LightningArrowSection(int kindId) : RandomDamageArrowSection<LightningArrowStats>(kindId)
{
    protected override void registerEnchants()
    {
        base.registerEnchants();
        enchants.add(new StatEnchant(EnchantKind.LightningChargedDamage, 300, 5));
    }

    protected override void fillDescription()
    {
        base.fillDescription();
        setDescriptionValue("2", percent(statsObject.bonusDamagePerMille.primary));
    }
}

public sealed class LightningArrowStats : RandomDamageArrowStats
{
    /// <summary>Of a hit that uses up the charges.</summary>
    public ReactValue<int> bonusDamagePerMille { get; private set; } = null!;

    /// <summary>One hit in three is charged.</summary>
    public override BigInt shotDamage(bool flag)
    {
        var damage = middleDamage(flag);
        return withCriticalHits(damage + damage * bonusDamagePerMille.get(flag) / 1000 / 3, flag);
    }

    protected override void bind()
    {
        base.bind();
        bonusDamagePerMille = constant(1000);
        recomputeOnChange(bonusDamagePerMille);
    }

    protected override void observeSources()
    {
        base.observeSources();
        refreshDescriptionOnChange(maxHitDamage, bonusDamagePerMille);
    }
}
