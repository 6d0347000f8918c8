namespace Assets.game.arrow;

// Arrows that only hit.

public abstract class PlainArrowSection<TStats>(int kindId) : TypedArrowSection<ArrowLevelCurve, TStats>(kindId)
    where TStats : ArrowStats, new()
{
    protected sealed override void fillDescription() => setDescriptionValue("0", percent(stats.attackPercent.primary));

    protected sealed override void fillNextLevelDescription() => attackWithIncrease();
}

/// <summary>The arrow that every hero begins with.</summary>
public sealed class BasicArrowSection(int kindId) : PlainArrowSection<ArrowStats>(kindId);

/// <summary>Slow and heavy.</summary>
public sealed class BigArrowSection(int kindId) : PlainArrowSection<BigArrowStats>(kindId);

public sealed class BigArrowStats : ArrowStats
{
    public override int attackFactor => 1500;
}

/// <summary>Flies in small swarms.</summary>
public sealed class EnergyArrowSection(int kindId) : PlainArrowSection<ArrowStats>(kindId)
{
    protected override void registerEnchants()
    {
        base.registerEnchants();
        enchants.add(new StatEnchant(EnchantKind.ArrowCount, 1, 1));
    }
}
