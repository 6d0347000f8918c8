using Assets.Lib.observable;

namespace Assets.game.arrow;

/// <summary>Explodes and sets the monsters around on fire.</summary>
public sealed class BombArrowSection(int kindId) : TypedArrowSection<BombArrowLevelCurve, BombArrowStats>(kindId)
{
    protected override void registerEnchants()
    {
        base.registerEnchants();
        enchants.add(new StatEnchant(EnchantKind.BombBurnVulnerability, 30, 5));
    }

    protected override void fillDescription()
    {
        setDescriptionValue("0", percent(stats.attackPercent.primary));
        setDescriptionValue("3", percent(statsObject.burnPercent.primary));
        setDescriptionValue("1", percent(statsObject.burnVulnerability.primary));
        setDescriptionValue("2", seconds(statsObject.effectDurationMs.primary));
    }

    protected override void fillNextLevelDescription()
    {
        attackWithIncrease();
        percentWithIncrease("3", statsObject.burnPercent, curve.burnPercentAt(levelUpPlan.targetLevelValue));
    }
}

public sealed class BombArrowLevelCurve : ArrowLevelCurve
{
    public BigInt currentBurnPercent => burnPercentAt(currentLevelValue);

    public BigInt burnPercentAt(BigInt levelValue) => levelValue * ((BombArrowStats)liveOwner.stats).burnCoefficient;
}

public sealed class BombArrowStats : ArrowStats
{
    public override int attackFactor => 800;

    public BigInt burnCoefficient { get; private set; }

    /// <summary>Whole width of the explosion in stage units.</summary>
    public ReactValue<int> explosionRange { get; private set; } = null!;

    /// <summary>More damage to burning monsters.</summary>
    public ReactValue<int> burnVulnerability { get; private set; } = null!;

    public ReactValue<int> effectDurationMs { get; private set; } = null!;
    public ReactValue<BigInt> burnPercent { get; private set; } = null!;
    public ReactValue<BigInt> burnDamagePerSecond { get; private set; } = null!;

    public override BigInt shotDamage(bool flag) => base.shotDamage(flag) +
        withCriticalHits(burnDamagePerSecond.get(flag) * effectDurationMs.get(flag) / 1000, flag);

    protected override void bind()
    {
        base.bind();
        burnCoefficient = growthCoefficient(250);
        explosionRange = constant(250);
        burnVulnerability = constant(100);
        effectDurationMs = constant(1500);
        burnPercent = levelRate(() => ((BombArrowLevelCurve)arrow.levelCurve).currentBurnPercent);
        burnDamagePerSecond = shareOfBow(burnPercent);
        recomputeOnChange(burnDamagePerSecond, effectDurationMs);
    }

    protected override void observeSources()
    {
        base.observeSources();
        refreshDescriptionOnChange(burnVulnerability, burnDamagePerSecond, effectDurationMs);
    }
}
