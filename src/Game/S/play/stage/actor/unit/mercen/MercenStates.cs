/*
 * Ties the phases of a mercenary to his animator and guard. Entering and running refresh the
 * motion as they begin; running also fills the guard and drives his kind, and finishing shows the
 * departure before it empties the unit.
 */
namespace Assets.S.play.stage.actor.unit.mercen;

public sealed class MercenEnterState : UnitEnterState
{
    protected override void onBegin()
    {
        base.onBegin();
        ((MercenLogic)owner).animator.refresh();
    }
}

public sealed class MercenRunState : UnitRunState
{
    MercenLogic mercen => (MercenLogic)owner;

    protected override void onBegin()
    {
        base.onBegin();
        // Sets the guard's maximum from the kind, so it must come before the fill.
        mercen.refreshStats();
        mercen.shieldGauge.fill();
        mercen.animator.refresh();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        mercen.kind?.onRunUpdate(getElapsed());
    }
}

/// <summary>Who has fallen lies there for a moment; who has done his work leaves at once.</summary>
public sealed class MercenFinishState : UnitFinishState
{
    /// <summary>Behind the living of his lane.</summary>
    const float depth = 50;

    const float lying = 1, leaving = 0.5f;

    bool hasLeft;

    /// <summary>
    /// The fallen depart after 1 second and are emptied at 1.5; the others at 0 and 0.5.
    /// </summary>
    float start => unit.isDead ? lying : 0;

    protected override void onBegin()
    {
        base.onBegin();
        unit.setDepthBias(depth);
        hasLeft = false;
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (!hasLeft && getElapsed() >= start)
        {
            hasLeft = true;
            PlayBhv.StageBhv.showDeparture(unit);
        }
        if (getElapsed() >= start + leaving) unit.toEmpty();
    }

    protected override void onEnd()
    {
        base.onEnd();
        // Mercenaries are reused, so the next use must not inherit another value.
        if (unit.Bhv is { } view) view.Transparent = 1;
    }
}
