namespace Assets.S.play.stage.actor.unit;

// What each unit adds to the states of an actor: a shadow, and status effects that last as long as it runs.

public class UnitEmptyState : ActorEmptyState
{
    public UnitObj unit => (UnitObj)owner;
}

public class UnitWaitState : ActorWaitState
{
    public UnitObj unit => (UnitObj)owner;
}

public class UnitEnterState : ActorEnterState
{
    public UnitObj unit => (UnitObj)owner;

    protected override void onBegin()
    {
        base.onBegin();
        unit.shadow.showShadow();
    }
}

public class UnitRunState : ActorRunState
{
    public UnitObj unit => (UnitObj)owner;

    protected override void onBegin()
    {
        base.onBegin();
        unit.shadow.showShadow();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        unit.statusEffects.update(dt);
    }

    protected override void onEnd()
    {
        base.onEnd();
        unit.statusEffects.clear();
        unit.damageTakenMods.clear();
    }
}

public class UnitFinishState : ActorFinishState
{
    public UnitObj unit => (UnitObj)owner;
}
