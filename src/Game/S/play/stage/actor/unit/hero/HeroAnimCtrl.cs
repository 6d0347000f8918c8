using Assets.Framework.res;
using Assets.Lib.sound;
using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor.unit.hero;

public enum HeroAnimKind
{
    none,
    idle,
    move,
    fire,
    damaged,
    dead,
    rapid,
    max,
}

/// <summary>Decides which motion the hero shows.</summary>
public sealed class HeroAnimCtrl : OwnedObj<HeroLogic>
{
    /// <summary>Seconds after which a further shot begins the motion anew: at once, or with the next step.</summary>
    const float refireTime = 0.12f, deferTime = 0.08f;

    /// <summary>Shots that follow each other within so many seconds leave no time to fetch arrows from the quiver.</summary>
    const float rapidTime = 0.2f;

    readonly StateMachine states;
    bool deferredFire;

    public HeroAnimCtrl(HeroLogic hero) : base(hero)
    {
        states = new(this);
        add(HeroAnimKind.idle, new(HeroAniKind.idle));
        add(HeroAnimKind.move, new HeroAnimMove());
        add(HeroAnimKind.fire, new(HeroAniKind.fire, 0.625f, restarts: true));
        add(HeroAnimKind.rapid, new HeroAnimRapid());
        add(HeroAnimKind.damaged, new HeroAnimDamaged());
        add(HeroAnimKind.dead, new HeroAnimDead());
    }

    public HeroAnimKind current => (HeroAnimKind)states.getCurrentId();

    /// <summary>Takes the motion that fits what the hero does now.</summary>
    public void choose()
    {
        if (deferredFire && playFire())
        {
            deferredFire = false;
            return;
        }
        if (target() is var next && next != current) change(next);
    }

    /// <summary>Shows a shot; false where the hero can't, or has just begun to show the last one.</summary>
    public bool playFire()
    {
        if (current is HeroAnimKind.move or HeroAnimKind.damaged or HeroAnimKind.dead) return false;
        var elapsed = isShooting ? states.getCurrent()!.getElapsed() : rapidTime;
        if (elapsed < refireTime)
        {
            deferredFire |= elapsed >= deferTime;
            return false;
        }
        change(elapsed < rapidTime ? HeroAnimKind.rapid : HeroAnimKind.fire);
        SoundManager.Inst.playFx(SoundId.Bow);
        return true;
    }

    public void playDamaged()
    {
        if (current == HeroAnimKind.idle || isShooting) change(HeroAnimKind.damaged);
    }

    /// <summary>The last arrow has left, and the hand goes back to the quiver.</summary>
    internal void calmDown() => change(HeroAnimKind.fire);

    public void update(float dt)
    {
        states.fixedUpdate(dt);
        choose();
    }

    public void stop() => states.stop();

    bool isShooting => current is HeroAnimKind.fire or HeroAnimKind.rapid;

    HeroAnimKind target()
    {
        var hero = liveOwner;
        if (hero.isEnter) return HeroAnimKind.idle;
        if (!hero.isRunning && !hero.isFinish) return HeroAnimKind.none;
        if (hero.isDead) return current == HeroAnimKind.damaged ? current : HeroAnimKind.dead;
        if (hero.mover is { isMoving: true, speed: > 0 }) return HeroAnimKind.move;
        return current == HeroAnimKind.damaged || isShooting ? current : HeroAnimKind.idle;
    }

    void change(HeroAnimKind next)
    {
        if (next == HeroAnimKind.none) states.stop();
        else states.change((int)next);
    }

    void add(HeroAnimKind kind, HeroAnimState state) => states.addState((int)kind, state);
}

/// <summary>Shows one motion, for some seconds or until another one is chosen.</summary>
public class HeroAnimState : State
{
    readonly HeroAniKind motion;
    readonly bool restarts;

    public HeroAnimState(HeroAniKind motion, float seconds = 0, bool restarts = false)
    {
        (this.motion, this.restarts) = (motion, restarts);
        if (seconds > 0) beginBuild().addTrigger(seconds, finish).endBuild();
    }

    protected HeroLogic hero => controller.liveOwner;

    protected HeroAnimCtrl controller => liveOwnerAs<HeroAnimCtrl>();

    protected override void onBegin()
    {
        base.onBegin();
        hero.liveBhv.changeSprAni(motion, restarts);
    }

    protected virtual void finish()
    {
        controller.stop();
        controller.choose();
    }
}

public sealed class HeroAnimMove() : HeroAnimState(HeroAniKind.run)
{
    protected override void onBegin()
    {
        base.onBegin();
        hero.liveBhv.lookAhead();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        hero.liveBhv.lookAhead();
    }
}

/// <summary>One arrow follows the other, and the hand stays at the string. Each shot lets it go on.</summary>
public sealed class HeroAnimRapid() : HeroAnimState(HeroAniKind.rapid, 0.2f)
{
    protected override void finish() => controller.calmDown();
}

/// <summary>Any blow brings him down.</summary>
public sealed class HeroAnimDamaged() : HeroAnimState(HeroAniKind.damaged, 0.5f)
{
    protected override void onBegin()
    {
        base.onBegin();
        hero.liveBhv.throwBack();
    }
}

public sealed class HeroAnimDead() : HeroAnimState(HeroAniKind.dead)
{
    protected override void onBegin()
    {
        base.onBegin();
        hero.liveBhv.sitDown();
    }
}
