/*
 * Drives the magic arrow: doShoot launches it, and the first contact with a monster deals the
 * spell's damage and then lets finishAfterHit decide whether it flies on. Collision kinds and
 * mover come from the base class.
 */
using Assets.Framework.res;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.projectile.hero_spell.bhv;

/// <summary>Flies like the hero's other arrows.</summary>
public sealed class magic_arrow : Bhv
{
    const string hitEffect = "hit/normal";

    static readonly Color hitTint = new(0.45f, 0.9f, 1);

    public static void registPreloadAssets()
    {
        if (hitFxEnabled) PreloadQueue<FxSprDefine>.add(hitEffect);
    }

    public override bool doShoot(Vector3 direction)
    {
        // The base sets no speed, so it is read from the bow at each shot and follows the bow's
        // current value.
        mover.setSpeed(HeroObj.bow.arrowSpeed).moveDir(direction);
        mover.startMoving();
        playFx(SoundId.MagicArrow);
        return true;
    }

    public override void onCollisionFirstWithMonster(ContactRecord contact, MonsterObj other)
    {
        base.onCollisionFirstWithMonster(contact, other);
        hitUnit(other, HeroSpellObj.makeDamageInfo(), pointOf(contact));
        finishAfterHit();
    }

    public override void onHit(ActorObj target, Vector3 position)
    {
        // Only the picture depends on the setting; the sound is played either way.
        if (hitFxEnabled)
        {
            var effect = takeEffect(hitEffect).placeAt(position);
            effect.setColor(hitTint);
            effect.show();
        }
        playFx(SoundId.Hit);
    }
}
