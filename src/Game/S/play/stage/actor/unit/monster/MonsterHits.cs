using Assets.Lib.sound;
using Assets.S.play.stage.actor.unit.companion;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.mercen;

namespace Assets.S.play.stage.actor.unit.monster;

// Whom a monster hurts, and how it takes hits and heals.
public partial class MonsterObj
{
    const float pushEase = 4;

    /// <summary>Stage units from which on a figure falls with a slap.</summary>
    const float tall = 100;

    protected override void onCollisionWithMercen(ContactRecord contact, MercenLogic other)
    {
        base.onCollisionWithMercen(contact, other);
        attackUnit(other);
    }

    protected override void onCollisionWithCompanion(ContactRecord contact, CompanionObj other)
    {
        base.onCollisionWithCompanion(contact, other);
        pushAway(other, pushEase);
        attackUnit(other);
    }

    protected override void onCollisionFirstWithHero(ContactRecord contact, HeroLogic other)
    {
        base.onCollisionFirstWithHero(contact, other);
        attackUnit(other);
    }

    protected override BigInt modifyDamageTaken(BigInt damage)
    {
        damage = base.modifyDamageTaken(damage);
        return daze.active && heroStats.castingDamageBonus.secondary is > 0 and var bonus
            ? damage + RateMath.mulPerMille(damage, bonus) : damage;
    }

    protected override BigInt modifyHealTaken(BigInt amount) => heroStats.monsterDamageCut.secondary is var cut && cut > 999
        ? 0 : RateMath.mulPerMille(base.modifyHealTaken(amount), 1000 - cut);

    protected override void onHealed(BigInt amount, bool continuous)
    {
        if (continuous) textBuffer.addHeal(amount);
        else PlayBhv.StageBhv.pushTextDamagedHeal(this, amount);
    }

    protected override void onDamaged(BigInt damage, DamageInfo info)
    {
        base.onDamaged(damage, info);
        if (info.effectDamage) textBuffer.addEffect(damage);
        else
        {
            if (info.isCritical) textBuffer.addCritical(damage);
            else textBuffer.addNormal(damage);
            liveBhv.playDamagedColor();
            aniCtrl.onDamaged();
        }
        ai.onDamaged(damage, info);
    }

    protected override void onBlockBreak()
    {
        base.onBlockBreak();
        spells.onBlockBreak();
    }

    protected override void onShieldHit()
    {
        base.onShieldHit();
        aniCtrl.onDefended();
    }

    protected override void onShieldBroken()
    {
        base.onShieldBroken();
        PlayBhv.StageBhv.pushDefensePenetrated(CenterPos);
    }

    protected override void onDie()
    {
        base.onDie();
        moves.mainMover?.waitMover();
        spells.onOwnerDie();
        spells.cancelActive();
        ai.onDie();
        aniCtrl.decide();
        SoundManager.Inst.playFx(isSpecial ? SoundId.FallBig : liveBhv.Size.Y < tall ? SoundId.FallSmall : SoundId.Fall);
    }

    protected override void onKilledBy(UnitObj attacker) => ai.onKilledBy(attacker);

    void attackUnit(UnitObj target) => dealDamage(target, damage.recalculate());
}
