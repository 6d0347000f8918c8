/*
 * Holds what hero spell projectiles share: their collision kinds, a linear mover, the hit on an
 * enemy barrier and the choice to finish after a hit. Subclasses supply the speed and the launch,
 * since buildObject sets neither.
 */
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.enemy_barrier;

namespace Assets.S.play.stage.actor.projectile.hero_spell;

/// <summary>What is seen of a hero spell's projectile.</summary>
public abstract class Bhv : PjtBhv
{
    public HeroSpellPjtLogic HeroSpellObj => (HeroSpellPjtLogic)Obj;

    /// <summary>
    /// Relies on buildObject having set a LinearMover; a subclass that overrides it must call the
    /// base before using this.
    /// </summary>
    protected LinearMover mover => HeroSpellObj.moves.mainMoverAs<LinearMover>()!;

    public override void buildObject()
    {
        HeroSpellObj.collidesWith(ActorKind.monster, true);
        HeroSpellObj.collidesWith(ActorKind.pjt_monster_spell, true);
        HeroSpellObj.collidesWith(ActorKind.enemy_barrier, true);
        HeroSpellObj.moves.setMainMover<LinearMover>().setFaceHeading(true).setRunStateOnly(true);
    }

    public override void onCollisionFirstWithEnemyBarrier(ContactRecord contact, EnemyBarrierObj other)
    {
        base.onCollisionFirstWithEnemyBarrier(contact, other);
        // The info has no base damage: the barrier only loses shield points equal to the spell's
        // durability.
        hitUnit(other, new DamageInfo().setShieldDamage(HeroSpellObj.durability).setPierce(HeroSpellObj.rollPierce()), pointOf(contact));
    }

    protected bool hitUnit(UnitObj target, DamageInfo info, Vector3 position) => hitUnit(HeroObj, target, info, position);

    protected void finishAfterHit()
    {
        if (!HeroSpellObj.isRunning) return;
        // The roll is made only while the current timed spawn part exists; otherwise the spell
        // finishes at once.
        if (PlayBhv.StageBhv.Director.currentHasTimedSpawnPart && HeroSpellObj.rollContinue()) return;
        HeroSpellObj.toFinish();
    }
}
