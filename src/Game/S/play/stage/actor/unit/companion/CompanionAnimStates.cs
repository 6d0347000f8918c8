/*
 * Plays a companion's poses as states that switch the animation of his figure. setCtrl must come
 * before a state begins, since the view is reached through ctrl. The hit reactions end themselves
 * after 0.2 seconds and let the controller decide again; the other poses stay until something else
 * changes them. Only the walking pose looks at the mover again on each step.
 */
using Assets.Framework.res;
using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>A pose of a companion. It starts the first of its animations that the figure has, else the quietest one.</summary>
public abstract class CompanionAnimState(params UnitAniKind[] animations) : State
{
    protected CompanionAnimCtrl ctrl { get; private set; } = null!;

    protected UnitBhv? view => ctrl.liveOwner.UnitBhv;

    public CompanionAnimState setCtrl(CompanionAnimCtrl owner)
    {
        ctrl = owner;
        return this;
    }

    protected override void onBegin() => view?.changeFirstAniOf(animations);
}

/// <summary>Lasts a moment after the last hit.</summary>
public abstract class CompanionAnimReaction(params UnitAniKind[] animations) : CompanionAnimState(animations)
{
    const float seconds = 0.2f;

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() < seconds) return;
        ctrl.stop();
        ctrl.decide();
    }
}

/// <summary>
/// Names no animation, so the figure falls back to its quietest one.
/// </summary>
public sealed class CompanionAnimIdleState : CompanionAnimState;

public sealed class CompanionAnimDamagedState() : CompanionAnimReaction(UnitAniKind.damaged, UnitAniKind.stun);

public sealed class CompanionAnimDefend() : CompanionAnimReaction(UnitAniKind.defend, UnitAniKind.damaged, UnitAniKind.stun);

public sealed class CompanionAnimDead() : CompanionAnimState(UnitAniKind.dead, UnitAniKind.damaged, UnitAniKind.stun);

public sealed class CompanionAnimCastingState() : CompanionAnimState(UnitAniKind.casting);

/// <summary>The throw, once.</summary>
public sealed class CompanionAnimCast : CompanionAnimState
{
    protected override void onBegin() => view?.changeFirstAni(UnitAniKind.cast, useDataLoop: true, loop: false);
}

/// <summary>The skill moves the figure itself.</summary>
public sealed class CompanionAnimSkill : CompanionAnimState
{
    /// <summary>
    /// Left empty on purpose: the base would start the quietest animation over the one that the
    /// skill plays.
    /// </summary>
    protected override void onBegin() { }
}

/// <summary>Walks or runs, as fast as he is, with his face forward.</summary>
public sealed class CompanionAnimMove : CompanionAnimState
{
    const float runSpeed = 300;

    UnitAniKind gait;

    protected override void onBegin()
    {
        // Forgets the last gait, so that move() starts an animation even when he sets off at the
        // same gait as before.
        gait = UnitAniKind.none;
        move();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        move();
    }

    void move()
    {
        if (view is not { } model || ctrl.liveOwner.moves.mainMover is not { } mover) return;
        var next = mover.speed >= runSpeed ? UnitAniKind.run : UnitAniKind.walk;
        // Only a change starts an animation, else each step would begin it anew. A speed of 300
        // runs, 299 walks.
        if (next != gait)
        {
            gait = next;
            model.changeFirstAniOf(gait, UnitAniKind.run, UnitAniKind.walk, UnitAniKind.move);
        }
        model.lookAhead();
    }
}
