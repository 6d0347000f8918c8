using Assets.Framework.res;
using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>A motion of a monster. It starts the first of its animations that the model has, else the quietest one.</summary>
public abstract class MonsterAniState(params UnitAniKind[] animations) : State
{
    protected MonsterStateDriver ctrl { get; private set; } = null!;

    protected MonsterBhv? view => ctrl.liveOwner.monsterBhv;

    public MonsterAniState setCtrl(MonsterStateDriver owner)
    {
        ctrl = owner;
        return this;
    }

    protected override void onBegin() => view?.changeFirstAniOf(animations);
}

public sealed class MonsterAniIdleState : MonsterAniState;

public sealed class MonsterAniCastingState() : MonsterAniState(UnitAniKind.casting);

/// <summary>Lasts a moment after the last hit.</summary>
public sealed class MonsterAniDamagedState() : MonsterAniState(UnitAniKind.damaged, UnitAniKind.stun)
{
    const float seconds = 0.2f;

    protected override void onFixedUpdate(float dt)
    {
        if (getElapsed() < seconds) return;
        ctrl.stop();
        ctrl.decide();
    }
}

/// <summary>The throw. A model without one keeps its motion.</summary>
public sealed class MonsterAniCastState : MonsterAniState
{
    /// <summary>Pictures in which it still winds up. What it throws is gone by now.</summary>
    const int windUp = 2;

    protected override void onBegin()
    {
        if (view is not { } shown || !shown.changeFirstAni(UnitAniKind.cast, useDataLoop: true, loop: false)) return;
        if (shown.FirstSprAni is { } pictures) pictures.updateAni(windUp * pictures.SprAni.interval);
    }
}

public sealed class MonsterAniStunState() : MonsterAniState(UnitAniKind.stun, UnitAniKind.damaged);

public sealed class MonsterAniFrozenState() : MonsterAniState(UnitAniKind.damaged, UnitAniKind.stun);

/// <summary>Walking, with the face forward.</summary>
public sealed class MonsterAniMoveState() : MonsterAniState(UnitAniKind.move)
{
    /// <summary>Units of the stage that the feet of most puppets cover in a second.</summary>
    const float drawnSpeed = 80;

    const float slowest = 0.6f, fastest = 2;

    int strideKey;

    protected override void onBegin()
    {
        base.onBegin();
        view?.lookAhead();
        // Quick kinds take quick steps, so that no foot slides. What slows a monster later slows its motions too.
        ctrl.liveOwner.aniSpeed.spriteAnimFactors.addOrSet(ref strideKey, Math.Clamp(ctrl.liveOwner.ai.moveSpeed / drawnSpeed, slowest, fastest));
    }

    protected override void onEnd() => ctrl.liveOwner.aniSpeed.spriteAnimFactors.remove(ref strideKey);

    protected override void onFixedUpdate(float dt) => view?.lookAhead();
}

public sealed class MonsterAniDeadState() : MonsterAniState(UnitAniKind.dead, UnitAniKind.damaged, UnitAniKind.stun);
