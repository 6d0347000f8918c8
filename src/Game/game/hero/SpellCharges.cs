using Assets.game.user;
using Assets.Lib.time;

namespace Assets.game.hero;

/// <summary>Does what a spell does. It may change how many milliseconds the spell lasts; false when nothing came of it.</summary>
public delegate bool CastAction(ref int activeMs);

// Charges, the time that brings them back, and the time for which a cast works.
public abstract partial class Spell
{
    enum Recharge { whileRunning = 1, always = 2 }

    public int charges => record.charges.value;

    public int maxCharges => stats.maxCharges.secondary;

    public bool isFull => charges >= maxCharges;

    public bool canCast => !isLocked && charges >= 1 && !isActive;

    public bool isActive => record.activeRemaining.value > 0;

    public long activeRemainingMs => TimeUnits.ticksToMs(record.activeRemaining.value);

    public float activeRatio => ratio(record.activeRemaining.value, record.activeTotal.value);

    public long cooldownMs => stats.cooldownMs.secondary;

    public bool isRecharging => kind switch
    {
        Recharge.whileRunning => !isFull,
        Recharge.always => record.rechargeTimer.isStarted,
        _ => false,
    };

    public long rechargeElapsedMs => kind switch
    {
        Recharge.whileRunning => TimeUnits.ticksToMs(record.rechargeElapsed.value),
        Recharge.always => TimeUnits.ticksToMs(record.rechargeTimer.elapsedTicks),
        _ => 0,
    };

    public long cooldownRemainingMs => isRecharging ? Math.Max(0, cooldownMs - rechargeElapsedMs) : 0;

    /// <summary>What is left until the next charge, 1 to 0.</summary>
    public float cooldownRatio => ratio(cooldownRemainingMs, cooldownMs);

    Recharge kind => (Recharge)rowHandle.boundRow.activation;

    /// <summary>Spends a charge, also when the action fails.</summary>
    public bool cast(CastAction action)
    {
        if (!canCast || !spendCharges(1)) return false;
        var ms = stats.effectValue.secondary;
        if (!action(ref ms)) return false;
        record.activeTotal.value = record.activeRemaining.value = TimeUnits.msToTicks(ms);
        record.castCount.value = RateMath.addCapped(record.castCount.value, 1);
        root.statistics.add(PlayCount.spellCasts);
        changed?.Invoke(this);
        return true;
    }

    /// <summary>False when it doesn't work now.</summary>
    public bool stopActive()
    {
        if (!isActive) return false;
        endActive();
        return true;
    }

    public void refill()
    {
        record.charges.value = maxCharges;
        resetRecharge();
    }

    public void addCharges(long count)
    {
        if (count <= 0) return;
        record.charges.value = (int)Math.Min(charges + count, maxCharges);
        if (isFull) resetRecharge();
    }

    public bool spendCharges(int count)
    {
        if (charges < count) return false;
        record.charges.value -= count;
        updateRecharge(0);
        return true;
    }

    public void resetRecharge()
    {
        if (kind == Recharge.whileRunning) record.rechargeElapsed.value = 0;
        else if (kind == Recharge.always) record.rechargeTimer.reset();
    }

    /// <summary>As if so much time had passed. Spells that recharge always don't listen.</summary>
    public void creditRecharge(int ms) => updateRecharge(TimeUnits.msToTicks(ms));

    public void updateRecharge(long ticks)
    {
        if (isFull)
        {
            resetRecharge();
            return;
        }
        var cooldown = TimeUnits.msToTicks(cooldownMs);
        if (cooldown <= 0) refill();
        else if (kind == Recharge.whileRunning) advanceRecharge(ticks, cooldown);
        else if (kind == Recharge.always) checkTimer(cooldown);
    }

    /// <summary>The time of a cast is over.</summary>
    protected virtual void onActiveEnd() { }

    static float ratio(long part, long whole) => whole <= 0 ? 0 : part * 1000 / whole * 0.001f;

    void advanceRecharge(long ticks, long cooldown)
    {
        record.rechargeElapsed.value += ticks;
        var count = Math.Min(record.rechargeElapsed.value / cooldown, maxCharges);
        record.rechargeElapsed.value -= cooldown * count;
        addCharges(count);
    }

    void checkTimer(long cooldown)
    {
        var timer = record.rechargeTimer;
        if (!timer.isStarted) timer.startWait(cooldown, true);
        timer.changeDuration(cooldown);
        timer.check();
        if (!timer.isFinished) return;
        var count = Math.Min(timer.elapsedTicks / cooldown, maxCharges);
        if (timer.shiftStart(cooldown * count)) addCharges(count);
    }

    void dropOtherRecharge()
    {
        if (kind == Recharge.whileRunning) record.rechargeTimer.reset();
        else if (kind == Recharge.always) record.rechargeElapsed.value = 0;
    }

    void updateActive(long ticks)
    {
        if (!isActive) return;
        record.activeRemaining.value -= ticks;
        if (!isActive) endActive();
    }

    void endActive()
    {
        record.activeRemaining.value = 0;
        onActiveEnd();
        changed?.Invoke(this);
    }
}
