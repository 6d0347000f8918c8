using Assets.game.arrow;
using Assets.S.play.stage.actor.unit;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

// Arrows that do no more than hit.

/// <summary>The arrow that every hero begins with.</summary>
public sealed class steel : ArrowBhv;

public sealed class big : ArrowBhv;

public sealed class energy : ArrowBhv;

/// <summary>Nobody knows how hard it hits.</summary>
public sealed class light : ArrowBhv
{
    protected override DamageInfo damageInfoFor(UnitObj target) =>
        base.damageInfoFor(target).rollDamageRange(((LightArrowStats)stats).maxHitDamage.secondary);
}
