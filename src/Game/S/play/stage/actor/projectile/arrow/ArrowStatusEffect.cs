using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.projectile.arrow;

/// <summary>A condition that an arrow leaves on a monster and that goes on hurting it.</summary>
public abstract class ArrowStatusEffect : StatusEffect
{
    /// <summary>The same time as <see cref="TickSeconds"/>.</summary>
    const int tickMs = 45;

    protected const float TickSeconds = 0.045f;

    readonly DamageInfo damage = new();

    /// <summary>The kind of arrow that caused it.</summary>
    protected ArrowShooter slot { get; private set; } = null!;

    protected MonsterObj monster => (MonsterObj)owner!;

    protected abstract BigInt damagePerSecond { get; }

    public void bindSlot(ArrowShooter slot) => this.slot = slot;

    /// <summary>Each tick may be a critical hit. The monster's shield doesn't help.</summary>
    protected void dealTick()
    {
        slot.buildDamage(damage).setBaseDamage(RateMath.mulPerMille(damagePerSecond, tickMs)).setEffectDamage(true).setShieldDamage(0);
        slot.hero.dealDamage(monster, damage);
    }
}

/// <summary>Hurts at once and then evenly as long as it lasts.</summary>
public abstract class TickingArrowEffect : ArrowStatusEffect
{
    /// <summary>After a long halt the rest waits for the next step.</summary>
    const int mostTicks = 100;

    float sinceTick;

    protected override void onStart()
    {
        base.onStart();
        sinceTick = 0;
        begin();
        dealTick();
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        sinceTick += dt;
        // A tick may kill the monster, which ends the effect.
        for (var i = 0; i < mostTicks && sinceTick >= TickSeconds && isStarted; i++)
        {
            dealTick();
            sinceTick -= TickSeconds;
        }
    }

    /// <summary>What it does to the monster beside the damage; the end undoes it.</summary>
    protected virtual void begin() { }
}
