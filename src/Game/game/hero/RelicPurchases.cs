using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.hero;

/// <summary>The prices of a relic, in gems. Levels are bought one at a time.</summary>
public sealed class RelicLevelUpCost : LevelUpPlan
{
    readonly RelicSection relic;

    public RelicLevelUpCost(RelicSection relic) : base(null)
    {
        this.relic = relic;
        useFlatCost(relic.info.boundRow.levelUpCost);
    }

    public BigInt gemPrice => relic.info.boundRow.gemCost;

    public BigInt levelUpGemCost => totalCost;

    protected override long level => relic.level;

    protected override long maxLevel => relic.maxLevel;
}

public sealed class RelicBuyRequest : CheckedQuery
{
    public int checkBuy(RelicSection relic) =>
        relic.isLocked ? RefusalCode.Locked
        : relic.isOwned ? RefusalCode.WrongState
        : relic.root.wallet.getGems() < relic.levelUpCost.gemPrice ? RefusalCode.GemsShort
        : ResultCode.Success;

    public bool buy(RelicSection relic, ResultCallback? callback)
    {
        if (!start(callback, checkBuy(relic))) return false;
        if (!relic.root.wallet.spendGems(relic.levelUpCost.gemPrice)) return fault(11040003);
        relic.setOwnedState(RelicSection.Owned);
        return succeed();
    }
}

public sealed class RelicLevelUpRequest : CheckedQuery
{
    public int checkLevelUp(RelicSection relic) =>
        !relic.isOwned ? RefusalCode.WrongState
        : relic.isLocked ? RefusalCode.Locked
        : relic.isMaxLevel ? RefusalCode.Complete
        : relic.root.wallet.getGems() < relic.levelUpCost.levelUpGemCost ? RefusalCode.GemsShort
        : ResultCode.Success;

    public bool levelUp(RelicSection relic, ResultCallback? callback)
    {
        if (!start(callback, checkLevelUp(relic))) return false;
        var target = (int)relic.levelUpCost.targetLevel;
        if (target <= relic.level) return fault(11040002);
        if (!relic.root.wallet.spendGems(relic.levelUpCost.levelUpGemCost)) return fault(11040001);
        relic.setLevel(target, false);
        relic.notifyLevelUp();
        return succeed();
    }
}
