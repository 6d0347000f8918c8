using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.fx;
using Assets.game.arrow;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

/// <summary>Explodes. In a crowd it hurts all before it and leaves a fire on the ground; else the struck monster burns.</summary>
public sealed class bomb : SplashArrow
{
    BombArrowStats bombModel => (BombArrowStats)stats;

    public override void onHit(ActorObj target, Vector3 position)
    {
        float size = bombModel.explosionRange.secondary;
        if (isCrowded)
        {
            splash(position.X + size / 2, size);
            leaveFire(position.X);
        }
        if (hitFxEnabled)
        {
            var way = size / 2 * MathF.Sqrt(0.5f);
            takeEffect(look.Burst).placeAt(position + new Vector3(way, way, 0)).setScale(size, size).show();
        }
        playFx(look.Sound);
    }

    protected override void onHurt(MonsterObj monster)
    {
        if (isCrowded || monster.statusEffects.applyOnce<BurnEffect>(burn => burn.bindSlot(ArrowObj.ownerSlot)) is not { } effect) return;
        effect.duration = bombModel.effectDurationMs.secondary * 0.001f;
        effect.restartTimer();
    }

    void leaveFire(float x)
    {
        if (ArrowObj.ownerSlot.takeProjectile(bomb_burns.Template) is not { } fire) return;
        fire.flight.setMaxFlightTime(bombModel.effectDurationMs.secondary * 0.001f);
        fire.launchFrom(ArrowObj, new(x, 0, Rand.next(-20000, 20001) * 0.001f), Vector3.Zero);
    }
}

/// <summary>The monster burns and takes more damage from all hits.</summary>
public sealed class BurnEffect : TickingArrowEffect
{
    int amplifyHandle;
    ConditionFx fire;

    public BurnEffect() => name = "burns";

    protected override BigInt damagePerSecond => bombModel.burnDamagePerSecond.secondary;

    BombArrowStats bombModel => (BombArrowStats)slot.arrow.stats;

    protected override void begin()
    {
        amplifyHandle = monster.damageTakenMods.add(bombModel.burnVulnerability.secondary);
        fire.show(monster, "status_effect/burns", 1.2f);
    }

    protected override void onEnd()
    {
        base.onEnd();
        fire.hide();
        monster.damageTakenMods.remove(ref amplifyHandle);
    }
}
