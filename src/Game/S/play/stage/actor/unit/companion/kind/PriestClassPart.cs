/*
 * Decides in each call of fight between healing and cursing, with skills that init must have added
 * before. Healing comes first, and the bar shows whichever of the two is being cast.
 */
using Assets.S.play.stage.actor.unit.companion.skill;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion.kind;

/// <summary>The priest heals companions who are hurt, and curses monsters meanwhile.</summary>
public sealed class PriestClassPart : CompanionClassPart
{
    PriestCurseSkill curse = null!;
    PriestHealingSkill heal = null!;

    public override void init()
    {
        base.init();
        curse = companion.skills.add(list => new PriestCurseSkill(list));
        heal = companion.skills.add(list => new PriestHealingSkill(list));
    }

    protected override void fight()
    {
        // Only a heal that really starts ends the turn. While he still walks to the hurt one, or
        // the start fails, the curse gets its chance below.
        if (heal.canStart && companion.targeting.findAllyToHeal() is { } ally)
        {
            if (heal.inRange(ally))
            {
                stop();
                if (heal.tryStartOn(ally)) return;
            }
            else approach(ally, heal.range);
        }
        if (companion.targeting.findMonster() is { } monster) attack(monster, curse.inRange(monster) ? curse : null, curse.range);
    }

    protected override void refreshBar(CastingBarObj bar)
    {
        if (curse.isCasting) showCast(bar, curse, Yellow);
        else if (heal.isCasting) showCast(bar, heal, Green);
        else bar.setFill(0);
    }
}
