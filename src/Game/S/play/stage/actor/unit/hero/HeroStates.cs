namespace Assets.S.play.stage.actor.unit.hero;

/// <summary>Between two fights the hero rests and comes back to life.</summary>
public sealed class HeroWaitState : UnitWaitState
{
    HeroLogic hero => (HeroLogic)owner;

    protected override void onBegin()
    {
        base.onBegin();
        hero.animator.stop();
        hero.revive();
        hero.liveBhv.standUp();
        hero.bow.reset();
        hero.invulnerableFlags.clear();
    }
}

public sealed class HeroRunState : UnitRunState
{
    HeroLogic hero => (HeroLogic)owner;

    protected override void onBegin()
    {
        base.onBegin();
        hero.behaviour.toIdle();
        hero.animator.choose();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (hero.isRunning) hero.behaviour.update(dt);
    }

    protected override void onEnd()
    {
        base.onEnd();
        hero.behaviour.stop();
    }
}
