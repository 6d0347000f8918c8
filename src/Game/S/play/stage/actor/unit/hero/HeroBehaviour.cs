using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor.unit.hero;

public enum HeroBehaviourKind
{
    none,
    idle,
    move,
    battle,
    max,
}

/// <summary>What the stage has told the hero to do: stand, walk or fight. Orders count only while he runs.</summary>
public sealed class HeroBehaviour : OwnedObj<HeroLogic>
{
    readonly StateMachine states;

    public HeroBehaviour(HeroLogic hero) : base(hero)
    {
        states = new(this);
        states.addState((int)HeroBehaviourKind.idle, new HeroIdleBehaviour());
        states.addState((int)HeroBehaviourKind.move, new HeroMoveBehaviour());
        states.addState((int)HeroBehaviourKind.battle, new HeroBattleState());
    }

    public bool isIdle => states.isCurrent((int)HeroBehaviourKind.idle);

    public bool isMove => states.isCurrent((int)HeroBehaviourKind.move);

    public bool isBattle => states.isCurrent((int)HeroBehaviourKind.battle);

    /// <summary>Begins anew when he stands already.</summary>
    public void toIdle()
    {
        if (liveOwner.isRunning) states.change((int)HeroBehaviourKind.idle);
    }

    public void toMove()
    {
        if (liveOwner.isRunning && !isMove) states.change((int)HeroBehaviourKind.move);
    }

    public void toBattle()
    {
        if (liveOwner.isRunning && !isBattle) states.change((int)HeroBehaviourKind.battle);
    }

    /// <summary>Walks to a place that is given in the camera's coordinates and stands there.</summary>
    public void moveTo(float x)
    {
        if (!liveOwner.isRunning) return;
        liveOwner.mover.moveToX(PlayBhv.StageBhv.DirCamera.toStage(x));
        toMove();
    }

    /// <summary>Walks on until another order comes.</summary>
    public void walkForward() => walk(1);

    public void walkBack() => walk(-1);

    public void update(float dt) => states.fixedUpdate(dt);

    public void stop() => states.stop();

    void walk(int direction)
    {
        if (!liveOwner.isRunning) return;
        liveOwner.mover.moveBySign(direction);
        toMove();
    }
}

public abstract class HeroBehaviourState : State
{
    protected HeroLogic hero => liveOwnerAs<HeroBehaviour>().liveOwner;
}

public sealed class HeroIdleBehaviour : HeroBehaviourState;

public sealed class HeroMoveBehaviour : HeroBehaviourState
{
    protected override void onBegin()
    {
        base.onBegin();
        hero.mover.startMoving();
        hero.animator.choose();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (hero.mover.isArrived) hero.behaviour.toIdle();
    }

    protected override void onEnd()
    {
        base.onEnd();
        hero.mover.stopMoving();
        hero.animator.choose();
        // The hero has moved in this step: the camera must not lag behind him when he stops.
        PlayBhv.StageBhv.AutoDirCam.follow();
    }
}

/// <summary>The hero shoots. The first volley leaves at once.</summary>
public sealed class HeroBattleState : HeroBehaviourState
{
    protected override void onBegin()
    {
        base.onBegin();
        hero.spells.onBattleChanged();
        var threads = hero.arrowThreads;
        threads.start();
        threads.fireCurrent();
        threads.armNextThread();
    }

    protected override void onEnd()
    {
        base.onEnd();
        hero.spells.onBattleChanged();
        hero.arrowThreads.stop();
    }
}
