using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.companion;
using Assets.S.play.stage.actor.unit.enemy_barrier;

namespace Assets.S.play.stage.actor.projectile.companion_skill;

/// <summary>What is seen of a companion skill's projectile.</summary>
public abstract class Bhv : PjtBhv
{
    public CompanionSkillPjtLogic CpnSkillObj => (CompanionSkillPjtLogic)Obj;

    public CompanionObj CpnObj => CpnSkillObj.ownerSkill.companion;

    public override void onCollisionFirstWithEnemyBarrier(ContactRecord contact, EnemyBarrierObj other)
    {
        base.onCollisionFirstWithEnemyBarrier(contact, other);
        hitUnit(CpnObj, other, new DamageInfo().setShieldDamage(CpnSkillObj.durability), pointOf(contact));
    }
}
