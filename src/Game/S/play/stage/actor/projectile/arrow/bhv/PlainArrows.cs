using Assets.game.arrow;
using Assets.S.play.stage.actor.unit;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

// Arrows that do no more than hit.

/// <summary>The arrow that every hero begins with.</summary>
public sealed class Steel : ArrowBhv;

public sealed class Big : ArrowBhv;

public sealed class Energy : ArrowBhv;

/// <summary>Nobody knows how hard it hits.</summary>
public sealed class Light : ArrowBhv
{
    protected override DamageInfo damageInfoFor(UnitObj target) =>
        base.damageInfoFor(target).rollDamageRange(((LightArrowStats)stats).maxHitDamage.secondary);
}
