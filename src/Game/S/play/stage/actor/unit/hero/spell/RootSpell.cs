/*
 * Casting gives the root effect to the monsters running at that moment and, where it takes, a
 * silence of the same length. RootEffect then does the holding: it sets a speed factor of 0 as it
 * starts and withdraws it as it ends, together with the visual.
 */
using Assets.Lib.sound;
using Assets.S.play.stage.actor.projectile.arrow;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.unit.hero.spell;

/// <summary>Roots hold all monsters and silence them.</summary>
public sealed class RootSpell(HeroSpellCaster caster, game.hero.RootSpell saved) : HeroSpell(caster, saved)
{
    readonly List<MonsterObj> held = [];

    public override bool canAutoCast => base.canAutoCast && PlayBhv.StageBhv.MonsterCtrl.running.items.Count > 0;

    protected override bool performCast(ref int activeMs)
    {
        SoundManager.Inst.playFx(SoundId.Root);
        var seconds = saved.rootDurationMs * 0.001f;
        // A copy, so that the loop doesn't depend on the running list staying unchanged while
        // effects are applied.
        held.AddRange(PlayBhv.StageBhv.MonsterCtrl.running.items);
        foreach (var monster in held)
        {
            // A monster that gets no root isn't silenced either.
            if (monster.statusEffects.applyOnce<RootEffect>() is not { } root) continue;
            root.extend(seconds, restart: true);
            monster.statusEffects.create<SilenceEffect>(silence => silence.duration = seconds);
        }
        held.Clear();
        return true;
    }
}

/// <summary>The monster stands still.</summary>
public sealed class RootEffect : StatusEffect
{
    int speedHandle;
    ConditionFx roots;

    public RootEffect() => name = "root";

    MonsterObj monster => (MonsterObj)owner!;

    protected override void onStart()
    {
        base.onStart();
        // The handle marks this factor, so that onEnd can remove just this one.
        monster.speed.speedFactors.addOrSet(ref speedHandle, 0);
        roots.show(monster, "status_effect/root", 1);
    }

    protected override void onEnd()
    {
        base.onEnd();
        monster.speed.speedFactors.remove(ref speedHandle);
        roots.hide();
    }
}
