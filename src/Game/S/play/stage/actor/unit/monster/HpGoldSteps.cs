namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>Pays gold each time a monster's hit points fall below another of some equal steps.</summary>
public sealed class HpGoldSteps(MonsterAi owner) : OwnedObj<MonsterAi>(owner)
{
    int steps;
    int remaining;
    int killMultiplier;
    float stepFraction;

    public HpGoldSteps configure(int steps)
    {
        this.steps = steps;
        stepFraction = 1f / steps;
        return this;
    }

    /// <summary>What the kill pays, compared with a step.</summary>
    public HpGoldSteps setKillMultiplier(int factor)
    {
        killMultiplier = factor;
        return this;
    }

    public void rearm() => remaining = steps;

    public void clear() => remaining = 0;

    /// <summary>Answers how many steps it paid. A first hit pays the first.</summary>
    public int onDamaged()
    {
        var paid = 0;
        while (remaining > 0 && liveOwner.liveOwner.hitPoints.ratio() < stepFraction * remaining)
        {
            remaining--;
            liveOwner.giveGold(1, 1, 2 * paid++);
        }
        return paid;
    }

    /// <summary>The steps that weren't paid yet, and the kill.</summary>
    public int killGoldCount(int count) => remaining + count * killMultiplier;
}
