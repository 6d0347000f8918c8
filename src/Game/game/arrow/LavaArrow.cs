using Assets.Lib.observable;

namespace Assets.game.arrow;

/// <summary>Erupts now and then.</summary>
public sealed class LavaArrowSection(int kindId) : TypedArrowSection<ArrowLevelCurve, LavaArrowStats>(kindId)
{
    protected override void registerEnchants()
    {
        base.registerEnchants();
        enchants.add(new StatEnchant(EnchantKind.LavaEruptionChance, 30, 5));
        enchants.add(new StatEnchant(EnchantKind.LavaEruptionDamage, 500, 5));
    }

    protected override void fillDescription()
    {
        setDescriptionValue("0", percent(stats.attackPercent.primary));
        setDescriptionValue("1", percent(statsObject.eruptionChancePerMille.primary));
        setDescriptionValue("2", percent(statsObject.bonusDamagePerMille.primary));
    }

    protected override void fillNextLevelDescription() => attackWithIncrease();
}

public sealed class LavaArrowStats : ArrowStats
{
    public ReactValue<int> eruptionChancePerMille { get; private set; } = null!;

    /// <summary>Of a hit that erupts.</summary>
    public ReactValue<int> bonusDamagePerMille { get; private set; } = null!;

    public override BigInt shotDamage(bool flag)
    {
        var damage = hitDamage.get(flag);
        var (chance, bonus) = (eruptionChancePerMille.get(flag), bonusDamagePerMille.get(flag));
        if (chance > 0 && bonus > 0) damage += damage * bonus / 1000 * chance / 1000;
        return withCriticalHits(damage, flag);
    }

    protected override void bind()
    {
        base.bind();
        eruptionChancePerMille = constant(50);
        bonusDamagePerMille = constant(1000);
        recomputeOnChange(eruptionChancePerMille, bonusDamagePerMille);
    }

    protected override void observeSources()
    {
        base.observeSources();
        refreshDescriptionOnChange(eruptionChancePerMille, bonusDamagePerMille);
    }
}
