using Assets.game.local;
using Assets.Lib.observable;
using Assets.Lib.text;

namespace Assets.game.arrow;

public enum EnchantUnit { number, permille, milliseconds }

/// <summary>Which number of an arrow an enchantment raises. The ids are rows of their table and keys of saved files.</summary>
public sealed record EnchantKind(int Id, Func<ArrowStats, ReactValue<int>> Target, EnchantUnit Unit = EnchantUnit.permille, bool Lowers = false)
{
    public static readonly EnchantKind FiringInterval = new(1, s => s.intervalAdjust, EnchantUnit.number, Lowers: true);
    public static readonly EnchantKind ExtraShotChance = new(2, s => s.extraShotChance);
    public static readonly EnchantKind CritChance = new(3, s => s.critChance);
    public static readonly EnchantKind CritDamage = new(4, s => s.critDamage);
    public static readonly EnchantKind BypassChance = new(6, s => s.bypassChance);
    public static readonly EnchantKind PierceChance = new(7, s => s.pierceChance);
    public static readonly EnchantKind ArrowCount = new(8, s => s.arrowCount, EnchantUnit.number);
    public static readonly EnchantKind GoldDropChance = new(9, s => s.goldDropChance);
    public static readonly EnchantKind TripleShotChance = new(10, s => s.tripleShotChance);

    public static readonly EnchantKind BombBurnVulnerability = of<BombArrowStats>(2002, s => s.burnVulnerability);
    public static readonly EnchantKind IceSlow = of<IceArrowStats>(6001, s => s.slowPerMille);
    public static readonly EnchantKind IceFreezeChance = of<IceArrowStats>(6002, s => s.freezeChancePerMille);
    public static readonly EnchantKind PoisonDuration = of<PoisonArrowStats>(8001, s => s.effectDurationMs, EnchantUnit.milliseconds);
    public static readonly EnchantKind PoisonWeaken = of<PoisonArrowStats>(8002, s => s.weakenPerMille);
    public static readonly EnchantKind SharpMaxMarks = of<SharpArrowStats>(9001, s => s.maxMarks, EnchantUnit.number);
    public static readonly EnchantKind SharpMarkDamage = of<SharpArrowStats>(9002, s => s.bonusDamagePerMille);
    public static readonly EnchantKind SeedDelay = of<SeedArrowStats>(10001, s => s.seedDelayMs, EnchantUnit.milliseconds, lowers: true);
    public static readonly EnchantKind SeedRootDuration = of<SeedArrowStats>(10002, s => s.rootDurationMs, EnchantUnit.milliseconds);
    public static readonly EnchantKind LightningChargedDamage = of<LightningArrowStats>(11001, s => s.bonusDamagePerMille);
    public static readonly EnchantKind LavaEruptionChance = of<LavaArrowStats>(12001, s => s.eruptionChancePerMille);
    public static readonly EnchantKind LavaEruptionDamage = of<LavaArrowStats>(12002, s => s.bonusDamagePerMille);

    public string format(int value) => Unit switch
    {
        EnchantUnit.permille => PercentFormat.perMille(value),
        EnchantUnit.milliseconds => LocalDurationFormat.formatSeconds(value),
        _ => value.ToString(),
    };

    static EnchantKind of<TStats>(int id, Func<TStats, ReactValue<int>> target, EnchantUnit unit = EnchantUnit.permille, bool lowers = false)
        where TStats : ArrowStats => new(id, stats => target((TStats)stats), unit, lowers);
}

/// <summary>Raises, or lowers, a number by the same amount with each level.</summary>
public sealed class StatEnchant(EnchantKind kind, int amountPerLevel, int maxLevel, int costTier = 5)
    : ArrowEnchant(kind.Id, amountPerLevel, maxLevel, costTier)
{
    readonly ValueModifier<int> modifier = new();

    ReactValue<int> target => kind.Target(ownerArrow.stats);

    protected override void onBuild()
    {
        base.onBuild();
        modifier.withMain(value => kind.Lowers ? value - totalAmount : value + totalAmount);
        target.addModifier(modifier);
        target.changed += _ => refreshTexts();
    }

    protected override void applyLevel() => modifier.notify();

    protected override string valueText() => kind.format(target.primary);

    protected override string increaseText() => (kind.Lowers ? "-" : "+") + kind.format(amountPerLevel);
}

/// <summary>Multiplies all that the legendary levels give.</summary>
public sealed class LegendaryMultiplierEnchant(int amountPerLevel, int maxLevel, int costTier = 5)
    : ArrowEnchant(Id, amountPerLevel, maxLevel, costTier)
{
    public const int Id = 11;

    readonly ValueModifier<BigInt> modifier = new();

    protected override void onBuild()
    {
        base.onBuild();
        modifier.withMain(value => ModifierOps.addPerMille(value, totalAmount));
        ownerArrow.stats.legendaryMultiplier.addModifier(modifier);
    }

    protected override void applyLevel() => modifier.notify();

    protected override string valueText() => PercentFormat.perMille(totalAmount);

    protected override string increaseText() => "+" + PercentFormat.perMille(amountPerLevel);
}
