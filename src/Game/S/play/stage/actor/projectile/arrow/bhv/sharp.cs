using Assets.game.arrow;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

/// <summary>Marks a monster; the marks make the next sharp arrows stronger.</summary>
public sealed class sharp : ArrowBhv
{
    const float markSeconds = 30;

    SharpArrowStats sharpModel => (SharpArrowStats)stats;

    protected override DamageInfo damageInfoFor(UnitObj target)
    {
        var info = base.damageInfoFor(target);
        var marks = target.statusEffects.stacksOf<TargetMark>();
        return info.setBaseDamage(info.baseDamage + RateMath.mulPerMille(info.baseDamage, sharpModel.bonusDamagePerMille.secondary * marks));
    }

    protected override void onHurt(MonsterObj monster)
    {
        if (monster.statusEffects.apply<TargetMark>(null, sharpModel.maxMarks.secondary) is not { } mark) return;
        mark.duration = markSeconds;
        mark.restartTimer();
    }
}

public sealed class TargetMark : StatusEffect
{
    public TargetMark() => name = "target";
}
