using Assets.Lib.observable;

namespace Assets.game.arrow;

/// <summary>Leaves marks that make its next hits stronger.</summary>
public sealed class SharpArrowSection(int kindId) : TypedArrowSection<ArrowLevelCurve, SharpArrowStats>(kindId)
{
    protected override void registerEnchants()
    {
        base.registerEnchants();
        enchants.add(new StatEnchant(EnchantKind.SharpMarkDamage, 50, 5));
        enchants.add(new StatEnchant(EnchantKind.SharpMaxMarks, 1, 5));
    }

    protected override void fillDescription()
    {
        setDescriptionValue("0", percent(stats.attackPercent.primary));
        setDescriptionValue("1", percent(statsObject.bonusDamagePerMille.primary));
        setDescriptionValue("2", statsObject.maxMarks.primary.ToString());
    }

    protected override void fillNextLevelDescription() => attackWithIncrease();
}

public sealed class SharpArrowStats : ArrowStats
{
    /// <summary>A monster carries three quarters of the marks on average.</summary>
    const int averageMarks = 750;

    /// <summary>For each mark.</summary>
    public ReactValue<int> bonusDamagePerMille { get; private set; } = null!;

    public ReactValue<int> maxMarks { get; private set; } = null!;

    public override BigInt shotDamage(bool flag)
    {
        var damage = base.shotDamage(flag);
        return damage + damage * (maxMarks.get(flag) * averageMarks * bonusDamagePerMille.get(flag) / 1000) / 1000;
    }

    protected override void bind()
    {
        base.bind();
        bonusDamagePerMille = constant(50);
        maxMarks = constant(5);
        recomputeOnChange(bonusDamagePerMille, maxMarks);
    }

    protected override void observeSources()
    {
        base.observeSources();
        refreshDescriptionOnChange(bonusDamagePerMille, maxMarks);
    }
}
