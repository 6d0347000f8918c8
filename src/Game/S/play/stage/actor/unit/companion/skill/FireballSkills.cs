/*
 * Throws the wizard's balls in two phases. During the cast, embers grow at his staff; during
 * firing, the "fire" event of the "cast" animation puts them out and launches a projectile.
 * ThrowingSkill does all of this, and its two heirs differ in their numbers and in when they may
 * start. Each common fireball reports to the great one through the skill list, which frees the
 * great one after enough of them.
 */
using Assets.Framework.res;
using Assets.game.user.companion;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>The wizard throws a ball that flies straight and bursts.</summary>
public abstract class ThrowingSkill : CompanionSkill
{
    public const string Burst = "hit/FireBall_Explosion";

    const string embers = "companion_skill/wizard_gather";
    const int reserved = 2;
    const float height = 60;

    readonly CompanionAttackSkill data;
    SpriteEffect? gathering;

    protected ThrowingSkill(CompanionSkillList list, CompanionAttackSkill data) : base(list, data, SkillHolds.attack)
    {
        this.data = data;
        damage = new(data.attackStats);
        reserveProjectiles(reserved);
    }

    public SkillDamageBuilder damage { get; }

    /// <summary>Force with which a ball throws monsters back.</summary>
    public int knockbackPower => data.attackStats.effectTime.secondary;

    public override int range => data.range.secondary;

    public override int projectileStrength => data.attackStats.hitCount.secondary;

    protected override float fireDuration => 1;

    /// <summary>From the companion to where the ball leaves his hand.</summary>
    protected abstract float ahead { get; }

    /// <summary>Embers gather at his staff until the ball leaves it.</summary>
    protected override void onUpdateCasting()
    {
        // A figure without the staff point shows no embers, and the search is repeated at the next
        // step.
        if (gathering == null)
        {
            if (figure.Data.point("staff", "staff") is not { } staff) return;
            gathering = PlayBhv.StageBhv.SprFx.play(embers).setFinishOnAniEnd(false).follow(companion).attachToPoint(figure, staff, followRotation: false);
            gathering.show();
        }
        // Grows from 0.35 to full size; half way through the cast it is 0.675.
        var size = 0.35f + 0.65f * castProgress;
        if (gathering.isFollowing(companion)) gathering.setScale(size, size);
    }

    protected override void onCastEnd()
    {
        // A completed cast has progress 1 and keeps its embers until the ball leaves. Only a cast
        // broken off puts them out here.
        if (castProgress < 1) putOut();
    }

    /// <summary>
    /// Listens before the base class asks for the cast pose, so the event can't come too early.
    /// </summary>
    protected override void onFireBegin() => figure.Happened += onAnimationEvent;

    protected override void onFireEnd()
    {
        figure.Happened -= onAnimationEvent;
        // Needed for a throw that ends before its event has come.
        putOut();
    }

    protected override void onRelease()
    {
        PlayBhv.StageBhv.ParticleFx.unload(Burst);
        NamedResCache<FxSprDefine>.remove(embers);
    }

    void onAnimationEvent(string animation, string name)
    {
        if (animation != "cast" || name != "fire") return;
        putOut();
        // The start is mirrored with his look: at x 100 and 70 ahead, the ball begins at 170 to
        // the right or at 30 to the left.
        launch(new(companion.x + ahead * facing, height, companion.lane), new(facing, 0, 0));
    }

    void putOut() => EffectEntity.release(ref gathering, companion)?.finish();
}

public sealed class FireballSkill(CompanionSkillList list) : ThrowingSkill(list, list.saved<CompanionSkill201001>())
{
    protected override float ahead => 70;

    protected override void onFireBegin()
    {
        base.onFireBegin();
        // Counts when firing begins, not when the ball leaves, so a throw broken off in between
        // counts as well. A companion without the great fireball has nothing to count.
        liveOwner.get<GreatFireballSkill>()?.countFire();
    }
}

/// <summary>Can be thrown after so many of the others.</summary>
public sealed class GreatFireballSkill : ThrowingSkill
{
    readonly CompanionSkill201002 data;
    /// <summary>
    /// Common fireballs since the last great one or the last stop.
    /// </summary>
    int greatFireballProgress;

    public GreatFireballSkill(CompanionSkillList list) : this(list, list.saved<CompanionSkill201002>()) { }

    GreatFireballSkill(CompanionSkillList list, CompanionSkill201002 data) : base(list, data) => this.data = data;

    /// <summary>
    /// With 3 needed, the third fireball already fulfils this as it begins to fire, but the great
    /// one must wait until that throw no longer blocks him.
    /// </summary>
    public override bool canStart => base.canStart && greatFireballProgress >= data.fireballsNeeded.secondary;

    protected override float ahead => 90;

    public void countFire() => greatFireballProgress++;

    protected override void onStop() => greatFireballProgress = 0;

    protected override void onFireBegin()
    {
        base.onFireBegin();
        // Fireballs beyond the number needed aren't carried over.
        greatFireballProgress = 0;
    }
}
