using Assets.game.arrow;
using Assets.S.play.stage.actor.unit;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

// Arrows that do no more than hit.

/// <summary>The arrow that every hero begins with.</summary>
public sealed class Steel : ArrowBhv
{
    public override void onHit(ActorObj target, Vector3 position) => showHit("hit/normal", SoundId.Hit, position);
}

public sealed class Big : ArrowBhv
{
    public override void onHit(ActorObj target, Vector3 position) => showHit("hit/heavy", SoundId.HitBig, position);
}

public sealed class Energy : ArrowBhv
{
    public override void onHit(ActorObj target, Vector3 position) => showHit("hit/energy", SoundId.HitEnergy, position);
}

/// <summary>Nobody knows how hard it hits.</summary>
public sealed class Light : ArrowBhv
{
    public override void onHit(ActorObj target, Vector3 position) => showHit("hit/light", SoundId.HitLight, position);

    protected override DamageInfo damageInfoFor(UnitObj target) =>
        base.damageInfoFor(target).rollDamageRange(((LightArrowStats)stats).maxHitDamage.secondary);
}
