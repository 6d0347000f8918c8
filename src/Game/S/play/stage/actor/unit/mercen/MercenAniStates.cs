using Assets.Framework.res;
using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor.unit.mercen;

/// <summary>How a mercenary comes into sight.</summary>
public enum MercenAppearance
{
    none,
    scale_over_up,
}

/// <summary>A motion of a mercenary. Who has no pictures for it stands there.</summary>
public abstract class MercenAniState(UnitAniKind animation) : State
{
    protected MercenAnimator machine { get; private set; } = null!;

    protected MercenLogic mercen => machine.liveOwner;

    protected UnitBhv view => mercen.liveBhv;

    public MercenAniState link(MercenAnimator owner)
    {
        machine = owner;
        return this;
    }

    protected override void onBegin() => view.changeFirstAniOf(animation);
}

/// <summary>Who grows out of the ground runs as soon as he stands there. The others are sent on by whoever placed them.</summary>
public sealed class MercenAniEnterState() : MercenAniState(UnitAniKind.idle)
{
    public const string ScaleOverUp = "enterScaleOverUp";

    bool isGrowing => mercen.appearance == MercenAppearance.scale_over_up;

    protected override void onBegin()
    {
        base.onBegin();
        if (isGrowing) view.SkeletonAniCtrl!.play(ScaleOverUp);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (isGrowing && view.SkeletonAniCtrl is { StateName: ScaleOverUp, NormalizedTime: >= 1 } && mercen.toRun()) machine.refresh();
    }
}

public sealed class MercenAniIdleState() : MercenAniState(UnitAniKind.idle);

public sealed class MercenAniDeadState() : MercenAniState(UnitAniKind.dead);

/// <summary>Walking, with the face forward.</summary>
public sealed class MercenAniMoveState() : MercenAniState(UnitAniKind.move)
{
    protected override void onBegin()
    {
        base.onBegin();
        view.lookAhead();
    }

    protected override void onFixedUpdate(float dt) => view.lookAhead();
}

/// <summary>Lasts a moment after the last hit.</summary>
public sealed class MercenAnimDamagedState() : MercenAniState(UnitAniKind.damaged)
{
    const float seconds = 0.2f;

    protected override void onFixedUpdate(float dt)
    {
        if (getElapsed() < seconds) return;
        machine.stop();
        machine.refresh();
    }
}
