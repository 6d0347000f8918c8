using Assets.Lib.sound;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.projectile.monster_spell.bhv;

namespace Assets.S.play.stage.actor.unit.monster.spell;

/// <summary>Throws a projectile to the left. It fades when its monster is gone.</summary>
public sealed class LaunchModule(MonsterSpell owner, string pjtName) : SpellModule(owner)
{
    const float longestFlight = 30, fadeSeconds = 0.2f;

    const string gathering = "monster_spell/energy_gather";

    /// <summary>Seconds before the throw in which it can be seen coming.</summary>
    const float warning = 2;

    /// <summary>Seconds before the throw from which on the hero's wave comes in time: it needs so long for its way.</summary>
    const float answer = 0.6f;

    /// <summary>Nothing can touch it before it flies, and it looks so.</summary>
    static readonly Color airy = Color.White.withAlpha(0.5f);

    MonsterSpellPjtLogic? projectile;
    SpellAura ball = new(gathering), sign = new(energy_ball.Sign);
    bool hasWarned;

    public static void registerPreloadAssets()
    {
        energy_ball.registPreloadAssets();
        SpellAura.preload(gathering);
    }

    /// <summary>From the monster's middle to where its ball gathers.</summary>
    public static float beforeBody(MonsterObj monster) => monster.liveBhv.Size.X * 0.5f + 14;

    public override void onCastUpdate(float step)
    {
        warn();
        if (liveOwner.castRemaining is not (> 0 and < warning and var left)) return;
        if (!ball.isShown)
        {
            ball.show(monster, new(-beforeBody(monster), monster.liveBhv.Size.Y * 0.5f, -2), 0, airy);
            monster.monsterBhv!.gatherForce();
        }
        ball.resize(monster, 0.2f + 0.8f * MathF.Sqrt(1 - left / warning));
        if (left < answer && !sign.isShown && PlayBhv.StageBhv.HeroObj.isAlive)
            sign.show(monster, new(-beforeBody(monster), monster.liveBhv.Size.Y * 0.5f + energy_ball.SignHeight, -2), 1, Color.White);
    }

    public override void onCastEnd()
    {
        var flies = liveOwner.castRemaining == 0;
        if (hasWarned && !flies) SoundManager.Inst.stopFx(SoundId.GloomGathers);
        hasWarned = false;
        if (ball.isShown) monster.monsterBhv!.relax();
        ball.finish(monster, atOnce: flies);
        sign.finish(monster, atOnce: flies);
    }

    public override void onRunBegin()
    {
        if (!monster.isRunningAlive || PlayBhv.StageBhv.PjtMonSpellPools.poolFor(pjtName).takeWaiting(true) is not { isWait: true } next) return;
        attach(next);
        monster.monsterBhv!.throwBall();
        next.flight.setMaxFlightTime(longestFlight);
        next.launchBy(liveOwner, monster.position with { Y = monster.liveBhv.Size.Y * 0.5f }, -Vector3.UnitX);
    }

    public override void onNil()
    {
        if (projectile is not { isRunning: true } flying) return;
        flying.endReaction.resetReaction();
        flying.endReaction.setParticlesOff(true).setFadeTime(fadeSeconds).setLifeTime(fadeSeconds);
        flying.toFinish();
        detach();
    }

    /// <summary>The sound always takes two real seconds to its height, so at double speed it begins earlier. It warns nobody who has fallen.</summary>
    void warn()
    {
        // The step that ends the cast comes after its end.
        if (hasWarned || liveOwner.castRemaining is 0 || liveOwner.castRemaining >= warning * PlayBhv.passingSpeed) return;
        hasWarned = true;
        if (PlayBhv.StageBhv.HeroObj.isAlive) SoundManager.Inst.playFx(SoundId.GloomGathers);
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
