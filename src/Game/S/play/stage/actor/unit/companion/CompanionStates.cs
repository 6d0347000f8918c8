/*
 * Leads a companion through waiting, entering, running and finishing. While entering and running,
 * each step drives his behaviour, and it is the behaviour's follow order that starts the run when
 * he arrives. The run also drives his class and skills, and clears them up at its end. Finishing
 * returns him to waiting by itself, where he is refilled.
 */
namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>He rests out of sight and is whole again.</summary>
public sealed class CompanionWaitState : UnitWaitState
{
    protected override void onBegin()
    {
        base.onBegin();
        var companion = (CompanionObj)owner;
        companion.refill();
        companion.skills.readyAll();
        companion.skills.refillAll();
    }
}

/// <summary>He walks to his place beside the hero, where his run begins.</summary>
public sealed class CompanionEnterState : UnitEnterState
{
    const float entrance = -100;

    CompanionObj companion => (CompanionObj)owner;

    protected override void onBegin()
    {
        base.onBegin();
        companion.refill();
        companion.skills.readyAll();
        companion.setBattlefieldX(entrance);
        // A step of no length, after he is put at the entrance, lets him take up his follow order
        // at once if the hero is there; otherwise later steps try again.
        companion.behaviour.update(0);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        companion.behaviour.update(dt);
    }
}

public sealed class CompanionRunState : UnitRunState
{
    CompanionObj companion => (CompanionObj)owner;

    protected override void onBegin()
    {
        base.onBegin();
        PlayBhv.StageBhv.attachHeartBar(companion);
        // Leaving the follow state drops the entrance order, with its runOnArrival and its speed
        // override.
        companion.behaviour.toIdle();
        companion.kind.onBattleStart();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        // A contact or an effect may have ended the run.
        if (!companion.isRunning) return;
        // The class comes first, as its timer is read when he thinks, and the skills before the
        // behaviour, so that it sees which of them still block him.
        companion.kind.tick(dt);
        companion.skills.updateAll(dt);
        companion.behaviour.update(dt);
        // Only a fighter is held within the field; a follower must be free to keep up with the
        // hero.
        if (companion.behaviour.isFighting) companion.x = CompanionBounds.clamp(companion.x);
    }

    protected override void onEnd()
    {
        base.onEnd();
        companion.kind.onBattleEnd();
        companion.behaviour.clear();
        companion.skills.cancelBusy();
        companion.skills.stopAll();
        companion.statusEffects.clear();
    }
}

/// <summary>Who has fallen lies there until the floor opens under him. Who lives walks out, behind the hero or out of the view.</summary>
public sealed class CompanionFinishState : UnitFinishState
{
    const float lying = 1.5f, dropping = 0.5f, exit = -150, behindHero = 250;

    float longestWalk;

    CompanionObj companion => (CompanionObj)owner;

    protected override void onBegin()
    {
        base.onBegin();
        companion.behaviour.clear();
        companion.skills.stopAll();
        companion.statusEffects.clear();
        if (companion.isAlive) walkOut(companion.moves.mainMoverAs<LinearMover>()!);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (companion.isAlive)
        {
            // The time limit frees him when he can't arrive.
            if (companion.moves.mainMover!.isArrived || getElapsed() >= longestWalk) companion.toWait();
            return;
        }
        // Below 0 while he lies, then from 0 to 1 as he drops: after 1.75 seconds it is (1.75 -
        // 1.5) / 0.5 = 0.5, after 2 seconds 1.
        var part = (getElapsed() - lying) / dropping;
        drop(part);
        if (part >= 1) companion.toWait();
    }

    protected override void onEnd()
    {
        base.onEnd();
        // Puts figure and floor back, as the same figure serves for his next entrance.
        drop(0);
    }

    void drop(float part)
    {
        if (companion.Bhv is { } view) companion.floor!.drop(view.Root, part, view.Size.Y);
    }

    void walkOut(LinearMover mover)
    {
        longestWalk = 10;
        var (stage, hero) = (PlayBhv.StageBhv, PlayBhv.StageBhv.HeroObj);
        if (stage.BF.isActive) mover.moveToX(stage.BF.toStage(exit));
        else if (hero.isEnter || hero.isRunning || hero.isFinish) mover.moveToX(hero.x - behindHero);
        else
        {
            // Without field or hero there is no goal to reach, so only the shorter limit ends this
            // walk.
            mover.moveLeft();
            longestWalk = 5;
        }
        mover.startMoving();
    }
}
