using Assets.data.user;
using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.hero;

/// <summary>
/// What the bow's levels make of its power. Skills, relics, companions and buffs put their multipliers into the
/// factors. Attack power is in thousandths, chances in parts of a billion.
/// </summary>
public sealed class BowView : StatCtrl<BowSection>
{
    readonly BowSection bow;
    BigInt lastAttackPower;

    public BowView(BowSection bow) : base(bow)
    {
        this.bow = bow;
        bowBaseFactor = factor();
        sharedFactor = factor();
        evolutionFactor = factor();
        attackPower = power(0, evolutionFactor);
        nextEvolutionFactor = factor();
        nextEvolutionAttackPower = power(1, nextEvolutionFactor);
        noteAttackPower();
        attackPower.changed += onAttackPowerChanged;
        improveChance = this.addLong(() => BowRules.improveChanceFor(bow.getImproveLevel()));
    }

    /// <summary>With the old and the new attack power.</summary>
    public event Action<BigInt, BigInt>? damageChanged;

    public ReactValue<BigInt> attackPower { get; }

    public ReactValue<BigInt> bowBaseFactor { get; }

    /// <summary>Everything that strengthens the bow as a whole.</summary>
    public ReactValue<BigInt> sharedFactor { get; }

    public ReactValue<BigInt> evolutionFactor { get; }

    /// <summary>What the attack power would be with the next grade.</summary>
    public ReactValue<BigInt> nextEvolutionAttackPower { get; }

    public ReactValue<BigInt> nextEvolutionFactor { get; }

    /// <summary>Of the next attempt to improve the bow.</summary>
    public ReactValue<long> improveChance { get; }

    /// <summary>In whole points.</summary>
    public BigInt displayAttackPower { get; private set; }

    public BigInt displayAttackPowerCurrent { get; private set; }

    /// <summary>What the improvements add, 1000 for the whole.</summary>
    public static BigInt improveBonusPermille(int level) => 1000 * (BigInt)level;

    public static BigInt evolutionMultiplier(int level) => level < 1 ? 1000 : (BigIntConst.One << level) * 1000;

    public BigInt applyImproveBonus(BigInt value) => value * (1000 + improveBonusPermille(bow.getImproveLevel())) / 1000;

    ReactValue<BigInt> factor() => this.addBig(() => 1000);

    ReactValue<BigInt> power(int extraLevels, ReactValue<BigInt> gradeFactor)
    {
        var value = this.addBig(() => evolutionMultiplier(bow.getEvolveLevel() + extraLevels));
        value.addModifier(bowBaseFactor.combiner(ModifierOps.scalePerMille));
        value.addModifier(applyImproveBonus);
        value.addModifier(gradeFactor.combiner(ModifierOps.scalePerMille));
        value.addModifier(sharedFactor.combiner(ModifierOps.scalePerMille));
        return value;
    }

    void onAttackPowerChanged(Observable value)
    {
        var old = lastAttackPower;
        noteAttackPower();
        damageChanged?.Invoke(old, lastAttackPower);
    }

    void noteAttackPower()
    {
        lastAttackPower = attackPower.secondary;
        displayAttackPower = attackPower.primary / 1000;
        displayAttackPowerCurrent = lastAttackPower / 1000;
    }
}
