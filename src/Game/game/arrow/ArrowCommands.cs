using Assets.game.user;

namespace Assets.game.arrow;

public sealed class BuyArrowCommand : CheckedQuery
{
    public int check(ArrowSection arrow) =>
        arrow.isLocked ? RefusalCode.Locked
        : !arrow.isNotOwned ? RefusalCode.WrongState
        : arrow.root.wallet.getGold() < arrow.levelUpPlan.buyPrice ? RefusalCode.GoldShort
        : ResultCode.Success;

    public bool run(ArrowSection arrow, ResultCallback? callback)
    {
        if (!start(callback, check(arrow))) return false;
        if (!arrow.root.wallet.spendGold(arrow.levelUpPlan.buyPrice)) return fault(11060005);
        arrow.setOwnState(ArrowSection.Owned);
        arrow.notifyBought();
        return succeed();
    }
}

/// <summary>Raises the level by the chosen step.</summary>
public sealed class LevelUpArrowCommand : CheckedQuery
{
    public int check(ArrowSection arrow) =>
        !arrow.isOwned ? RefusalCode.WrongState
        : arrow.isMaxLevel ? RefusalCode.Complete
        : arrow.isLocked ? RefusalCode.Locked
        : arrow.root.wallet.getGold() < arrow.levelUpPlan.levelUpCost ? RefusalCode.GoldShort
        : ResultCode.Success;

    public bool run(ArrowSection arrow, ResultCallback? callback)
    {
        if (!start(callback, check(arrow))) return false;
        var (old, target) = (arrow.level, arrow.levelUpPlan.targetLevel);
        if (target <= old) return fault(11060002);
        if (!arrow.root.wallet.spendGold(arrow.levelUpPlan.levelUpCost)) return fault(11060001);
        arrow.setLevel(target);
        arrow.notifyLevelGained(target - old);
        return succeed();
    }
}

/// <summary>Raises the legendary level by the chosen step.</summary>
public sealed class LegendaryUpArrowCommand : CheckedQuery
{
    public int check(ArrowSection arrow) =>
        arrow.root.reincarnation.reincarnationCount == 0 ? RefusalCode.ReincarnationNeeded
        : !arrow.isOwned ? RefusalCode.WrongState
        : arrow.isLocked ? RefusalCode.Locked
        : arrow.isMaxLegendaryLevel ? RefusalCode.Complete
        : arrow.root.wallet.getSouls() < arrow.legendaryPlan.soulCost ? RefusalCode.SoulsShort
        : ResultCode.Success;

    public bool run(ArrowSection arrow, ResultCallback? callback)
    {
        if (!start(callback, check(arrow))) return false;
        var (old, target) = (arrow.legendaryLevel, arrow.legendaryPlan.targetLegendaryLevel);
        if (target <= old) return fault(11060004);
        if (!arrow.root.wallet.spendSouls(arrow.legendaryPlan.soulCost)) return fault(11060003);
        arrow.setLegendaryLevel(target);
        arrow.notifyLegendaryLevelGained(target - old);
        return succeed();
    }
}
