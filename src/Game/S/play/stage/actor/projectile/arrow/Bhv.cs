using Assets.game.arrow;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.enemy_barrier;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.projectile.arrow;

/// <summary>What is seen of an arrow. It flies straight and ends on the first monster, unless it may fly on.</summary>
public abstract class Bhv : PjtBhv
{
    public ArrowLogic ArrowObj => (ArrowLogic)Obj;

    /// <summary>Monsters come in crowds, so hits may spread.</summary>
    protected static bool isCrowded => PlayBhv.StageBhv.Director.currentHasTimedSpawnPart;

    /// <summary>Along x, in units of the stage a second.</summary>
    protected float flySpeed => ArrowObj.ownerSlot.liveOwner.arrowSpeed;

    /// <summary>The saved numbers of its kind.</summary>
    protected ArrowStats stats => ArrowObj.ownerSlot.arrow.stats;

    protected ArrowLook look => ArrowObj.ownerSlot.look;

    public override void buildObject()
    {
        if (ArrowObj.mode == ArrowMode.main)
            ArrowObj.moves.setMainMover<LinearMover>().setSpeed(flySpeed).setFaceHeading(true).setRunStateOnly(true);
    }

    public override bool doShoot(Vector3 direction)
    {
        launchStraight(direction);
        return true;
    }

    public override void onHit(ActorObj target, Vector3 position) => showHit(look.Burst, look.Sound, position);

    public override void onCollisionFirstWithMonster(ContactRecord contact, MonsterObj other)
    {
        base.onCollisionFirstWithMonster(contact, other);
        if (strike(contact, other) && other.isRunningAlive) onHurt(other);
        finishAfterHit();
    }

    public override void onCollisionFirstWithEnemyBarrier(ContactRecord contact, EnemyBarrierObj other)
    {
        base.onCollisionFirstWithEnemyBarrier(contact, other);
        if (ArrowObj.mode == ArrowMode.main) hitUnit(other, damageInfoFor(other), pointOf(contact));
    }

    /// <summary>The arrow's own hit on a monster that it touches; true when it did something.</summary>
    protected virtual bool strike(ContactRecord contact, MonsterObj monster) => hitUnit(monster, damageInfoFor(monster), pointOf(contact));

    /// <summary>The monster has taken a hit and lives: what the arrow leaves on it.</summary>
    protected virtual void onHurt(MonsterObj monster) { }

    protected virtual DamageInfo damageInfoFor(UnitObj target) => ArrowObj.makeDamageInfo();

    protected bool hitUnit(UnitObj target, DamageInfo info, Vector3 position) => hitUnit(HeroObj, target, info, position);

    /// <summary>Damage beside the arrow's own hit, such as a splash. It doesn't wear the arrow.</summary>
    protected static bool strikeUnit(UnitObj target, DamageInfo info) => HeroObj.dealDamage(target, info);

    /// <summary>Where monsters come in crowds, the arrow may fly on.</summary>
    protected void finishAfterHit()
    {
        if (!ArrowObj.isRunning) return;
        if (isCrowded &&
            RateMath.PerMille.rollChance(stats.stageRuleChance.secondary)) return;
        ArrowObj.toFinish();
    }

    void launchStraight(Vector3 direction)
    {
        if (ArrowObj.mode != ArrowMode.main) return;
        // Rising and falling arrows are as fast along x as level ones.
        var speed = direction.X == 1 ? flySpeed : flySpeed / MathF.Abs(direction.X);
        var mover = ArrowObj.moves.mainMoverAs<LinearMover>()!.setSpeed(speed);
        mover.moveDir(direction);
        mover.startMoving();
    }
}
