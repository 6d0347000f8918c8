namespace Assets.S.play.stage.actor.unit;

/// <summary>
/// An actor that can be hurt. It lives on hit points, behind a shield, or on the shield alone. Amounts of hit points
/// and damage are thousandths.
/// </summary>
public abstract partial class UnitObj : ActorObj
{
    protected UnitObj() => statusEffects = new(this);

    public event Action<UnitObj>? eventDie;

    /// <summary>With the points that the shield has lost.</summary>
    public event Action<UnitObj, long>? eventShieldDecreased;

    /// <summary>With the unit that this one has killed.</summary>
    public event Action<UnitObj>? eventKill;

    public StatusEffectList statusEffects { get; }

    public BigIntGauge hitPoints { get; } = new();

    public BoundedGauge shieldGauge { get; } = new();

    /// <summary>In thousandths of a push; 1000 stands firm.</summary>
    public int knockbackResist { get; set; }

    public int mass { get; set; } = 100_000;

    /// <summary>Thousandths that hits do more.</summary>
    public PermilleBonusSet damageTakenMods { get; } = new();

    /// <summary>Thousandths that heals do less.</summary>
    public PermilleBonusSet healTakenMods { get; } = new();

    public FlagSet blockFlags { get; } = new();

    public FlagSet invulnerableFlags { get; } = new();

    /// <summary>The last hit on this unit.</summary>
    public DamageReport damageReport { get; } = new();

    /// <summary>The last heal of this unit.</summary>
    public HealReport healReport { get; } = new();

    public UnitBhv? UnitBhv => Bhv as UnitBhv;

    public new UnitBhv liveBhv => (UnitBhv)base.liveBhv;

    public virtual bool isDead => hitPoints.maximum.isZero ? shieldGauge.getMax() > 0 && shieldGauge.getCur() == 0 : hitPoints.current.isZero;

    public bool isAlive => !isDead;

    public virtual bool isInvulnerable => hitPoints.maximum.isZero && shieldGauge.getMax() == 0 || invulnerableFlags.isSet;

    public virtual bool isRunningAlive => isRunning && !isDead;

    public override bool isAvailable => !isDead;

    public bool canBeKnockedBack => knockbackResist < 1000;

    /// <summary>Lets hits bounce off until the answered token is dropped.</summary>
    public int raiseBlock() => blockFlags.hold();

    public bool dropBlock(int token) => blockFlags.release(token);

    /// <summary>Loads the unit's numbers from its data.</summary>
    public virtual void refreshStats() { }

    /// <summary>Does nothing to a living unit unless forced.</summary>
    public bool die(bool force)
    {
        if (!force && !isDead) return false;
        onDie();
        eventDie?.Invoke(this);
        toFinish();
        return true;
    }

    public bool decreaseHp(BigInt amount)
    {
        var before = hitPoints.current;
        hitPoints.decrease(amount);
        if (hitPoints.current == before) return false;
        onHpDecreased(before - hitPoints.current);
        return true;
    }

    public bool increaseHp(BigInt amount)
    {
        var before = hitPoints.current;
        hitPoints.increase(amount);
        if (hitPoints.current == before) return false;
        onHpIncreased(hitPoints.current - before);
        return true;
    }

    public bool reduceShield(long amount)
    {
        var before = shieldGauge.getCur();
        if (amount <= 0 || before <= 0) return false;
        shieldGauge.sub(amount);
        var lost = before - shieldGauge.getCur();
        onShieldDecreased(lost);
        eventShieldDecreased?.Invoke(this, lost);
        return true;
    }

    /// <summary>Answers how many points the shield has taken.</summary>
    public long absorbWithShield(long amount)
    {
        var left = shieldGauge.getCur();
        if (left == 0) return 0;
        var absorbed = Math.Min(left, amount);
        reduceShield(absorbed);
        onShieldHit();
        return absorbed;
    }

    public override bool recycle()
    {
        if (!base.recycle()) return false;
        statusEffects.clear();
        damageTakenMods.clear();
        healTakenMods.clear();
        blockFlags.clear();
        invulnerableFlags.clear();
        return true;
    }

    protected override ActorState newEnterState() => new UnitEnterState();

    protected internal override void onObjectDestroyed()
    {
        // Effects that end change the motion: the figure must be let go of first.
        base.onObjectDestroyed();
        statusEffects.clear();
    }

    protected virtual void onDie() => statusEffects.clear();

    protected virtual void onHpDecreased(BigInt amount) { }

    protected virtual void onHpIncreased(BigInt amount) { }

    protected virtual void onShieldDecreased(long amount) { }
}
