using Assets.Lib.observable;

namespace Assets.game.arrow;

/// <summary>Plants a seed that bursts after a while, or holds the monster by its roots.</summary>
public sealed class SeedArrowSection(int kindId) : TypedArrowSection<SeedArrowLevelCurve, SeedArrowStats>(kindId)
{
    protected override void registerEnchants()
    {
        base.registerEnchants();
        enchants.add(new StatEnchant(EnchantKind.SeedDelay, 100, 5));
        enchants.add(new StatEnchant(EnchantKind.SeedRootDuration, 200, 5));
    }

    protected override void fillDescription()
    {
        setDescriptionValue("0", percent(stats.attackPercent.primary));
        setDescriptionValue("1", seconds(statsObject.seedDelayMs.primary));
        setDescriptionValue("2", percent(statsObject.burstPercent.primary));
        setDescriptionValue("3", percent(statsObject.rootChancePerMille.primary));
        setDescriptionValue("4", seconds(statsObject.rootDurationMs.primary));
        setDescriptionValue("5", percent(statsObject.rootPercent.primary));
    }

    protected override void fillNextLevelDescription()
    {
        attackWithIncrease();
        percentWithIncrease("2", statsObject.burstPercent, curve.burstPercentAt(levelUpPlan.targetLevelValue));
        percentWithIncrease("5", statsObject.rootPercent, curve.rootPercentAt(levelUpPlan.targetLevelValue));
    }
}

public sealed class SeedArrowLevelCurve : ArrowLevelCurve
{
    public BigInt currentBurstPercent => burstPercentAt(currentLevelValue);

    public BigInt currentRootPercent => rootPercentAt(currentLevelValue);

    SeedArrowStats stats => (SeedArrowStats)liveOwner.stats;

    public BigInt burstPercentAt(BigInt levelValue) => levelValue * stats.burstCoefficient;

    public BigInt rootPercentAt(BigInt levelValue) => levelValue * stats.rootCoefficient;
}

public sealed class SeedArrowStats : ArrowStats
{
    public override int attackFactor => 500;

    public BigInt burstCoefficient { get; private set; }
    public BigInt rootCoefficient { get; private set; }

    /// <summary>From the hit until the seed opens.</summary>
    public ReactValue<int> seedDelayMs { get; private set; } = null!;

    public ReactValue<BigInt> burstPercent { get; private set; } = null!;
    public ReactValue<BigInt> burstDamage { get; private set; } = null!;

    /// <summary>Otherwise the seed bursts.</summary>
    public ReactValue<int> rootChancePerMille { get; private set; } = null!;

    public ReactValue<int> rootDurationMs { get; private set; } = null!;
    public ReactValue<BigInt> rootPercent { get; private set; } = null!;
    public ReactValue<BigInt> rootDamagePerSecond { get; private set; } = null!;

    /// <summary>Burst and roots count by their chances.</summary>
    public override BigInt shotDamage(bool flag)
    {
        var chance = rootChancePerMille.get(flag);
        var burst = burstDamage.get(flag) * RateMath.PerMille.complement(chance) / 1000;
        var roots = rootDamagePerSecond.get(flag) * rootDurationMs.get(flag) / 1000 * chance / 1000;
        return base.shotDamage(flag) + withCriticalHits(burst, flag) + withCriticalHits(roots, flag);
    }

    protected override void bind()
    {
        base.bind();
        burstCoefficient = growthCoefficient(750);
        rootCoefficient = growthCoefficient(350);
        burstPercent = levelRate(() => ((SeedArrowLevelCurve)arrow.levelCurve).currentBurstPercent);
        burstDamage = shareOfBow(burstPercent);
        seedDelayMs = constant(1000);
        rootChancePerMille = constant(100);
        rootDurationMs = constant(1500);
        rootPercent = levelRate(() => ((SeedArrowLevelCurve)arrow.levelCurve).currentRootPercent);
        rootDamagePerSecond = shareOfBow(rootPercent);
        recomputeOnChange(burstDamage, rootChancePerMille, rootDamagePerSecond, rootDurationMs);
    }

    protected override void observeSources()
    {
        base.observeSources();
        refreshDescriptionOnChange(seedDelayMs, burstDamage, rootChancePerMille, rootDurationMs, rootDamagePerSecond);
    }
}
