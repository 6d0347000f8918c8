/*
 * Drives a ball that a monster sends to the left. doShoot resets everything an earlier flight may
 * have changed, and fixedStep eases the picture back onto the ball and ends a slowdown. Arrows
 * slow it through onHit. A strike that lands on a companion or mercenary bursts it, while after
 * the hero it flies on, hidden if he died.
 */
using Assets.Framework.res;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.companion;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.mercen;
using Assets.S.play.stage.actor.unit.monster.spell;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.projectile.monster_spell.bhv;

/// <summary>A ball that flies level to the left. Arrows slow it down; companions and mercenaries stop it.</summary>
public sealed class energy_ball : Bhv
{
    /// <summary>A small sign with the spell that bursts it.</summary>
    public const string Sign = "monster_spell/wave_sign";

    /// <summary>Of the sign's middle, over the ball's.</summary>
    public const float SignHeight = 40;

    const string pictures = "monster_spell/energy_ball";
    /// <summary>
    /// Slowed speed comes to 120.
    /// </summary>
    const float flySpeed = 400, slowedSpeed = flySpeed * 0.3f, slowSeconds = 0.1f;
    const float awaySpeed = 1500, awaySeconds = 1;
    const float burstSize = 1.8f;
    const int push = -250_000;

    /// <summary>Units a second by which the picture falls back to where the ball is.</summary>
    const float easing = 160;

    /// <summary>
    /// One info serves all strikes of this ball, so strike() must recalculate it each time.
    /// </summary>
    readonly DamageInfo damageTemplate = new DamageInfo().setBaseDamage(15_000).setShieldDamage(10).setShieldBreak(true);
    float slowTime;
    float lead;

    LinearMover mover => MonSpellObj.moves.mainMoverAs<LinearMover>()!;

    public static void registPreloadAssets()
    {
        PreloadQueue<FxSprDefine>.add(pictures);
        PreloadQueue<FxSprDefine>.add(Sign);
    }

    public override void buildObject()
    {
        // The indexes follow the order in which the layout adds the pictures: ball first, sign
        // second.
        picture(SprAnis[0], pictures);
        picture(SprAnis[1], Sign);
        MonSpellObj.moves.setMainMover<LinearMover>().setSpeed(flySpeed).setFaceHeading(true).setRunStateOnly(true);
    }

    public override bool doShoot(Vector3 direction)
    {
        // Armed at launch, so an ending that doesn't go through burst() has the same reaction.
        armFlyAway();
        // Cleared together with the speed below: slowDown lowers the speed only when this is 0.
        slowTime = 0;
        // Undoes the hiding that follows the hero's death.
        Transparent = 1;
        SprAnis[1].Node.Active = HeroObj.isAlive;
        // It was seen gathering before the monster, but flies from its middle.
        lead = LaunchModule.beforeBody(MonObj);
        modelOffset(lead, 0);
        mover.setSpeed(flySpeed).moveLeft();
        mover.startMoving();
        playFx(SoundId.EnergyBall);
        return true;
    }

    public override void onHit(ActorObj target, Vector3 position)
    {
        if (target.Kind == ActorKind.pjt_arrow) slowDown();
    }

    public override void fixedStep(float dt)
    {
        base.fixedStep(dt);
        // Falls at a steady rate and stops at 0: a lead of 40 is gone after 0.25 seconds. This
        // runs before the slow timer's early return, so it doesn't depend on being slowed.
        if (lead > 0) modelOffset(lead = MathF.Max(0, lead - easing * PlayBhv.Current.fixedDeltaTime), 0);
        if (slowTime <= 0) return;
        slowTime -= PlayBhv.Current.fixedDeltaTime;
        if (slowTime > 0) return;
        // Must be exactly 0, not a small negative rest, because slowDown compares with 0 to know
        // that the ball is at full speed.
        slowTime = 0;
        mover.speed = flySpeed;
    }

    public override void onCollisionFirstWithHero(ContactRecord contact, HeroLogic other)
    {
        base.onCollisionFirstWithHero(contact, other);
        strike(contact, other);
        if (!other.isDead) return;
        // It flies on, but the fight is over, and one sees it burst where it struck.
        Transparent = 0;
        if (hitFxEnabled) takeEffect("hit/energy").placeAt(other.CenterPos).setScale(burstSize, burstSize).show();
    }

    public override void onCollisionFirstWithCompanion(ContactRecord contact, CompanionObj other)
    {
        base.onCollisionFirstWithCompanion(contact, other);
        // A hit that doesn't land leaves the ball whole and flying.
        if (!strike(contact, other)) return;
        burst();
        other.knockbackByPower(push, 4);
    }

    public override void onCollisionFirstWithMercen(ContactRecord contact, MercenLogic other)
    {
        // The base deals its own shield hit first, then strike() adds the ball's damage.
        base.onCollisionFirstWithMercen(contact, other);
        if (!strike(contact, other)) return;
        burst();
        other.hitStop.triggerHitStop();
    }

    static void picture(comp.SpriteAnimation shown, string name)
    {
        // Without a definition or a sheet the sprite is left as it is.
        if (NamedResCache<FxSprDefine>.get(name) is not { sheets: [var sheet, ..] } define) return;
        shown.changeSprAni(sheet.sprites, define.interval, define.loop);
        shown.Node.LocalScale = define.size;
    }

    bool strike(ContactRecord contact, UnitObj unit) => hitUnit(MonObj, unit, damageTemplate.recalculate(), pointOf(contact));

    void burst()
    {
        // Cleared before arming, since a reset afterwards would wipe the flight away.
        MonSpellObj.endReaction.resetReaction();
        armFlyAway();
        MonSpellObj.markBroken();
        playFx(SoundId.HeavyHit);
        StageReset.flashShake();
        MonSpellObj.hitStop.triggerHitStop();
    }

    /// <summary>
    /// Up and to the right, back against the flight. Normalizing gives about (0.707, 0.707), so the
    /// direction's length doesn't add to awaySpeed.
    /// </summary>
    void armFlyAway() => MonSpellObj.endReaction.setFlyAway(Vector3.Normalize(new(1, 1, 0)), awaySpeed, awaySeconds, true);

    void slowDown()
    {
        if (slowTime == 0) mover.speed = slowedSpeed;
        // Each arrow restarts the time instead of adding to it: arrows at 0 and 0.06 seconds keep
        // the ball slow until about 0.16, not 0.2.
        slowTime = slowSeconds;
    }
}
