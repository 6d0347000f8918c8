using Assets.Lib.observable;

namespace Assets.game.user.companion;

/// <summary>
/// Numbers of a companion, of his skills or of the bow that a trait or a piece of equipment changes, by what amount
/// (for each level of a trait) and how that reads.
/// </summary>
public sealed class CompanionEffect
{
    readonly Func<Companion, Func<BigInt>, IEnumerable<Observable>> attachAll;

    CompanionEffect(BigInt amount, Func<BigInt, string> format, Func<Companion, Func<BigInt>, IEnumerable<Observable>> attachAll)
    {
        this.amount = amount;
        this.format = format;
        this.attachAll = attachAll;
    }

    public BigInt amount { get; }

    public Func<BigInt, string> format { get; }

    // Targets may be missing: tables can leave out a skill.

    public static CompanionEffect add(int amount, Func<BigInt, string> format, params Func<Companion, ReactValue<int>?>[] targets) =>
        of(amount, format, targets, static (value, change) => (value + change).clampToInt32());

    public static CompanionEffect addMs(int amount, Func<BigInt, string> format, params Func<Companion, ReactValue<long>?>[] targets) =>
        of(amount, format, targets, static (value, change) => (value + change).clampToInt64());

    public static CompanionEffect addBig(int amount, Func<BigInt, string> format, params Func<Companion, ReactValue<BigInt>?>[] targets) =>
        of(amount, format, targets, ModifierOps.add);

    /// <summary>More by a rate.</summary>
    public static CompanionEffect increase(int permille, Func<BigInt, string> format, params Func<Companion, ReactValue<BigInt>?>[] targets) =>
        of(permille, format, targets, ModifierOps.addPerMille);

    /// <summary>Less by a rate, down to nothing.</summary>
    public static CompanionEffect decrease(int permille, Func<BigInt, string> format, params Func<Companion, ReactValue<long>?>[] targets) =>
        of(permille, format, targets, static (value, change) => Math.Max(0, value - RateMath.mulPerMille(value, change.clampToInt64())));

    /// <summary>
    /// Lets the numbers follow the amount that is in force, 0 for none. Whoever changes it notifies the modifiers.
    /// </summary>
    public IEnumerable<Observable> attach(Companion companion, Func<BigInt> inForce) => attachAll(companion, inForce);

    static CompanionEffect of<T>(BigInt amount, Func<BigInt, string> format, Func<Companion, ReactValue<T>?>[] targets, Func<T, BigInt, T> change) =>
        new(amount, format, (companion, inForce) => attach(companion, targets, value => change(value, inForce())));

    static IEnumerable<Observable> attach<T>(Companion companion, Func<Companion, ReactValue<T>?>[] targets, Func<T, T> change)
    {
        foreach (var target in targets)
        {
            var modifier = new ValueModifier<T>().withMain(change);
            if (target(companion)?.addModifier(modifier) != null) yield return modifier;
        }
    }
}
