using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.fx;
using Assets.game.arrow;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

/// <summary>Charges a monster with each hit; a hit on one that was charged twice strikes harder and wider.</summary>
public sealed class lightning : SplashArrow
{
    const int fullCharge = 2;
    const float chargeSeconds = 30;

    bool isCharged;

    LightningArrowStats lightningModel => (LightningArrowStats)stats;

    public override void onHit(ActorObj target, Vector3 position)
    {
        if (hitFxEnabled)
        {
            var effect = takeEffect(look.Burst).placeAt(target.x, 0, target.lane).setOffset(0, 0, isCharged ? -1.5f : -1);
            if (isCharged) effect.setScale(1.2f, 1.2f).setColor(PaperTints.effect(new(1, 0, 0)));
            effect.show();
        }
        playFx(look.Sound);
        splash(position.X, isCharged ? 200 : 150);
    }

    protected override bool strike(ContactRecord contact, MonsterObj monster)
    {
        var charge = monster.statusEffects.find<LightningCharge>();
        isCharged = charge?.stacks >= fullCharge;
        var hurt = base.strike(contact, monster);
        if (hurt && monster.isRunningAlive)
        {
            if (isCharged) charge!.finish();
            else if (monster.statusEffects.apply<LightningCharge>() is { } raised)
            {
                raised.duration = chargeSeconds;
                raised.restartTimer();
            }
        }
        isCharged = false;
        return hurt;
    }

    protected override DamageInfo damageInfoFor(UnitObj target)
    {
        var info = base.damageInfoFor(target).rollDamageRange(lightningModel.maxHitDamage.secondary);
        return isCharged ? info.setBaseDamage(info.baseDamage + RateMath.mulPerMille(info.baseDamage, lightningModel.bonusDamagePerMille.secondary)) : info;
    }
}

/// <summary>Hits of lightning arrows that the monster has taken since the last charged one.</summary>
public sealed class LightningCharge : StatusEffect
{
    public LightningCharge() => name = "lightning";
}
