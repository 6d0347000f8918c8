namespace Assets.game.user.companion;

public sealed class CompanionHireOperation : CheckedQuery
{
    public int check(Companion companion) =>
        companion.isLocked ? RefusalCode.Locked
        : companion.isHired ? RefusalCode.WrongState
        : companion.root.wallet.getGems() < companion.getHireCost() ? RefusalCode.GemsShort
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
        trait == null ? RefusalCode.Missing
        : !companion.traits.contains(trait) ? RefusalCode.UnknownTrait
        : companion.isLocked || trait.isLocked ? RefusalCode.Locked
        : !companion.isHired ? RefusalCode.WrongState
        : companion.getLevel() < lowestLevel ? RefusalCode.LevelTooLow
        : trait.isMaxLevel ? RefusalCode.Complete
        : companion.root.wallet.getSouls() < trait.levelUpCost.getCost() ? RefusalCode.SoulsShort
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
