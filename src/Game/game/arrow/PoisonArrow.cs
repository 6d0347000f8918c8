using Assets.Lib.observable;

namespace Assets.game.arrow;

/// <summary>Poisons, again and again, and weakens.</summary>
public sealed class PoisonArrowSection(int kindId) : TypedArrowSection<PoisonArrowLevelCurve, PoisonArrowStats>(kindId)
{
    protected override void registerEnchants()
    {
        base.registerEnchants();
        enchants.add(new StatEnchant(EnchantKind.PoisonDuration, 200, 5));
        enchants.add(new StatEnchant(EnchantKind.PoisonWeaken, 30, 5));
    }

    protected override void fillDescription()
    {
        setDescriptionValue("0", percent(stats.attackPercent.primary));
        setDescriptionValue("1", seconds(statsObject.effectDurationMs.primary));
        setDescriptionValue("2", percent(statsObject.poisonPercent.primary));
        setDescriptionValue("3", percent(statsObject.weakenPerMille.primary));
        setDescriptionValue("mps", statsObject.maxPoisonStacks.primary.ToString());
    }

    protected override void fillNextLevelDescription()
    {
        attackWithIncrease();
        percentWithIncrease("2", statsObject.poisonPercent, curve.poisonPercentAt(levelUpPlan.targetLevelValue));
    }
}

public sealed class PoisonArrowLevelCurve : ArrowLevelCurve
{
    public BigInt currentPoisonPercent => poisonPercentAt(currentLevelValue);

    public BigInt poisonPercentAt(BigInt levelValue) => levelValue * ((PoisonArrowStats)liveOwner.stats).poisonCoefficient;
}

public sealed class PoisonArrowStats : ArrowStats
{
    public override int attackFactor => 150;

    public BigInt poisonCoefficient { get; private set; }
    public ReactValue<BigInt> poisonPercent { get; private set; } = null!;

    /// <summary>Of each stack.</summary>
    public ReactValue<BigInt> poisonDamagePerSecond { get; private set; } = null!;

    public ReactValue<int> effectDurationMs { get; private set; } = null!;

    /// <summary>Cuts what the monster heals; the strongest one counts.</summary>
    public ReactValue<int> weakenPerMille { get; private set; } = null!;

    public ReactValue<int> maxPoisonStacks { get; private set; } = null!;

    public override BigInt shotDamage(bool flag) => base.shotDamage(flag) +
        withCriticalHits(poisonDamagePerSecond.get(flag) * effectDurationMs.get(flag) / 1000, flag);

    protected override void bind()
    {
        base.bind();
        poisonCoefficient = growthCoefficient(900);
        poisonPercent = levelRate(() => ((PoisonArrowLevelCurve)arrow.levelCurve).currentPoisonPercent);
        poisonDamagePerSecond = shareOfBow(poisonPercent);
        effectDurationMs = constant(1000);
        weakenPerMille = constant(100);
        maxPoisonStacks = constant(99);
        recomputeOnChange(poisonDamagePerSecond, effectDurationMs);
    }

    protected override void observeSources()
    {
        base.observeSources();
        refreshDescriptionOnChange(poisonDamagePerSecond, effectDurationMs, weakenPerMille);
    }
}
