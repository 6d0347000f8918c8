using Assets.data.table;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>A cursed monster is slow, suffers evenly from each stack, and takes more from all hits.</summary>
public sealed class PriestCurseEffect : StatusEffect
{
    public const string Sign = "status_effect/Priest_Curse", Feathers = "status_effect/curse";

    /// <summary>The feathers circle so far below the top of the head, in parts of their size.</summary>
    const float crown = 0.08f;

    const float tickSeconds = 0.045f;

    /// <summary>The same time as <see cref="tickSeconds"/>.</summary>
    const int tickMs = 45;

    /// <summary>After a long halt the rest waits for the next step.</summary>
    const int mostTicks = 100;

    readonly DamageInfo damage = new();
    internal PriestCurseSkill skill = null!;
    int amplifyHandle, slowHandle;
    float sinceTick;
    ParticleEffect? sign;
    SpriteEffect? feathers;

    public PriestCurseEffect() => name = ResNames.curseIcon;

    protected override void onStart()
    {
        base.onStart();
        skill.onCurseBegun(this);
        var unit = owner!;
        amplifyHandle = unit.damageTakenMods.add(skill.data.damageTakenBonus.secondary);
        if (unit is MonsterObj monster) slowHandle = monster.speed.speedFactors.add(Math.Max(0, 1000 - skill.data.slow.secondary) * 0.001f);
        var size = MathF.Min(unit.liveBhv.Size.X, unit.liveBhv.Size.Y);
        sign = PlayBhv.StageBhv.ParticleFx.play(Sign)?.setFinishOnAniEnd(false).over(unit, new(size));
        sign?.show();
        feathers = PlayBhv.StageBhv.SprFx.play(Feathers).setFinishOnAniEnd(false).over(unit, new(size)).setOffset(0, unit.liveBhv.Size.Y - size * crown, -1);
        feathers.show();
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        sinceTick += dt;
        // A tick may kill the monster, which ends the effect.
        for (var i = 0; i < mostTicks && sinceTick >= tickSeconds && isStarted; i++)
        {
            dealTick();
            sinceTick -= tickSeconds;
        }
    }

    protected override void onEnd()
    {
        base.onEnd();
        skill.onCurseEnded(this);
        var unit = owner!;
        unit.damageTakenMods.remove(ref amplifyHandle);
        (unit as MonsterObj)?.speed.speedFactors.remove(ref slowHandle);
        EffectEntity.release(ref sign, unit)?.finish();
        EffectEntity.release(ref feathers, unit)?.wither();
    }

    /// <summary>Each tick may be a critical hit. The monster's shield doesn't help.</summary>
    void dealTick()
    {
        damage.copyFrom(skill.damage.build());
        damage.setBaseDamage(damage.baseDamage * (tickMs * stacks) / 1000).setEffectDamage(true).setShieldDamage(0).setPierce(true).recalculate();
        skill.companion.dealDamage(owner!, damage);
    }
}
