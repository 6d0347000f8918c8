namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>Keeps a monster from starting spells, and ends the one that it casts.</summary>
public sealed class MonsterDisable : OwnedObj<MonsterObj>
{
    public MonsterDisable(MonsterObj owner) : base(owner) => flags.anyChange += refresh;

    public FlagSet flags { get; } = new();

    public bool isDisabled => flags.isSet;

    void refresh()
    {
        if (isDisabled) liveOwner.spells.cancelActive();
    }
}

/// <summary>A condition that disables a monster for some seconds, or for as long as somebody holds its flag.</summary>
public abstract class MonsterTimedCondition : OwnedObj<MonsterObj>
{
    int disableHandle;

    protected MonsterTimedCondition(MonsterObj owner) : base(owner) => flags.anyChange += refresh;

    public event Callback? changed;

    public FlagSet flags { get; } = new();

    /// <summary>Seconds of the last time it was given.</summary>
    public float total { get; private set; }

    /// <summary>Seconds left.</summary>
    public float remaining { get; private set; }

    public bool active { get; private set; }

    /// <summary>1 to 0; more while an older, longer one lasts.</summary>
    public float progress => total <= 0 ? 0 : remaining / total;

    public void update(float dt)
    {
        if (remaining <= 0) return;
        remaining = MathF.Max(remaining - dt, 0);
        if (remaining == 0) refresh();
    }

    public virtual void reset()
    {
        changed = null;
        active = false;
        total = remaining = 0;
        flags.clear();
        liveOwner.disable.flags.release(ref disableHandle);
    }

    protected void start(float seconds, float left)
    {
        (total, remaining) = (seconds, left);
        refresh();
    }

    protected virtual void onBegin() => disableHandle = liveOwner.disable.flags.hold();

    protected virtual void onEnd() => liveOwner.disable.flags.release(ref disableHandle);

    void refresh()
    {
        var isOn = remaining > 0 || flags.isSet;
        if (isOn == active) return;
        active = isOn;
        if (isOn) onBegin();
        else onEnd();
        liveOwner.aniCtrl.decide();
        changed?.Invoke();
    }
}

/// <summary>Stops a monster for a moment.</summary>
public sealed class MonsterStun(MonsterObj owner) : MonsterTimedCondition(owner)
{
    int speedHandle;

    /// <summary>Never shortens a longer one.</summary>
    public void applyStun(float seconds) => start(seconds, MathF.Max(remaining, seconds));

    public override void reset()
    {
        base.reset();
        liveOwner.speed.speedFactors.remove(ref speedHandle);
    }

    protected override void onBegin()
    {
        liveOwner.speed.speedFactors.addOrSet(ref speedHandle, 0);
        base.onBegin();
    }

    protected override void onEnd()
    {
        liveOwner.speed.speedFactors.addOrSet(ref speedHandle, 1);
        base.onEnd();
    }
}

/// <summary>A monster that forgot its spells. It takes more damage and drops more gold; those of high levels recover sooner.</summary>
public sealed class MonsterDaze(MonsterObj owner) : MonsterTimedCondition(owner)
{
    const long longestMs = 5000, shortestMs = 1500, msPerLevel = 5;

    /// <summary>Begins anew, also when a longer time was left.</summary>
    public void applyDaze()
    {
        var ms = Math.Max(shortestMs, longestMs - msPerLevel * liveOwner.level);
        if (MonsterObj.heroStats.monsterCastTimeBonus.secondary is >= 1 and var bonus) ms += RateMath.mulPerMille(ms, bonus);
        start(ms * 0.001f, ms * 0.001f);
    }
}
