/*
 * Moves the vampire against the monster found by targeting and starts his two skills, which init
 * must have added before. The bar turns red when the explosion is cast under the boost.
 */
using Assets.S.play.stage.actor.unit.companion.skill;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion.kind;

/// <summary>The vampire goes among the monsters to drink, faster whenever he can.</summary>
public sealed class VampireCompanionKind : CompanionClassPart
{
    TransfusionExplosionSkill explosion = null!;
    BloodCirculationSkill circulation = null!;

    public override void init()
    {
        base.init();
        explosion = companion.skills.add(list => new TransfusionExplosionSkill(list));
        circulation = companion.skills.add(list => new BloodCirculationSkill(list));
    }

    protected override void fight()
    {
        if (companion.targeting.findMonster() is not { } monster) return;
        var reaches = explosion.inExplosionReach(monster);
        // Comes before the attack because a skill reads its casting time when it starts. The
        // circulation holds nothing of the companion, so it doesn't keep the explosion from
        // starting.
        if (reaches) circulation.tryStart();
        attack(monster, reaches ? explosion : null, explosion.range, 800);
    }

    protected override void refreshBar(CastingBarObj bar)
    {
        if (explosion.isCasting) showCast(bar, explosion, circulation.boosted ? Red : Yellow);
        else bar.setFill(0);
    }
}
