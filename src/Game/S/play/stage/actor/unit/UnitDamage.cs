/*
 * Carries hits and heals from one unit to another. The acting unit asks canDamage or canHeal, then
 * the target's takeDamage or takeHeal changes the target's own gauges and fills its own report,
 * which goes to the callback. A hit that gets past the block and any breaking of the shield takes
 * one of two ways: hurtBody for a unit with hit points, hurtShield for one that lives on its
 * shield. Death is settled inside the hit through die, so the notices of a kill come after it.
 */
namespace Assets.S.play.stage.actor.unit;

// Hits and heals. The order of the checks decides who wins: block, shield, hit points.
public partial class UnitObj
{
    /// <summary>
    /// Reset and lent out at each refusal, so that a refused hit leaves the target's last report
    /// alone and needs no target at all.
    /// </summary>
    static readonly WorldValue<DamageReport> refusedDamage = new(() => new());
    static readonly WorldValue<HealReport> refusedHeal = new(() => new());

    /// <summary>
    /// Hits another unit. True when the hit did something to it; the callback tells more. A refused hit comes with an
    /// empty report.
    /// </summary>
    public bool dealDamage(UnitObj? target, DamageInfo info, DamageCallback? callback = null)
    {
        info.calculate();
        if (target == null || !canDamage(target))
        {
            callback?.Invoke(DamageCheck.can_not, refusedDamage.Value.reset());
            return false;
        }
        var hurt = target.takeDamage(info);
        // The base canDamage turns dead targets away, so one that is dead here fell to this hit.
        // The killer hears of it first, then the listeners, then the victim, and the callback
        // comes last.
        if (target.isDead)
        {
            onKill(target);
            eventKill?.Invoke(target);
            target.onKilledBy(this);
        }
        // Comes even when the hit did nothing. The target resets this same report at its next hit,
        // so read it now instead of keeping it.
        callback?.Invoke(DamageCheck.take_damage, target.damageReport);
        return hurt;
    }

    public bool healPermille(int permille, bool continuous, HealCallback? callback = null) => healPermille(this, permille, continuous, callback);

    /// <summary>By thousandths of the other unit's maximum.</summary>
    public bool healPermille(UnitObj? target, int permille, bool continuous, HealCallback? callback = null) =>
        healAmount(target, target == null ? 0 : RateMath.mulPerMille(target.hitPoints.maximum, permille), continuous, callback);

    public bool healAmount(BigInt amount, bool continuous, HealCallback? callback = null) => healAmount(this, amount, continuous, callback);

    public bool healAmount(UnitObj? target, BigInt amount, bool continuous, HealCallback? callback = null)
    {
        if (target == null || !canHeal(target))
        {
            callback?.Invoke(HealCheck.can_not, refusedHeal.Value.reset());
            return false;
        }
        var healed = target.takeHeal(amount, continuous);
        callback?.Invoke(HealCheck.take_heal, target.healReport);
        return healed;
    }

    public virtual bool canDamage(UnitObj target) => isRunningAlive && !target.isInvulnerable && target.isRunning && !target.isDead;

    /// <summary>
    /// Invulnerability doesn't stand in the way of a heal, as it does of a hit.
    /// </summary>
    public virtual bool canHeal(UnitObj target) => isRunningAlive && target.isRunning && !target.isDead;

    /// <summary>
    /// Gets the damage to hit points after damageTakenMods and before the shield; shieldDamage
    /// doesn't pass through here.
    /// </summary>
    protected virtual BigInt modifyDamageTaken(BigInt damage) => damage;

    protected virtual BigInt modifyHealTaken(BigInt amount) => healTakenMods.applyReduction(amount);

    protected virtual void onKill(UnitObj target) { }

    protected virtual void onKilledBy(UnitObj attacker) { }

    /// <summary>The unit lets go of its block here, or it stays.</summary>
    protected virtual void onBlockBreak() { }

    protected virtual void onBlocked() => PlayBhv.StageBhv.pushDefend(this);

    /// <summary>
    /// Follows a shieldBreak hit, once even if block and shield both gave way. A shield worn down
    /// by other hits brings onShieldHit instead.
    /// </summary>
    protected virtual void onShieldBroken() { }

    protected virtual void onShieldHit()
    {
        PlayBhv.StageBhv.pushDefend(this);
        Bhv?.playDamagedColor();
    }

    /// <summary>The unit has lost hit points.</summary>
    protected virtual void onDamaged(BigInt damage, DamageInfo info) { }

    protected virtual void onHealed(BigInt amount, bool continuous) { }

    bool takeDamage(DamageInfo info)
    {
        var report = damageReport.reset(info);
        if (!isRunning || isDead || isInvulnerable) return false;

        var blockBroke = false;
        // The block falls only if onBlockBreak lets go of its flags. Fallen or not, a shieldBreak
        // hit goes on past it; a piercing one does too and leaves it standing.
        if (blockFlags.isSet && info.shieldBreak)
        {
            onBlockBreak();
            report.shieldBroken = blockBroke = !blockFlags.isSet;
        }
        if (blockFlags.isSet && !info.pierce && !info.shieldBreak)
        {
            onBlocked();
            return end(DamageOutcome.shielded, false);
        }
        if (shieldGauge.getCur() >= 1 && info.shieldBreak)
        {
            reduceShield(shieldGauge.getCur());
            report.shieldBroken = true;
            onShieldBroken();
            // Without hit points the loss of the shield is death. The hit must end here:
            // hurtShield would answer false for the empty shield and set no outcome.
            if (hitPoints.maximum.isZero)
            {
                die(false);
                return end(DamageOutcome.killed, true);
            }
        }
        else if (blockBroke) onShieldBroken();
        // By the base isDead, a living unit with no current hit points has a maximum of zero, so
        // only its shield can be hurt.
        return hitPoints.current.isZero ? hurtShield(info) : hurtBody(info);
    }

    bool hurtBody(DamageInfo info)
    {
        var damage = info.finalDamage;
        damageReport.damage = damage;
        // Judged before any bonus, so a hit that brings no damage never touches the shield.
        if (BigInt.isZeroOrNegative(damage)) return end(DamageOutcome.zero_dmg, false);
        damage = damageReport.damage = modifyDamageTaken(damageTakenMods.applyBonus(damage));
        if (shieldGauge.getCur() >= 1 && !info.pierce && !info.effectDamage)
        {
            var absorbed = damageReport.shieldAbsorbed = absorbWithShield(info.shieldDamage);
            // Also catches a shieldDamage of 0, by which the next step would divide. With a
            // shieldDamage of 300 and 100 absorbed, 200 * 1000 / 300 gives 666, and a damage of
            // 6000 becomes 3996.
            if (absorbed == info.shieldDamage) return end(DamageOutcome.defended, false);
            // What the shield didn't cover goes through, in whole thousandths.
            damage = damageReport.damage = damage * ((info.shieldDamage - absorbed) * 1000 / info.shieldDamage) / 1000;
        }
        // Modifiers or rounding can leave nothing: 1 point uncovered out of 2000 makes 0
        // thousandths.
        if (BigInt.isZeroOrNegative(damage)) return end(DamageOutcome.defended, false);
        damageReport.force = hitPoints.partOf(damage);
        if (decreaseHp(damage)) onDamaged(damage, info);
        // Here die answers true only if the unit is dead by now; the hit counts in both cases.
        return end(die(false) ? DamageOutcome.killed : DamageOutcome.damaged, true);
    }

    /// <summary>The unit has no hit points and lives on its shield.</summary>
    bool hurtShield(DamageInfo info)
    {
        if (shieldGauge.getCur() < 1) return false;
        if (info.pierce) return end(DamageOutcome.ignored, false);
        if (info.shieldDamage == 0) return end(DamageOutcome.zero_dmg, false);
        var absorbed = damageReport.shieldAbsorbed = absorbWithShield(info.shieldDamage);
        if (die(false)) return end(DamageOutcome.killed, true);
        // A shield that took less than asked has run empty, which by the base isDead means the
        // death above; error is left for a unit that lives on regardless.
        return absorbed == info.shieldDamage ? end(DamageOutcome.defended, true) : end(DamageOutcome.error, false);
    }

    bool end(DamageOutcome outcome, bool hurt)
    {
        damageReport.outcome = outcome;
        return hurt;
    }

    bool takeHeal(BigInt amount, bool continuous)
    {
        healReport.reset(continuous);
        if (!isRunningAlive) return false;
        amount = healReport.amount = modifyHealTaken(amount);
        // A heal reduced to nothing skips onHealed. Any other counts as healed, even if the hit
        // points didn't move.
        if (amount.isZero)
        {
            healReport.outcome = HealOutcome.completely_reduced;
            return false;
        }
        increaseHp(amount);
        healReport.outcome = HealOutcome.healed;
        onHealed(amount, continuous);
        return true;
    }
}
