using Assets.Lib.observable;

namespace Assets.game.arrow;

/// <summary>Slows monsters, or freezes them.</summary>
public sealed class IceArrowSection(int kindId) : TypedArrowSection<ArrowLevelCurve, IceArrowStats>(kindId)
{
    protected override void registerEnchants()
    {
        base.registerEnchants();
        enchants.add(new StatEnchant(EnchantKind.IceSlow, 50, 5));
        enchants.add(new StatEnchant(EnchantKind.IceFreezeChance, 30, 5));
    }

    protected override void fillDescription()
    {
        setDescriptionValue("0", percent(stats.attackPercent.primary));
        setDescriptionValue("1", seconds(statsObject.effectDurationMs.primary));
        setDescriptionValue("2", percent(statsObject.slowPerMille.primary));
        setDescriptionValue("3", percent(statsObject.freezeChancePerMille.primary));
    }

    protected override void fillNextLevelDescription() => attackWithIncrease();
}

public sealed class IceArrowStats : ArrowStats
{
    public ReactValue<int> effectDurationMs { get; private set; } = null!;
    public ReactValue<int> slowPerMille { get; private set; } = null!;

    /// <summary>Otherwise the monster is slowed.</summary>
    public ReactValue<int> freezeChancePerMille { get; private set; } = null!;

    protected override void bind()
    {
        base.bind();
        effectDurationMs = constant(1500);
        slowPerMille = constant(250);
        freezeChancePerMille = constant(100);
    }

    protected override void observeSources()
    {
        base.observeSources();
        refreshDescriptionOnChange(slowPerMille, freezeChancePerMille, effectDurationMs);
    }
}
