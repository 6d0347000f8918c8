using Assets.Lib.observable;

namespace Assets.game.arrow;

// The damage per second that an arrow can be expected to do.
public partial class ArrowStats
{
    const int secondsPerHour = 3600;

    public BigInt currentDps { get; private set; }

    /// <summary>By the primary readings.</summary>
    public BigInt baseDps { get; private set; }

    /// <summary>In whole points.</summary>
    public BigInt currentDpsUnits { get; private set; }

    public BigInt baseDpsUnits { get; private set; }

    /// <summary>
    /// What a level adds to a rate, so that arrows that fly seldom or in small numbers are as strong as the others.
    /// </summary>
    public BigInt growthCoefficient(int factor)
    {
        var result = (BigInt)baseAttack * rowMinInterval * factor;
        if (rowMinInterval < rowMaxInterval) result = (result + (BigInt)baseAttack * rowMaxInterval * factor) / 2;
        return rowArrowCount >= 2 ? result / rowArrowCount : result;
    }

    public BigInt damagePerSecond(bool flag) => shotsWithExtras(flag) * shotDamage(flag) / secondsPerHour;

    public BigInt withCriticalHits(BigInt damage, bool flag)
    {
        var (chance, more) = (critChance.get(flag), critDamage.get(flag));
        return chance <= 0 || more <= 0 ? damage : damage + damage * more / 1000 * chance / 1000;
    }

    public virtual int shotsPerHour(bool flag)
    {
        var count = arrowCount.get(flag);
        if (count < 1) return 0;
        var shots = count * heroStats.attackSpeed.get(flag);
        var always = Math.Min(1000, heroStats.extraShotChance.get(flag));
        var sure = always >= 1 ? Math.Max(0, RateMath.mulPerMille(shots, always)) : 0;
        shots -= sure;
        if (shots < 1) return sure;
        var (min, max) = (Math.Max(1, minInterval.get(flag)), Math.Max(1, maxInterval.get(flag)));
        return sure + (min < max ? (shots / min + shots / max) / 2 : shots / min);
    }

    public virtual int shotsWithExtras(bool flag)
    {
        var shots = shotsPerHour(flag);
        var (triple, extra) = (tripleShotChance.get(flag), extraShotChance.get(flag));
        var all = shots;
        if (triple >= 1) all += 2 * RateMath.mulPerMille(shots, triple);
        if (extra >= 1) all += RateMath.mulPerMille(RateMath.mulPerMille(shots, 1000 - triple), extra);
        return all;
    }

    /// <summary>Damage of one arrow with all that it does later.</summary>
    public virtual BigInt shotDamage(bool flag) => withCriticalHits(hitDamage.get(flag), flag);

    void recomputeDps(Observable value) => recomputeDps();

    void recomputeDps()
    {
        baseDps = damagePerSecond(true);
        currentDps = damagePerSecond(false);
        (baseDpsUnits, currentDpsUnits) = (baseDps / 1000, currentDps / 1000);
        heroStats.recomputeArrowTotals();
    }
}
