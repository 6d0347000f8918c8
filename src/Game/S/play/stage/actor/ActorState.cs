using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor;

/// <summary>A state of an actor's life. It does the housekeeping of its phase and changes no state itself.</summary>
public abstract class ActorState : State
{
    public ActorObj owner { get; private set; } = null!;

    public ActorState setOwner(ActorObj actor)
    {
        owner = actor;
        return this;
    }
}

public class ActorEmptyState : ActorState
{
    protected override void onBegin()
    {
        owner.recycle();
        if (owner.@object is { } node) node.Active = false;
        owner.moves.clearMovers();
        owner.clearCollisions();
        owner.notifyBeginEmpty();
    }
}

public class ActorWaitState : ActorState
{
    protected override void onBegin()
    {
        owner.liveObject.Active = false;
        owner.shadow.hideShadow();
        owner.moves.clearSideMovers();
        owner.moves.mainMover?.waitMover();
        owner.clearCollisions();
        owner.aniSpeed.applySceneTimeScale();
        owner.aniSpeed.applyActorSpeed();
        owner.liveBhv.onActorBeginWait();
        owner.notifyBeginWait();
    }
}

public class ActorEnterState : ActorState
{
    protected override void onBegin()
    {
        owner.liveObject.Active = true;
        owner.notifyBeginEnter();
    }

    protected override void onEnd() => owner.notifyEndEnter();
}

public class ActorRunState : ActorState
{
    protected override void onBegin()
    {
        owner.liveObject.Active = true;
        owner.liveBhv.playParticles();
        owner.notifyBeginRun();
        PlayBhv.StageBhv.onActorBeginRun(owner);
    }

    protected override void onFixedUpdate(float dt) => owner.collide();

    protected override void onEnd()
    {
        owner.notifyEndRun();
        PlayBhv.StageBhv.onActorEndRun(owner);
    }
}

public class ActorFinishState : ActorState
{
    protected override void onBegin()
    {
        owner.notifyBeginFinish();
        owner.liveBhv.onActorBeginFinish();
    }
}

public class ActorDestroyState : ActorState
{
    protected override void onBegin()
    {
        owner.clearCollisions();
        owner.shadow.hideShadow();
        owner.destroy();
        owner.onDestroyed();
    }
}
