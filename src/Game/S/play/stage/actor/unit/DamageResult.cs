namespace Assets.S.play.stage.actor.unit;

public enum DamageCheck
{
    none,
    can_not,
    take_damage,
}

public enum DamageOutcome
{
    error = -1,
    none = 0,
    /// <summary>The hit had no force.</summary>
    zero_dmg = 1,
    /// <summary>Bounced off a block.</summary>
    shielded = 2,
    /// <summary>The shield took it all.</summary>
    defended = 3,
    damaged = 4,
    killed = 5,
    /// <summary>Went through a unit that lives on its shield.</summary>
    ignored = 6,
}

public enum HealCheck
{
    none,
    can_not,
    take_heal,
}

public enum HealOutcome
{
    none,
    healed,
    completely_reduced,
}

/// <summary>How a hit ended. Each unit has one and writes it anew with each hit: copy what is to be kept.</summary>
public sealed class DamageReport
{
    public DamageOutcome outcome { get; internal set; }

    public long shieldAbsorbed { get; internal set; }

    public BigInt damage { get; internal set; }

    /// <summary>The part of all the target's hit points that the hit is worth, which may be more than 1.</summary>
    public float force { get; internal set; }

    public bool shieldBroken { get; internal set; }

    /// <summary>A copy of the hit.</summary>
    public DamageInfo info { get; } = new();

    internal DamageReport reset(DamageInfo? hit = null)
    {
        outcome = DamageOutcome.none;
        shieldAbsorbed = 0;
        damage = 0;
        force = 0;
        shieldBroken = false;
        info.copyFrom(hit);
        return this;
    }
}

/// <summary>How a heal ended. Written anew with each heal.</summary>
public sealed class HealReport
{
    public HealOutcome outcome { get; internal set; }

    public BigInt amount { get; internal set; }

    /// <summary>One of many small heals, whose numbers are shown summed.</summary>
    public bool continuous { get; internal set; }

    internal HealReport reset(bool continuous = false)
    {
        outcome = HealOutcome.none;
        amount = 0;
        this.continuous = continuous;
        return this;
    }
}

public delegate void DamageCallback(DamageCheck check, DamageReport report);

public delegate void HealCallback(HealCheck check, HealReport report);
