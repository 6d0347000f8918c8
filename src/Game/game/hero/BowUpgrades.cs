using Assets.data.table;
using Assets.game.user;

namespace Assets.game.hero;

/// <summary>The bow's two prices, reckoned when a level changes.</summary>
public sealed class BowUpgradeCosts(BowSection bow)
{
    /// <summary>In souls.</summary>
    public BigInt evolveCost { get; private set; }

    /// <summary>In gold, for each attempt.</summary>
    public BigInt improveCost { get; private set; }

    public void refresh()
    {
        refreshImproveCost();
        refreshEvolveCost();
    }

    public void refreshEvolveCost() => evolveCost = BowRules.evolveSoulCostFor(bow.getEvolveLevel());

    public void refreshImproveCost() => improveCost = BowRules.improveGoldCostFor(bow.getImproveLevel());
}

/// <summary>Raises the bow to its next grade. The result tells the attack power gained.</summary>
public sealed class BowEvolveRequest : CheckedQuery
{
    public int checkEvolve(BowSection bow) =>
        bow.isMaxEvolve ? RefusalCode.Complete
        : bow.root.wallet.getSouls() < bow.costs.evolveCost ? RefusalCode.SoulsShort
        : ResultCode.Success;

    public bool evolve(BowSection bow, BowData record, ResultCallback? callback)
    {
        if (!start(callback, checkEvolve(bow))) return false;
        if (!bow.root.wallet.spendSouls(bow.costs.evolveCost)) return fault(11050002);
        bow.raiseEvolving();
        var before = bow.view.attackPower.primary;
        record.evolveLevel.value++;
        bow.refreshGrades();
        bow.view.refresh();
        bow.costs.refreshEvolveCost();
        var gain = bow.view.attackPower.primary - before;
        bow.raiseEvolved(gain);
        return finish(successResult().put(ResNames.increasedAp, gain));
    }
}

/// <summary>One attempt to improve the bow. A failed one keeps the gold and ends with a code of its own.</summary>
public sealed class BowImproveRequest : CheckedQuery
{
    public int checkImprove(BowSection bow) =>
        bow.isMaxImprove ? RefusalCode.Complete
        : bow.root.wallet.getGold() < bow.costs.improveCost ? RefusalCode.GoldShort
        : bow.getImproveMethod() == BowSection.LegendaryMethod && !bow.forge.isForgeBuffActive ? RefusalCode.ForgeBuffNeeded
        : ResultCode.Success;

    public bool improve(BowSection bow, BowData record, SkillKind1502? skill, ResultCallback? callback)
    {
        if (!start(callback, checkImprove(bow))) return false;
        if (!bow.root.wallet.spendGold(bow.costs.improveCost)) return fault(11050001);
        bow.raiseImproveAttempting();
        var before = bow.view.attackPower.primary;
        if (!RateMath.PerBillion.rollChance(bow.view.improveChance.secondary))
        {
            record.failStreak.value = RateMath.addCapped(record.failStreak.value, 1);
            bow.raiseImproveFailed();
            return finishCode(RefusalCode.RollFailed);
        }
        var steps = skill is { level: > 0 } ? 1 + skill.rollExtraLevels() : 1;
        record.improveLevel.value = RateMath.addCapped(record.improveLevel.value, steps);
        record.failStreak.value = 0;
        bow.onImproved();
        return finish(successResult().put(ResNames.increasedAp, bow.view.attackPower.primary - before));
    }
}
