namespace Assets.S.play.stage.actor.projectile;

/// <summary>Unseen in its pool, with the options of the last flight forgotten.</summary>
public class ProjectileWaitState : ActorWaitState
{
    protected ProjectileLogic pjt => (ProjectileLogic)owner;

    protected override void onBegin()
    {
        base.onBegin();
        pjt.liveBhv.clearTrails();
        pjt.flight.resetFlight();
        pjt.endReaction.resetReaction();
    }
}

public class ProjectileRunState : ActorRunState
{
    protected override void onBegin()
    {
        base.onBegin();
        ((ProjectileLogic)owner).refreshDurability();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (((ProjectileLogic)owner).flight.maxFlightTime is > 0 and var limit && getElapsed() >= limit) owner.toFinish();
    }
}

/// <summary>Thrown away when it was broken, or lying about for a while; most are gone at once.</summary>
public class ProjectileFinishState : ActorFinishState
{
    enum FinishPhase { none, normal, broken_show }

    FinishPhase phase;
    bool isFading;

    ProjectileLogic pjt => (ProjectileLogic)owner;

    protected override void onBegin()
    {
        base.onBegin();
        var reaction = pjt.endReaction;
        if (reaction.particlesOff) pjt.liveBhv.stopParticles();
        if (pjt.broken && reaction.kind == EndReactionKind.fly_away)
        {
            phase = FinishPhase.broken_show;
            var away = reaction.flyAway;
            var mover = pjt.moves.addSideMover<LinearMover>().setFaceHeading(away.faceHeading).setSpeed(away.speed);
            mover.moveDir(away.direction);
        }
        else if (reaction.lifeTime != 0)
        {
            phase = FinishPhase.normal;
            isFading = false;
        }
        else pjt.toWait();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        var reaction = pjt.endReaction;
        if (phase == FinishPhase.broken_show)
        {
            if (getElapsed() >= reaction.flyAway.duration) pjt.toWait();
        }
        else if (phase == FinishPhase.normal)
        {
            if (!isFading && reaction.fadeTime > 0 && getElapsed() >= reaction.lifeTime - reaction.fadeTime)
            {
                isFading = true;
                pjt.liveBhv.DisappearTime = reaction.fadeTime;
            }
            if (getElapsed() >= reaction.lifeTime) pjt.toWait();
        }
    }

    protected override void onEnd()
    {
        base.onEnd();
        if (pjt.Bhv is { } view) view.DisappearTime = 0;
        phase = FinishPhase.none;
    }
}
