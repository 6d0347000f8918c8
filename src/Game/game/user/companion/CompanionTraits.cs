using static Assets.game.user.companion.CompanionEffect;
using static Assets.game.user.companion.EffectFormat;

namespace Assets.game.user.companion;

/// <summary>The traits that several companions have. Ids are rows of their table and keys of saved files.</summary>
static class CompanionTraits
{
    /// <summary>Every companion needs less experience for a level...</summary>
    public static CompanionTrait experience() =>
        new(201, new(1000, 250, 50), decrease(50, percent, c => c.getStats().expMultiplier));

    /// <summary>...and inspires the archer.</summary>
    public static CompanionTrait bow() => new BowTrait();

    public static CompanionTrait hp(int id) => new(id, new(1500, 250, 350), add(1000, thousandths, c => c.getStats().hp));

    public static CompanionTrait dp(int id) => new(id, new(1500, 350, 550), add(1000, thousandths, c => c.getStats().dp));

    public static CompanionTrait weight(int id) => new(id, new(1500, 300, 450), add(20_000, thousandths, c => c.getStats().weight));

    public static CompanionTrait damageRatio(int id) =>
        new(id, new(3000, 250, 200), addBig(50, percent, c => c.getStats().damageRatio));

    public static CompanionTrait critChance(int id) => new(id, new(1000, 250, 100), add(30, percent, c => c.getStats().critChance));

    public static CompanionTrait critDamage(int id) => new(id, new(1500, 250, 150), add(100, percent, c => c.getStats().critDamage));

    public static CompanionTrait pierceChance(int id) =>
        new(id, new(1000, 250, 100), add(80, percent, c => c.getStats().pierceChance));

    public static CompanionTrait goldDropChance(int id) =>
        new(id, new(1000, 250, 100), add(50, percent, c => c.getStats().goldDropChance));

    /// <summary>More damage of the skills that attack.</summary>
    public static CompanionTrait skillPower(int id, params Func<Companion, SkillAttackStats?>[] attacks) =>
        new(id, new(3000, 250, 250), increase(50, percent, [.. attacks.Select(DamageRatioOf)]));

    /// <summary>Saved games may hold it; nobody sees it.</summary>
    public static CompanionTrait unused(int id) => new(id, new(0, 0, 0), null);

    static Func<Companion, Lib.observable.ReactValue<BigInt>?> DamageRatioOf(Func<Companion, SkillAttackStats?> attack) =>
        companion => attack(companion)?.damageRatio;

    /// <summary>Doubles the bow's damage with each level.</summary>
    sealed class BowTrait() : CompanionTrait(101, new BowTraitPrice(), increase(1000, shortPercent, c => c.root.hero.bow.view.sharedFactor))
    {
        protected override BigInt amountAt(long level) => ((BigIntConst.One << (int)Math.Min(level, getMaxLevel())) - 1) * 1000;
    }
}
