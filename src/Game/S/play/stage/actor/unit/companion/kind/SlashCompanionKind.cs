/*
 * Drives the swordfighter: init adds both skills, fight sends the combo at the monster found by
 * targeting, and the guard is never started here because it starts itself.
 */
using Assets.S.play.stage.actor.unit.companion.skill;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion.kind;

/// <summary>The swordfighter cuts at whom he reaches. His bar shows when he is ready again.</summary>
public sealed class SlashCompanionKind : CompanionClassPart
{
    ComboSlashSkill combo = null!;

    protected override Color barColor => Color.hex("F08A30");

    public override void init()
    {
        base.init();
        combo = companion.skills.add(list => new ComboSlashSkill(list));
        companion.skills.add(list => new GuardSkill(list));
    }

    protected override void fight()
    {
        if (companion.targeting.findMonster() is { } monster) attack(monster, combo.inRange(monster) ? combo : null, combo.range);
    }

    /// <summary>
    /// Empty while a charge is left. With none, it shows the rest of the wait, which shrinks
    /// towards 0 as the next charge comes.
    /// </summary>
    protected override void refreshBar(CastingBarObj bar) => bar.setFill(combo.charges < 1 ? combo.cooldownRatio : 0);
}
