namespace Assets.game.arrow;

/// <summary>How the purchases of an arrow can end, beside the codes of every query.</summary>
public static class ArrowCode
{
    /// <summary>Owned already, or not owned yet.</summary>
    public const int WrongState = 1011;
    public const int Maximum = 10001;
    public const int Locked = 10011;
    public const int ReincarnationNeeded = 10101;
    public const int GoldShort = 20001;
    public const int SoulsShort = 20003;
}

public sealed class BuyArrowCommand : CheckedQuery
{
    public int check(ArrowSection arrow) =>
        arrow.isLocked ? ArrowCode.Locked
        : !arrow.isNotOwned ? ArrowCode.WrongState
        : arrow.root.wallet.getGold() < arrow.levelUpPlan.buyPrice ? ArrowCode.GoldShort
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
        !arrow.isOwned ? ArrowCode.WrongState
        : arrow.isMaxLevel ? ArrowCode.Maximum
        : arrow.isLocked ? ArrowCode.Locked
        : arrow.root.wallet.getGold() < arrow.levelUpPlan.levelUpCost ? ArrowCode.GoldShort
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
        arrow.root.reincarnation.reincarnationCount == 0 ? ArrowCode.ReincarnationNeeded
        : !arrow.isOwned ? ArrowCode.WrongState
        : arrow.isLocked ? ArrowCode.Locked
        : arrow.isMaxLegendaryLevel ? ArrowCode.Maximum
        : arrow.root.wallet.getSouls() < arrow.legendaryPlan.soulCost ? ArrowCode.SoulsShort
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
