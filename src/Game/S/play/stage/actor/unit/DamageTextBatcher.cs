namespace Assets.S.play.stage.actor.unit;

/// <summary>Sums up the numbers of quick hits, so that a unit in a hail of arrows shows a few that can be read.</summary>
public sealed class DamageTextBatcher(UnitObj owner) : OwnedObj<UnitObj>(owner)
{
    // Seconds between two numbers of a kind, and how long the small ones are gathered.
    const float HitPause = 0.15f, EffectWait = 0.5f, HealWait = 0.95f;

    /// <summary>Numbers that begin higher end behind the target's card.</summary>
    const float highest = 115;

    bool attached;
    Bucket normal, critical, effect, heal;

    /// <summary>The numbers follow the unit and look like losses, as companions' do.</summary>
    public DamageTextBatcher setAttached(bool on)
    {
        attached = on;
        return this;
    }

    public DamageTextBatcher reset()
    {
        attached = false;
        normal = critical = effect = heal = default;
        return this;
    }

    public void addNormal(BigInt amount) => normal.Amount += amount;

    public void addCritical(BigInt amount) => critical.Amount += amount;

    /// <summary>From ticks of status effects; later shown among the normal hits.</summary>
    public void addEffect(BigInt amount) => effect.gather(amount, EffectWait);

    /// <summary>From repeated heals.</summary>
    public void addHeal(BigInt amount) => heal.gather(amount, HealWait);

    public void update(float dt)
    {
        normal.pass(dt);
        critical.pass(dt);
        effect.pass(dt);
        heal.pass(dt);

        var unit = liveOwner;
        if (normal.take(HitPause, out var amount))
        {
            if (attached) PlayBhv.StageBhv.pushTextDamagedNormalNegativeAttached(unit, amount);
            else PlayBhv.StageBhv.pushTextDamagedNormal(overHead, amount);
        }
        if (critical.take(HitPause, out amount))
        {
            if (attached) PlayBhv.StageBhv.pushTextDamagedCriticalNegativeAttached(unit, amount);
            else PlayBhv.StageBhv.pushTextDamagedCritical(overHead, amount);
        }
        if (effect.take(0, out amount)) addNormal(amount);
        if (heal.take(0, out amount)) PlayBhv.StageBhv.pushTextDamagedHeal(unit, amount);
    }

    /// <summary>Where the blow can still be seen, and the number has room to rise.</summary>
    Vector3 overHead => liveOwner.position + new Vector3(0, MathF.Min(liveOwner.liveBhv.Size.Y, highest), 0);

    struct Bucket
    {
        public BigInt Amount;
        float delay;

        public void gather(BigInt amount, float wait)
        {
            if (Amount.isZero) delay = wait;
            Amount += amount;
        }

        public void pass(float dt) => delay = MathF.Max(delay - dt, 0);

        public bool take(float pause, out BigInt amount)
        {
            amount = Amount;
            if (delay > 0 || amount.isZero) return false;
            (Amount, delay) = (0, pause);
            return true;
        }
    }
}
