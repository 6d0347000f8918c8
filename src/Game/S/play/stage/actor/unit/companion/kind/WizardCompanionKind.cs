/*
 * Picks one of two fireball skills for the monster found by targeting and shows the cast of either
 * on the bar. Both skills must have been added by init before fight runs.
 */
using Assets.S.play.stage.actor.unit.companion.skill;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion.kind;

/// <summary>The wizard throws fireballs, and a great one whenever he can.</summary>
public sealed class WizardCompanionKind : CompanionClassPart
{
    FireballSkill fireball = null!;
    GreatFireballSkill greatFireball = null!;

    public override void init()
    {
        base.init();
        fireball = companion.skills.add(list => new FireballSkill(list));
        greatFireball = companion.skills.add(list => new GreatFireballSkill(list));
    }

    protected override void fight()
    {
        if (companion.targeting.findMonster() is not { } monster) return;
        // The great one is chosen only when it can start at once, otherwise it would keep the
        // common one from being thrown. Out of reach of both there is no skill, only the range to
        // aim for.
        CompanionSkill? skill = greatFireball.canStart && greatFireball.inRange(monster) ? greatFireball : fireball.inRange(monster) ? fireball : null;
        attack(monster, skill, fireball.range);
    }

    protected override void refreshBar(CastingBarObj bar)
    {
        if (fireball.isCasting) showCast(bar, fireball, Yellow);
        else if (greatFireball.isCasting) showCast(bar, greatFireball, Red);
        else bar.setFill(0);
    }
}
