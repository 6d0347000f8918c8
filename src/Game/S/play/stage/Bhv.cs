using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage;

/// <summary>Holds all that lives on the stage and shows what happens to it.</summary>
public sealed class Bhv : Component
{
    /// <summary>Parent of all entities.</summary>
    public required Node Ground { get; init; }

    public RunningActorList<ActorObj> RunningActors { get; } = new();

    public MonsterCtrl MonsterCtrl { get; } = new();

    public void onActorBeginRun(ActorObj actor) => RunningActors.addUnique(actor);

    public void onActorEndRun(ActorObj actor) => RunningActors.remove(actor);

    public Shadow attachShadow(ActorObj actor) => new();

    public void pushDefend(UnitObj unit) { }

    public void pushTextDamagedNormal(Vector3 position, BigInt value) { }

    public void pushTextDamagedCritical(Vector3 position, BigInt value) { }

    public void pushTextDamagedNormalNegativeAttached(UnitObj unit, BigInt value) { }

    public void pushTextDamagedCriticalNegativeAttached(UnitObj unit, BigInt value) { }

    public void pushTextDamagedHeal(UnitObj unit, BigInt value) { }
}
