namespace Assets.game.arrow;

// Arrows that only hit.

public abstract class PlainArrowSection<TCurve, TStats>(int kindId) : TypedArrowSection<TCurve, TStats>(kindId)
    where TCurve : ArrowLevelCurve, new() where TStats : ArrowStats, new()
{
    protected sealed override void fillDescription() => setDescriptionValue("0", percent(stats.attackPercent.primary));

    protected sealed override void fillNextLevelDescription() => attackWithIncrease();
}

/// <summary>The arrow that every hero begins with.</summary>
public sealed class BasicArrowSection(int kindId) : PlainArrowSection<BasicArrowLevelCurve, BasicArrowStats>(kindId);

public sealed class BasicArrowLevelCurve : ArrowLevelCurve;

public sealed class BasicArrowStats : ArrowStats;

/// <summary>Slow and heavy.</summary>
public sealed class BigArrowSection(int kindId) : PlainArrowSection<BigArrowLevelCurve, BigArrowStats>(kindId);

public sealed class BigArrowLevelCurve : ArrowLevelCurve;

public sealed class BigArrowStats : ArrowStats
{
    public override int attackFactor => 1500;
}

/// <summary>Flies in small swarms.</summary>
public sealed class EnergyArrowSection(int kindId) : PlainArrowSection<EnergyArrowLevelCurve, EnergyArrowStats>(kindId)
{
    protected override void registerEnchants()
    {
        base.registerEnchants();
        enchants.add(new StatEnchant(EnchantKind.ArrowCount, 1, 1));
    }
}

public sealed class EnergyArrowLevelCurve : ArrowLevelCurve;

public sealed class EnergyArrowStats : ArrowStats;
