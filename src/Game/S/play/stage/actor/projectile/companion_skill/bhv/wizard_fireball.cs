/*
 * Drives the wizard's fireballs from launch to burst. buildObject sets what the ball collides with
 * and how it moves, and doShoot makes it visible and starts it. A monster it meets is hit and
 * knocked back without ending the flight; only the range check in fixedStep finishes it here. The
 * great fireball differs in burst size alone.
 */
using Assets.S.play.stage.actor.unit.companion.skill;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.projectile.companion_skill.bhv;

/// <summary>Flies straight through monsters, throws them back, and bursts at the end of its reach.</summary>
public class wizard_fireball : Bhv
{
    const float flySpeed = 800, dyingSeconds = 1.5f;

    /// <summary>Width and height of each burst.</summary>
    protected virtual float burstSize => 100;

    /// <summary>
    /// A direct cast: this view works only for a projectile whose owner skill is a ThrowingSkill.
    /// </summary>
    ThrowingSkill skill => (ThrowingSkill)CpnSkillObj.ownerSkill;

    public override void buildObject()
    {
        CpnSkillObj.collidesWith(ActorKind.monster, true);
        CpnSkillObj.collidesWith(ActorKind.pjt_monster_spell, true);
        CpnSkillObj.collidesWith(ActorKind.enemy_barrier, true);
        CpnSkillObj.collisionShape(CollisionShape.line, true);
        CpnSkillObj.collisionShape(CollisionShape.square, true);
        CpnSkillObj.moves.setMainMover<LinearMover>().setSpeed(flySpeed).setFaceHeading(true).setRunStateOnly(true);
    }

    public override bool doShoot(Vector3 direction)
    {
        // Undoes the 0 that onActorBeginFinish sets, else a ball shot again would stay invisible.
        Transparent = 1;
        CpnSkillObj.endReaction.setParticlesOff(true).setLifeTime(dyingSeconds);
        var mover = CpnSkillObj.moves.mainMoverAs<LinearMover>()!;
        mover.moveDir(direction);
        mover.startMoving();
        playFx(SoundId.Fireball);
        return true;
    }

    public override void fixedStep(float dt)
    {
        base.fixedStep(dt);
        // A range below 1 means no limit. Otherwise only the distance along X counts: with a range
        // of 300, a slanted shot covers more than 300 before it bursts.
        if (Entity == null || !CpnSkillObj.isRunning || skill.range < 1 || CpnSkillObj.distanceX(CpnSkillObj.launchPos.X) < skill.range) return;
        // Bursts where the ball is now, before the finish begins. Unlike the burst in onHit, this
        // one doesn't depend on hitFxEnabled.
        burst(CpnSkillObj.position);
        CpnSkillObj.toFinish();
    }

    /// <summary>Only its embers are left.</summary>
    public override void onActorBeginFinish() => Transparent = 0;

    public override void onCollisionFirstWithMonster(ContactRecord contact, MonsterObj other)
    {
        base.onCollisionFirstWithMonster(contact, other);
        // Damage is built for each monster at the moment of contact, so one flight can deal
        // different hits.
        hitUnit(CpnObj, other, skill.damage.build(), pointOf(contact));
        other.knockbackByPower(skill.knockbackPower, 4);
    }

    public override void onHit(ActorObj target, Vector3 position)
    {
        if (hitFxEnabled) burst(position);
        playFx(SoundId.FireballHit);
    }

    /// <summary>
    /// When play gives no effect, the whole chain is skipped and nothing is shown.
    /// </summary>
    void burst(Vector3 place) => PlayBhv.StageBhv.ParticleFx.play(ThrowingSkill.Burst)?.placeAt(place).setScale(burstSize, burstSize).show();
}

public sealed class wizard_great_fireball : wizard_fireball
{
    protected override float burstSize => 150;
}
