using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

/// <summary>An arrow whose hit spreads where monsters come in crowds: all in reach take what the struck one takes.</summary>
public abstract class SplashArrow : ArrowBhv
{
    readonly List<MonsterObj> near = [];
    MonsterObj? struckMonster;
    DamageInfo? struckDamage;

    protected override bool strike(ContactRecord contact, MonsterObj monster)
    {
        struckMonster = monster;
        struckDamage = damageInfoFor(monster).calculate();
        var hurt = hitUnit(monster, struckDamage, pointOf(contact));
        (struckMonster, struckDamage) = (null, null);
        return hurt;
    }

    /// <summary>Hits all others within the width around x. It costs them one point of a shield.</summary>
    protected void splash(float x, float width)
    {
        if (!isCrowded) return;
        var info = (struckDamage ?? ArrowObj.makeDamageInfo().calculate()).setShieldDamage(1);
        // Who dies leaves the stage's list at once.
        near.AddRange(PlayBhv.StageBhv.MonsterCtrl.running.items);
        foreach (var monster in near)
            if (monster != struckMonster && monster.isRunningAlive && monster.overlapX(x, width)) strikeUnit(monster, info);
        near.Clear();
    }
}
