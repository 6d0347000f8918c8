using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>Chooses whom a companion attacks and whom he heals.</summary>
public sealed class CompanionTargeting : OwnedObj<CompanionObj>
{
    readonly Predicate<MonsterObj> isAhead;

    public CompanionTargeting(CompanionObj owner) : base(owner) =>
        isAhead = monster => monster.x >= owner.x && owner.canDamage(monster);

    /// <summary>The nearest one before him, else the nearest of all.</summary>
    public MonsterObj? findMonster()
    {
        var monsters = PlayBhv.StageBhv.MonsterCtrl.running;
        return monsters.findXClosest(liveOwner, isAhead) ?? monsters.findXClosest(liveOwner);
    }

    /// <summary>Of all companions who are hurt, himself included, the one who stands farthest in front.</summary>
    public CompanionObj? findAllyToHeal()
    {
        CompanionObj? best = null;
        var allies = PlayBhv.StageBhv.CompanionCtrl.companions;
        for (var i = 0; i < allies.Count; i++)
            if (allies[i] is { isRunningAlive: true } ally && ally.hitPoints.current < ally.hitPoints.maximum && !(best?.x >= ally.x)) best = ally;
        return best;
    }
}
