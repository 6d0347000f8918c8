using Assets.Lib.observable;

namespace Assets.game.hero;

// What the stats make of rewards, and the damage of all arrows together. The flag asks for the primary readings.
public sealed partial class HeroStats
{
    const int msPerHour = 3_600_000;

    /// <summary>With the old and the new <see cref="totalArrowDamage"/>.</summary>
    public event Action<BigInt, BigInt>? eventTotalArrowDamageChanged;

    /// <summary>Damage per second of all owned arrows, in thousandths.</summary>
    public BigInt totalArrowDamage { get; private set; }

    /// <summary>The same by the arrows' primary readings.</summary>
    public BigInt totalArrowSecond { get; private set; }

    /// <summary><see cref="totalArrowDamage"/> in whole points.</summary>
    public BigInt totalArrowDamageK { get; private set; }

    public BigInt totalArrowSecondK { get; private set; }

    public int attackIntervalMs(bool flag) => msPerHour / Math.Max(1, attackSpeed.get(flag));

    public int attackSpeedReading(bool flag) => attackSpeed.get(flag);

    public BigInt applyGoldGain(BigInt amount, bool flag) => gain(amount, goldGainBonus, goldGainMultiplier, flag);

    /// <summary>Gold that a killed monster drops.</summary>
    public BigInt applyKillGoldGain(BigInt amount, bool flag) =>
        gain(applyGoldGain(amount, flag), killGoldBonus, killGoldMultiplier, flag);

    public BigInt applySoulGain(BigInt amount, bool flag) => gain(amount, soulGainBonus, soulGainMultiplier, flag);

    /// <summary>Souls that a killed monster drops.</summary>
    public BigInt applyKillSoulGain(BigInt amount, bool flag) =>
        gain(applySoulGain(amount, flag), killSoulBonus, killSoulMultiplier, flag);

    public BigInt applyTaxGoldBonus(BigInt amount, bool flag) =>
        gain(applyGoldGain(amount, flag), taxGoldBonus, taxGoldMultiplier, flag);

    public BigInt applyTownSoulBonus(BigInt amount, bool flag) =>
        gain(applySoulGain(amount, flag), townIncomeBonus, townIncomeMultiplier, flag);

    public BigInt applyMonsterRewardBonus(BigInt amount, bool flag) =>
        monsterRewardBonus.get(flag) is var bonus && BigInt.isPositive(bonus) ? amount + bonus : amount;

    public long applyCxpGain(long amount, bool flag)
    {
        if (cxpGainBonus.get(flag) is not 0 and var bonus) amount += RateMath.mulPerMille(amount, bonus);
        return ModifierOps.scalePerMille(amount, cxpGainMultiplier.get(flag));
    }

    /// <summary>Arrows call this whenever their own damage or owner changes.</summary>
    public void recomputeArrowTotals()
    {
        var old = totalArrowDamage;
        BigInt damage = 0, second = 0;
        foreach (var arrow in liveOwner.arrows.arrows)
        {
            if (!arrow.isOwned) continue;
            damage += arrow.stats.currentDps;
            second += arrow.stats.baseDps;
        }
        (totalArrowDamage, totalArrowDamageK) = (damage, damage / 1000);
        (totalArrowSecond, totalArrowSecondK) = (second, second / 1000);
        if (old != damage) eventTotalArrowDamageChanged?.Invoke(old, damage);
    }

    static BigInt gain(BigInt value, ReactValue<BigInt> bonus, ReactValue<BigInt> factor, bool flag) =>
        gain(value, bonus.get(flag), factor.get(flag));

    static BigInt gain(BigInt value, ReactValue<int> bonus, ReactValue<int> factor, bool flag) =>
        gain(value, (BigInt)bonus.get(flag), factor.get(flag));

    static BigInt gain(BigInt value, BigInt bonus, BigInt factor) =>
        ModifierOps.scalePerMille(ModifierOps.addPerMille(value, bonus), factor);
}
