using Assets.Lib.sound;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.unit.mercen;

/// <summary>What a kind of mercenary does.</summary>
public abstract class MercenKind : OwnedObj<MercenLogic>
{
    protected const float Ease = 4;

    /// <summary>Hits that he stands. Without any he can't be hurt.</summary>
    public virtual int guardPoints => 0;

    protected MercenLogic mercen => liveOwner;

    /// <summary>Prepares his movement and whom he meets.</summary>
    public abstract void onBuild();

    /// <summary>Each step of the run, with the seconds that it lasts already.</summary>
    public virtual void onRunUpdate(float stateTime) { }

    /// <summary>In each step of a contact.</summary>
    public virtual void onContactMonster(MonsterObj monster) { }

    public virtual void onContactMonsterSpell(MonsterSpellPjtLogic spell) { }

    protected void walk(float speed) => mercen.moves.setMainMover<LinearMover>().setSpeed(speed).setRunStateOnly(false);

    protected void meet(ActorKind kind)
    {
        mercen.collidesWith(kind, true);
        mercen.collisionShape(CollisionShape.line, true);
        mercen.collisionShape(CollisionShape.square, true);
    }
}

/// <summary>Stands in the way of monsters and of what they throw. Each contact shakes the stage.</summary>
public sealed class MercenBlockerKind : MercenKind
{
    const int push = 400;

    public override int guardPoints => 1;

    public override void onBuild()
    {
        walk(300);
        meet(ActorKind.monster);
        meet(ActorKind.pjt_monster_spell);
    }

    public override void onContactMonster(MonsterObj monster)
    {
        monster.knockback(push, Ease);
        shake(monster);
    }

    public override void onContactMonsterSpell(MonsterSpellPjtLogic spell) => shake(spell);

    void shake(ActorObj other)
    {
        SoundManager.Inst.playFx(SoundId.HeavyHit);
        other.hitStop.triggerHitStop();
        mercen.hitStop.triggerHitStop();
        StageReset.flashShake();
    }
}

/// <summary>A guard of the town: throws back every monster that comes to him.</summary>
public sealed class ChargerMercenKind : MercenKind
{
    const int power = 400_000;

    public override int guardPoints => 1;

    public override void onBuild()
    {
        walk(300);
        meet(ActorKind.monster);
    }

    public override void onContactMonster(MonsterObj monster)
    {
        monster.knockbackByPower(power, Ease);
        SoundManager.Inst.playFx(SoundId.Charge);
    }
}

/// <summary>Townsfolk who walk by and meet nobody.</summary>
public sealed class MercenWalkerKind : MercenKind
{
    const float seconds = 4;

    public override void onBuild() => walk(100);

    public override void onRunUpdate(float stateTime)
    {
        if (stateTime >= seconds) mercen.toFinish();
    }
}
