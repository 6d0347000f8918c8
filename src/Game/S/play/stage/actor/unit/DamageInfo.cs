namespace Assets.S.play.stage.actor.unit;

public enum CalcState
{
    none,
    calculated,
}

public enum HitKind
{
    none,
    normal,
    critical,
}

/// <summary>A hit before it lands. Its attacker makes it once and uses it again and again.</summary>
public sealed class DamageInfo
{
    public CalcState calcState { get; private set; }

    /// <summary>Before the critical bonus.</summary>
    public BigInt baseDamage { get; private set; }

    /// <summary>In thousandths.</summary>
    public int critChance { get; private set; }

    /// <summary>What a critical hit adds, in thousandths.</summary>
    public int critBonus { get; private set; }

    /// <summary>Shield points that the hit takes.</summary>
    public long shieldDamage { get; private set; } = 1;

    /// <summary>One tick of a status effect: the shield doesn't help.</summary>
    public bool effectDamage { get; private set; }

    /// <summary>Passes block and shield, which stay.</summary>
    public bool pierce { get; private set; }

    /// <summary>Breaks block and shield and hurts in full.</summary>
    public bool shieldBreak { get; private set; }

    /// <summary>A monster loses gold.</summary>
    public bool dropsGold { get; private set; }

    public BigInt finalDamage { get; private set; }

    public HitKind hitKind { get; private set; }

    public bool isCritical => hitKind == HitKind.critical;

    public bool isCalculated => calcState == CalcState.calculated;

    public DamageInfo setBaseDamage(BigInt value)
    {
        baseDamage = value;
        return this;
    }

    public DamageInfo setCritChance(int permille)
    {
        critChance = permille;
        return this;
    }

    public DamageInfo setCritBonus(int permille)
    {
        critBonus = permille;
        return this;
    }

    public DamageInfo setShieldDamage(long points)
    {
        shieldDamage = points;
        return this;
    }

    public DamageInfo setEffectDamage(bool on)
    {
        effectDamage = on;
        return this;
    }

    public DamageInfo setPierce(bool on)
    {
        pierce = on;
        return this;
    }

    public DamageInfo setShieldBreak(bool on)
    {
        shieldBreak = on;
        return this;
    }

    public DamageInfo setDropsGold(bool on)
    {
        dropsGold = on;
        return this;
    }

    public DamageInfo reset()
    {
        calcState = CalcState.none;
        baseDamage = finalDamage = 0;
        critChance = critBonus = 0;
        shieldDamage = 1;
        effectDamage = pierce = shieldBreak = dropsGold = false;
        hitKind = HitKind.none;
        return this;
    }

    /// <summary>Takes any damage from the base to the maximum as the new base.</summary>
    public DamageInfo rollDamageRange(BigInt maximum)
    {
        if (maximum > baseDamage) baseDamage += (maximum - baseDamage) * Rand.next(1001) / 1000;
        return this;
    }

    /// <summary>Decides about a critical hit, once: whoever is hit by the same info is hit alike.</summary>
    public DamageInfo calculate()
    {
        if (isCalculated) return this;
        finalDamage = baseDamage;
        hitKind = HitKind.normal;
        if (RateMath.PerMille.rollChance(critChance))
        {
            finalDamage += RateMath.mulPerMille(finalDamage, critBonus);
            hitKind = HitKind.critical;
        }
        calcState = CalcState.calculated;
        return this;
    }

    public DamageInfo recalculate()
    {
        calcState = CalcState.none;
        return calculate();
    }

    /// <summary>None gives an info as new.</summary>
    public DamageInfo copyFrom(DamageInfo? other)
    {
        if (other == this) return reset();
        reset();
        if (other == null) return this;
        calcState = other.calcState;
        baseDamage = other.baseDamage;
        critChance = other.critChance;
        critBonus = other.critBonus;
        shieldDamage = other.shieldDamage;
        effectDamage = other.effectDamage;
        pierce = other.pierce;
        shieldBreak = other.shieldBreak;
        dropsGold = other.dropsGold;
        finalDamage = other.finalDamage;
        hitKind = other.hitKind;
        return this;
    }
}
