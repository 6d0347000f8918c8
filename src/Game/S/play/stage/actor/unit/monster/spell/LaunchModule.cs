using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.projectile.monster_spell.bhv;

namespace Assets.S.play.stage.actor.unit.monster.spell;

/// <summary>Throws a projectile to the left. It fades when its monster is gone.</summary>
public sealed class LaunchModule(MonsterSpell owner, string pjtName) : SpellModule(owner)
{
    const float longestFlight = 30, fadeSeconds = 0.2f;

    MonsterSpellPjtLogic? projectile;

    public static void registerPreloadAssets() => EnergyBall.registPreloadAssets();

    public override void onRunBegin()
    {
        if (!monster.isRunningAlive || PlayBhv.StageBhv.PjtMonSpellPools.poolFor(pjtName).takeWaiting(true) is not { isWait: true } next) return;
        attach(next);
        next.flight.setMaxFlightTime(longestFlight);
        next.launchBy(owner!, monster.position with { Y = monster.Bhv!.Size.Y * 0.5f }, -Vector3.UnitX);
    }

    public override void onNil()
    {
        if (projectile is not { isRunning: true } flying) return;
        flying.endReaction.resetReaction();
        flying.endReaction.setParticlesOff(true).setFadeTime(fadeSeconds).setLifeTime(fadeSeconds);
        flying.toFinish();
        detach();
    }

    void attach(MonsterSpellPjtLogic next)
    {
        detach();
        projectile = next;
        next.eventEndRun += onEndRun;
    }

    void detach()
    {
        if (projectile is { } old) old.eventEndRun -= onEndRun;
        projectile = null;
    }

    void onEndRun(ActorObj ended) => detach();
}
