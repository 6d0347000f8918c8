/*
 * Handles what happens when a companion touches a monster, is hit, healed or killed. A touch
 * pushes him away even when he has no damage to deal. Hits on shield and body both reach
 * kind.onHit(), which ends his run after the hero, before pose and sound follow.
 */
using Assets.Lib.sound;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.unit.companion;

// How a companion hurts those whom he touches, and takes hits and heals.
public partial class CompanionObj
{
    const float pushEase = 4;

    /// <summary>
    /// One object for all contacts: the next contact overwrites it, so nobody may keep it.
    /// </summary>
    readonly DamageInfo contactDamage = new();

    protected override void onCollisionWithMonster(ContactRecord contact, MonsterObj other)
    {
        base.onCollisionWithMonster(contact, other);
        if (BigInt.isPositive(stats.damage.secondary)) dealDamage(other, nextContactDamage());
        pushAway(other, pushEase);
    }

    protected override void onHealed(BigInt amount, bool continuous)
    {
        base.onHealed(amount, continuous);
        if (continuous) damageTexts.addHeal(amount);
        else PlayBhv.StageBhv.pushTextDamagedHeal(this, amount);
    }

    protected override void onShieldBroken()
    {
        base.onShieldBroken();
        PlayBhv.StageBhv.pushDefensePenetrated(CenterPos);
    }

    protected override void onShieldHit()
    {
        base.onShieldHit();
        kind.onHit();
        animCtrl.onShieldHit();
        SoundManager.Inst.playFx(SoundId.CompanionShield);
    }

    protected override void onDamaged(BigInt damage, DamageInfo info)
    {
        base.onDamaged(damage, info);
        kind.onHit();
        // Damage from effects shows only its number, without colour, pose or sound; kind.onHit()
        // has already run for it.
        if (info.effectDamage)
        {
            damageTexts.addEffect(damage);
            return;
        }
        if (info.isCritical) damageTexts.addCritical(damage);
        else damageTexts.addNormal(damage);
        liveBhv.playDamagedColor();
        animCtrl.onDamaged();
        SoundManager.Inst.playFx(SoundId.CompanionHurt);
    }

    protected override void onDie()
    {
        base.onDie();
        moves.mainMover?.waitMover();
        skills.cancelBusy();
        animCtrl.decide();
    }

    /// <summary>
    /// Pierce, shield break and gold are rolled here, anew for each contact; the critical chance is
    /// handed on unrolled. A pierceChance of 250 per mille succeeds about one time in four.
    /// </summary>
    DamageInfo nextContactDamage() => contactDamage.reset()
        .setBaseDamage(stats.damage.secondary)
        .setCritChance(stats.critChance.secondary)
        .setCritBonus(stats.critDamage.secondary)
        .setPierce(RateMath.PerMille.rollChance(stats.pierceChance.secondary))
        .setShieldBreak(RateMath.PerMille.rollChance(stats.breakChance.secondary))
        .setDropsGold(RateMath.PerMille.rollChance(stats.goldDropChance.secondary));
}
