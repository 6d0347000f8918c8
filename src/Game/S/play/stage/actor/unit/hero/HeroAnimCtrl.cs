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
    max,
}

/// <summary>Decides which motion the hero shows.</summary>
public sealed class HeroAnimCtrl : OwnedObj<HeroLogic>
{
    /// <summary>Seconds after which a further shot begins the motion anew: at once, or with the next step.</summary>
    const float refireTime = 0.12f, deferTime = 0.08f;

    readonly StateMachine states;
    bool deferredFire;

    public HeroAnimCtrl(HeroLogic hero) : base(hero)
    {
        states = new(this);
        add(HeroAnimKind.idle, new(HeroAniKind.idle));
        add(HeroAnimKind.move, new HeroAnimMove());
        add(HeroAnimKind.fire, new HeroAnimFire());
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
        switch (current)
        {
            case HeroAnimKind.move or HeroAnimKind.damaged or HeroAnimKind.dead:
                return false;
            case HeroAnimKind.fire when states.getCurrent()!.getElapsed() is < refireTime and var elapsed:
                deferredFire |= elapsed >= deferTime;
                return false;
        }
        change(HeroAnimKind.fire);
        return true;
    }

    public void playDamaged()
    {
        if (current is HeroAnimKind.idle or HeroAnimKind.fire) change(HeroAnimKind.damaged);
    }

    public void update(float dt)
    {
        states.fixedUpdate(dt);
        choose();
    }

    public void stop() => states.stop();

    HeroAnimKind target()
    {
        var hero = liveOwner;
        if (hero.isEnter) return HeroAnimKind.idle;
        if (!hero.isRunning && !hero.isFinish) return HeroAnimKind.none;
        if (hero.isDead) return current == HeroAnimKind.damaged ? current : HeroAnimKind.dead;
        if (hero.mover is { isMoving: true, speed: > 0 }) return HeroAnimKind.move;
        return current is HeroAnimKind.damaged or HeroAnimKind.fire ? current : HeroAnimKind.idle;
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

    HeroAnimCtrl controller => liveOwnerAs<HeroAnimCtrl>();

    protected override void onBegin()
    {
        base.onBegin();
        hero.liveBhv.changeSprAni(motion, restarts);
    }

    void finish()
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

public sealed class HeroAnimFire() : HeroAnimState(HeroAniKind.fire, 0.625f, restarts: true)
{
    protected override void onBegin()
    {
        base.onBegin();
        SoundManager.Inst.playFx(SoundId.Bow);
    }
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
