/*
 * Drives a wave that flies through monsters, since no contact here finishes it. buildObject loads
 * the picture and its full size, doShoot starts the flight and resets the opening, and fixedStep
 * widens the picture until the opening is over. Each first contact deals a shield-breaking hit,
 * and onHit adds effects and counts energy balls for a quest.
 */
using Assets.data.table;
using Assets.Framework.res;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.projectile.hero_spell.bhv;

/// <summary>Goes through all monsters, breaks their shields, and throws walkers back.</summary>
public sealed class energy_wave : Bhv
{
    const string pictures = "hero_spell/energy_wave", hitEffect = "hit/normal";
    const float flySpeed = 800, size = 1.5f, stunSeconds = 0.5f;
    const int push = 150;

    /// <summary>Seconds in which the picture opens as it leaves the hero.</summary>
    const float opening = 0.15f;

    Vector2 fullSize;
    float age;

    public static void registPreloadAssets()
    {
        if (hitFxEnabled) PreloadQueue<FxSprDefine>.add(hitEffect);
        PreloadQueue<FxSprDefine>.add(pictures);
    }

    public override void buildObject()
    {
        base.buildObject();
        mover.speed = flySpeed;
        // Without a definition or a sheet, fullSize stays zero and open() scales the picture to
        // nothing, though the wave still flies and hits.
        if (NamedResCache<FxSprDefine>.get(pictures) is not { sheets: [var sheet, ..] } define) return;
        FirstSprAni!.changeSprAni(sheet.sprites, define.interval, define.loop);
        fullSize = define.size;
    }

    public override bool doShoot(Vector3 direction)
    {
        mover.moveDir(direction);
        mover.startMoving();
        playFx(SoundId.EnergyWave);
        modelScale(size, size);
        // Collision grows by the same 1.5 as the model, so the two keep matching.
        updatePhysicsAndCollisionByOriginalInfo(size);
        // Must come before open(), which would otherwise use the age left from an earlier shot.
        age = 0;
        open();
        return true;
    }

    public override void fixedStep(float dt)
    {
        base.fixedStep(dt);
        // Once the opening is over the scale is left alone.
        if (Entity == null || age >= opening) return;
        age += dt;
        open();
    }

    public override void onCollisionFirstWithMonster(ContactRecord contact, MonsterObj other)
    {
        base.onCollisionFirstWithMonster(contact, other);
        hitUnit(other, HeroSpellObj.makeDamageInfo().setShieldBreak(true), pointOf(contact));
        // Stun and knockback are for defense types only; others just take the hit.
        if (!other.isDefenseType) return;
        other.stun.applyStun(stunSeconds);
        other.knockback(push, 4);
    }

    public override void onHit(ActorObj target, Vector3 position)
    {
        showHit(hitEffect, SoundId.HeavyHit, position);
        target.hitStop.triggerHitStop();
        HeroSpellObj.hitStop.triggerHitStop();
        StageReset.flashShake();
        if (target is MonsterSpellPjtLogic ball && ball.subName == ResNames.energyBall) HeroObj.user.quests.energyWaveQuest?.countHit();
    }

    /// <summary>
    /// Starts at 0.35 of the full size, swings a little past it as OutBack does, and ends exactly
    /// on it. The Min matters in the last step: an age of 0.16 would give 1.07, and is held at 1.
    /// </summary>
    void open() => FirstSprAni!.Node.LocalScale = fullSize * float.Lerp(0.35f, 1, Ease.OutBack.at(MathF.Min(1, age / opening)));
}
