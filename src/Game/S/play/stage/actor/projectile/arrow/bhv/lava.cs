using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.fx;
using Assets.game.arrow;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

/// <summary>Erupts around the target, now and then twice as hard.</summary>
public sealed class lava : SplashArrow
{
    static readonly Color eruptionTint = new(0.5f, 0, 1);

    bool isErupting;

    public override void onHit(ActorObj target, Vector3 position)
    {
        if (hitFxEnabled)
        {
            var effect = takeEffect(look.Burst).placeAt(target.x, 0, target.lane).setOffset(0, 0, -2).sortWith(target);
            if (isErupting) effect.setScale(1.2f, 1.2f).setColor(PaperTints.effect(eruptionTint));
            effect.show();
        }
        playFx(look.Sound);
        splash(position.X, isErupting ? 320 : 250);
    }

    protected override bool strike(ContactRecord contact, unit.monster.MonsterObj monster)
    {
        isErupting = RateMath.PerMille.rollChance(((LavaArrowStats)stats).eruptionChancePerMille.secondary);
        var hurt = base.strike(contact, monster);
        isErupting = false;
        return hurt;
    }

    protected override DamageInfo damageInfoFor(UnitObj target)
    {
        var info = base.damageInfoFor(target);
        return isErupting ? info.setBaseDamage(info.baseDamage + RateMath.mulPerMille(info.baseDamage, ((LavaArrowStats)stats).bonusDamagePerMille.secondary)) : info;
    }
}
