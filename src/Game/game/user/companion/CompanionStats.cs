using Assets.data.user;
using Assets.game.hero;
using Assets.Lib.observable;

namespace Assets.game.user.companion;

/// <summary>What a companion is by nature. Kinds may let it grow with the level. In thousandths.</summary>
public class CompanionStatCalculator(int hp, int dp, int weight, int moveSpeed)
{
    public virtual int hpAt(long level) => hp;

    public virtual int dpAt(long level) => dp;

    public virtual int weightAt(long level) => weight;

    public virtual int moveSpeedAt(long level) => moveSpeed;

    public virtual int criticalChanceAt(long level) => 0;

    public virtual int criticalDamageAt(long level) => 1000;
}

/// <summary>
/// A companion's numbers in battle, raised by traits and equipment. Health, defence, weight and speed are in
/// thousandths, like chances and rates.
/// </summary>
public sealed class CompanionStatSheet(Companion owner) : StatCtrl<Companion>(owner)
{
    public ReactValue<int> hp { get; private set; } = null!;
    public ReactValue<int> dp { get; private set; } = null!;
    public ReactValue<int> weight { get; private set; } = null!;
    public ReactValue<int> moveSpeed { get; private set; } = null!;

    /// <summary>Share of the usual experience that a level takes.</summary>
    public ReactValue<long> expMultiplier { get; private set; } = null!;

    public ReactValue<long> requiredExp { get; private set; } = null!;
    public ReactValue<int> critChance { get; private set; } = null!;
    public ReactValue<int> critDamage { get; private set; } = null!;

    /// <summary>Share of all arrows' damage that the companion's touch deals.</summary>
    public ReactValue<BigInt> damageRatio { get; private set; } = null!;

    public ReactValue<BigInt> damage { get; private set; } = null!;

    /// <summary>A hit passes the target's guard.</summary>
    public ReactValue<int> pierceChance { get; private set; } = null!;

    /// <summary>A hit breaks the target's guard.</summary>
    public ReactValue<int> breakChance { get; private set; } = null!;

    public ReactValue<int> goldDropChance { get; private set; } = null!;

    // Modifiers by which the companion's skills take over his chances.

    public ValueCombiner<int> critChanceLink { get; private set; } = null!;
    public ValueCombiner<int> critDamageLink { get; private set; } = null!;
    public ValueCombiner<int> pierceChanceLink { get; private set; } = null!;
    public ValueCombiner<int> breakChanceLink { get; private set; } = null!;
    public ValueCombiner<int> goldDropChanceLink { get; private set; } = null!;

    Companion companion => liveOwner;

    HeroStats heroStats => companion.root.hero.statsView;

    protected override void onOwnerBuilt()
    {
        var nature = companion.getCalculator();
        hp = byLevel(nature.hpAt);
        dp = byLevel(nature.dpAt);
        weight = byLevel(nature.weightAt);
        moveSpeed = byLevel(nature.moveSpeedAt);
        expMultiplier = this.addLong(() => 1000);
        requiredExp = this.addLong(() => companion.getRequiredExpOfLevel(companion.getLevel()));
        requiredExp.addModifier(expMultiplier.combiner(ModifierOps.scalePerMille));
        critChance = byLevel(nature.criticalChanceAt);
        critDamage = byLevel(nature.criticalDamageAt);
        damageRatio = this.addBig(() => 0);
        damage = this.addBig(() => heroStats.totalArrowDamage);
        damage.addModifier(damageRatio.combiner(ModifierOps.scalePerMille));
        pierceChance = this.addInt(() => 0);
        breakChance = this.addInt(() => 0);
        goldDropChance = this.addInt(() => 0);

        critChanceLink = critChance.combiner(ModifierOps.add);
        critDamageLink = critDamage.combiner(ModifierOps.add);
        pierceChanceLink = pierceChance.combiner(ModifierOps.add);
        breakChanceLink = breakChance.combiner(ModifierOps.add);
        goldDropChanceLink = goldDropChance.combiner(ModifierOps.add);

        requiredExp.changed += _ => companion.spendExp();
        foreach (var shown in new[] { hp, dp, weight, moveSpeed }) shown.changed += _ => companion.refreshStatTexts();
    }

    protected override void onOwnerStarted() => heroStats.eventTotalArrowDamageChanged += (_, _) => damage.recompute();

    ReactValue<int> byLevel(Func<long, int> valueAt) => this.addInt(() => valueAt(companion.getLevel()));
}
