/*
 * Shortens the casting and cooldown times of the explosion skill for as long as a status effect
 * lasts. Firing puts the effect on the companion; its onStart calls applyBoost and its onEnd calls
 * removeBoost. The modifiers go into the saved skill's own numbers, so they have to be taken back
 * when the effect or the battle is over.
 */
using Assets.Framework.res;
using Assets.game.user.companion;
using Assets.Lib.observable;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>For a while the vampire drinks faster.</summary>
public sealed class BloodCirculationSkill : CompanionSkill
{
    const string sign = "companion_skill/vampire_blood_circulation";
    const float signHeight = 10;

    readonly CompanionSkill401001 explosion;
    readonly CompanionSkill401002 data;
    /// <summary>
    /// Each takes timeCut, in thousandths, off a time and stops at 0: with 300, a time of 2000
    /// becomes 1400.
    /// </summary>
    readonly ValueModifier<long> castCut, cooldownCut;
    SpriteEffect? shown;

    public BloodCirculationSkill(CompanionSkillList list) : this(list, list.saved<CompanionSkill401002>()) { }

    BloodCirculationSkill(CompanionSkillList list, CompanionSkill401002 data) : base(list, data, SkillHolds.none)
    {
        this.data = data;
        explosion = list.saved<CompanionSkill401001>();
        (castCut, cooldownCut) = (cut(), cut());
    }

    /// <summary>The effect lasts.</summary>
    public bool boosted { get; private set; }

    /// <summary>
    /// Only the skill's own work is this short. The boost runs on the effect's timer.
    /// </summary>
    protected override float fireDuration => 0.1f;

    protected internal override void detach()
    {
        explosion.castingTime.removeModifier(castCut);
        explosion.coolTime.removeModifier(cooldownCut);
        boosted = false;
    }

    protected override void onFireBegin()
    {
        // The callback hands the effect its skill, without which onStart and onEnd couldn't reach
        // the boost.
        if (companion.statusEffects.applyOnce<BloodCirculationEffect>(made => made.skill = this) is not { } effect) return;
        // From milliseconds to seconds: 5000 gives 5.
        effect.duration = data.duration.secondary * 0.001f;
        effect.restartTimer();
    }

    /// <summary>
    /// The boost hangs on the effect, so stopping takes the effect off instead of touching the
    /// numbers here.
    /// </summary>
    protected override void onStop() => companion.statusEffects.removeAll<BloodCirculationEffect>();

    protected override void onRelease() => NamedResCache<FxSprDefine>.remove(sign);

    internal void applyBoost()
    {
        boosted = true;
        explosion.castingTime.addModifier(castCut);
        explosion.coolTime.addModifier(cooldownCut);
        // The sign doesn't finish with its animation, so removeBoost has to finish it.
        shown = SkillFx.hang(sign, companion, companion.liveBhv.Size.Y + signHeight, -1).setFinishOnAniEnd(false);
    }

    internal void removeBoost()
    {
        detach();
        EffectEntity.release(ref shown, companion)?.finish();
    }

    /// <summary>It passes, so what he is without it stays readable.</summary>
    ValueModifier<long> cut() =>
        new ValueModifier<long>().withSecondary(time => Math.Max(0, time - RateMath.mulPerMille(time, data.timeCut.secondary)));
}

public sealed class BloodCirculationEffect : StatusEffect
{
    internal BloodCirculationSkill skill = null!;

    protected override void onStart()
    {
        base.onStart();
        skill.applyBoost();
    }

    protected override void onEnd()
    {
        base.onEnd();
        skill.removeBoost();
    }
}
