using Assets.data.user;
using Assets.game.hero;
using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.arrow;

/// <summary>
/// The numbers of an arrow in battle: damage of a hit, how often it flies, chances, and the damage per second that
/// follows. Enchantments and the hero's stats raise them. Damage, rates and chances are in thousandths; where a flag
/// is passed, true asks for the primary readings.
/// </summary>
public partial class ArrowStats : StatCtrl<ArrowSection>
{
    readonly MaskedBigInt coefficient = new(0);

    public long baseAttack { get; private set; } = 1;
    public int rowMinInterval { get; private set; } = 1;

    /// <summary>Counts only above <see cref="rowMinInterval"/>.</summary>
    public int rowMaxInterval { get; private set; }

    public int rowArrowCount { get; private set; } = 1;

    /// <summary>What each level adds to <see cref="attackPercent"/>.</summary>
    public BigInt attackCoefficient => coefficient.get() ?? 0;

    public ReactValue<BigInt> legendaryRatePerLevel { get; private set; } = null!;
    public ReactValue<BigInt> legendaryBonus { get; private set; } = null!;
    public ReactValue<BigInt> legendaryMultiplier { get; private set; } = null!;

    /// <summary>Multiplies a rate by what the legendary levels give.</summary>
    public ValueModifier<BigInt> legendaryModifier { get; private set; } = null!;

    /// <summary>Share of the bow's attack power.</summary>
    public ReactValue<BigInt> attackPercent { get; private set; } = null!;

    public ReactValue<BigInt> hitDamage { get; private set; } = null!;
    public ReactValue<int> intervalAdjust { get; private set; } = null!;

    /// <summary>Shots of the hero from one flight to the next.</summary>
    public ReactValue<int> minInterval { get; private set; } = null!;

    /// <summary>Counts only above <see cref="minInterval"/>.</summary>
    public ReactValue<int> maxInterval { get; private set; } = null!;

    /// <summary>Strength against shields and other projectiles.</summary>
    public ReactValue<int> clashStrength { get; private set; } = null!;

    /// <summary>Arrows of one shot.</summary>
    public ReactValue<int> arrowCount { get; private set; } = null!;

    public ReactValue<int> critChance { get; private set; } = null!;
    public ReactValue<int> critDamage { get; private set; } = null!;

    /// <summary>The hit passes a guard.</summary>
    public ReactValue<int> bypassChance { get; private set; } = null!;

    /// <summary>The hit breaks a shield.</summary>
    public ReactValue<int> pierceChance { get; private set; } = null!;

    /// <summary>One arrow more.</summary>
    public ReactValue<int> extraShotChance { get; private set; } = null!;

    /// <summary>Two arrows more.</summary>
    public ReactValue<int> tripleShotChance { get; private set; } = null!;

    public ReactValue<int> goldDropChance { get; private set; } = null!;

    /// <summary>The arrow flies on after a hit, where the stage allows it.</summary>
    public ReactValue<int> stageRuleChance { get; private set; } = null!;

    public virtual int attackFactor => 1000;

    protected ArrowSection arrow => liveOwner;

    protected HeroStats heroStats => arrow.collection.heroSection.statsView;

    protected BowView bowView => arrow.collection.heroSection.bow.view;

    /// <summary>Makes the numbers; kinds add theirs.</summary>
    protected virtual void bind()
    {
        var row = arrow.info.boundRow;
        baseAttack = row.baseDamage;
        rowMinInterval = row.firingCycleMin;
        rowMaxInterval = row.firingCycleMax;
        rowArrowCount = row.stack;
        coefficient.set(growthCoefficient(attackFactor));

        legendaryRatePerLevel = this.addBig(() => 200);
        legendaryBonus = follow(legendaryRatePerLevel);
        legendaryBonus.addModifier(rate => rate * arrow.legendaryPlan.currentFactor);
        legendaryMultiplier = this.addBig(() => 1000);
        legendaryMultiplier.addModifier(legendaryBonus.combiner(ModifierOps.addPerMille));
        legendaryModifier = legendaryMultiplier.combiner(ModifierOps.scalePerMille);
        attackPercent = levelRate(() => arrow.levelCurve.currentAttackPercent);
        hitDamage = shareOfBow(attackPercent);

        intervalAdjust = constant(0);
        minInterval = interval(rowMinInterval);
        maxInterval = interval(rowMaxInterval);
        clashStrength = addNode<MaskedObservableInt>().setSource(heroStats.shieldBreak);
        arrowCount = constant(rowArrowCount);
        critChance = constant(0);
        critDamage = constant(0);
        bypassChance = constant(0);
        pierceChance = constant(0);
        extraShotChance = constant(0);
        tripleShotChance = constant(0);
        goldDropChance = constant(0);
        stageRuleChance = constant(0);
        recomputeOnChange(hitDamage, minInterval, maxInterval, arrowCount, critChance, critDamage, extraShotChance, tripleShotChance);
    }

    /// <summary>Takes over the hero's numbers.</summary>
    protected virtual void observeSources()
    {
        bypassChance.addModifier(heroStats.penetrationLink);
        critChance.addModifier(heroStats.critChanceLink);
        critDamage.addModifier(heroStats.critDamageLink);
        goldDropChance.addModifier(heroStats.goldOnHitLink);
        stageRuleChance.addModifier(heroStats.continueLink);
        recomputeOnChange(heroStats.attackSpeed, heroStats.extraShotChance);
        refreshDescriptionOnChange(attackPercent, pierceChance);
    }

    protected sealed override void onOwnerBuilt() => bind();

    protected sealed override void onOwnerStarted() => observeSources();

    protected sealed override void onRefreshed() => recomputeDps();

    protected ReactValue<int> constant(int value) => this.addInt(() => value);

    /// <summary>A rate that grows with the level and by the legendary levels.</summary>
    protected ReactValue<BigInt> levelRate(Func<BigInt> atCurrentLevel) => this.addBig(atCurrentLevel).addModifier(legendaryModifier)!;

    /// <summary>Damage that is a share of the bow's attack power.</summary>
    protected ReactValue<BigInt> shareOfBow(ReactValue<BigInt> rate) =>
        follow(bowView.attackPower).addModifier(rate.combiner(ModifierOps.scalePerMille))!;

    protected void recomputeOnChange(params ReadOnlySpan<Observable> values)
    {
        foreach (var value in values) value.changed += recomputeDps;
    }

    protected void refreshDescriptionOnChange(params ReadOnlySpan<Observable> values)
    {
        foreach (var value in values) value.changed += refreshDescription;
    }

    ReactValue<BigInt> follow(ReactValue<BigInt> source) => addNode<MaskedObservableBigInt>().setSource(source);

    ReactValue<int> interval(int shots) =>
        constant(shots).addModifier(intervalAdjust.combiner(static (value, change) => Math.Max(1, value + change)))!;

    void refreshDescription(Observable value) => arrow.refreshDescription();
}
