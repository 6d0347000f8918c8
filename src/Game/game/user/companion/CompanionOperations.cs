namespace Assets.game.user.companion;

/// <summary>How a purchase for a companion can end, beside the codes of every query.</summary>
public static class CompanionCode
{
    public const int NoTrait = 201;
    public const int UnknownTrait = 404;

    /// <summary>Hired or bought already; or not hired yet, when a trait is to be improved.</summary>
    public const int WrongState = 1011;
    public const int Maximum = 10001;
    public const int LevelTooLow = 10002;
    public const int Locked = 10011;

    /// <summary>Only hired companions wear equipment.</summary>
    public const int NotHired = 10107;
    public const int GemsShort = 20002;
    public const int SoulsShort = 20003;
}

public sealed class CompanionHireOperation : CheckedQuery
{
    public int check(Companion companion) =>
        companion.isLocked ? CompanionCode.Locked
        : companion.isHired ? CompanionCode.WrongState
        : companion.root.wallet.getGems() < companion.getHireCost() ? CompanionCode.GemsShort
        : ResultCode.Success;

    public bool run(Companion companion, ResultCallback? callback)
    {
        if (!start(callback, check(companion))) return false;
        if (!companion.root.wallet.spendGems(companion.getHireCost())) return fault(13000001);
        companion.join(companion.getHireCost());
        return succeed();
    }
}

public sealed class CompanionReincarnateOperation : CheckedQuery
{
    const long lowestLevel = 30;

    public int check(Companion companion, CompanionTrait? trait) =>
        trait == null ? CompanionCode.NoTrait
        : !companion.traits.contains(trait) ? CompanionCode.UnknownTrait
        : companion.isLocked || trait.isLocked ? CompanionCode.Locked
        : !companion.isHired ? CompanionCode.WrongState
        : companion.getLevel() < lowestLevel ? CompanionCode.LevelTooLow
        : trait.isMaxLevel ? CompanionCode.Maximum
        : companion.root.wallet.getSouls() < trait.levelUpCost.getCost() ? CompanionCode.SoulsShort
        : ResultCode.Success;

    public bool run(Companion companion, CompanionTrait? trait, ResultCallback? callback)
    {
        if (!start(callback, check(companion, trait))) return false;
        var next = trait!.levelUpCost.getNextLevel();
        if (next <= trait.getLevel()) return fault(13010002);
        if (!companion.root.wallet.spendSouls(trait.levelUpCost.getCost())) return fault(13010001);
        trait.setLevel(next, false);
        companion.beginAnew(trait);
        return succeed();
    }
}
