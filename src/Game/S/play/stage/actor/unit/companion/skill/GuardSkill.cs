/*
 * Adds weight to the companion for as long as his shield gauge is above 0. The skill watches the
 * gauge itself: in the ready state it starts once there is a shield, and while firing it cancels
 * once there is none, which makes it ready for the next shield.
 */
using Assets.game.user.companion;
using Assets.Lib.observable;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>Behind his shield the swordfighter is heavier. It works by itself.</summary>
public sealed class GuardSkill : CompanionSkill
{
    readonly ValueModifier<int> heavier;

    public GuardSkill(CompanionSkillList list) : this(list, list.saved<CompanionSkill101002>()) { }

    GuardSkill(CompanionSkillList list, CompanionSkill101002 data) : base(list, data, SkillHolds.none) =>
        heavier = new ValueModifier<int>().withSecondary(weight => weight + data.weightBonus.secondary);

    bool hasShield => companion.shieldGauge.getCur() > 0;

    protected internal override void detach() => companion.stats.weight.removeModifier(heavier);

    protected override void onUpdateReady()
    {
        if (hasShield) tryStart();
    }

    protected override void onFireBegin() => companion.stats.weight.addModifier(heavier);

    protected override void onUpdateFiring(float dt)
    {
        if (!hasShield) cancel();
    }

    /// <summary>
    /// Each way out of firing leads here, a stop as well as a cancel, so the weight doesn't stay on
    /// or pile up with the next start.
    /// </summary>
    protected override void onFireEnd() => detach();
}
