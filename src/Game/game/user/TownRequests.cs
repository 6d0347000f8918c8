using Assets.data.table;
using Assets.game.hero;

namespace Assets.game.user;

/// <summary>Brings the taxes into the wallet. The result tells the gold.</summary>
public sealed class CollectTaxRequest : CheckedQuery
{
    public int check(TownSection town, TownRecord record) =>
        !record.taxReady.value ? RefusalCode.NotNow
        : BigInt.isPositive(town.taxGold) ? ResultCode.Success
        : RefusalCode.NothingToCollect;

    public bool run(TownSection town, TownRecord record, ResultCallback? callback)
    {
        town.recomputeTaxGold();
        town.recomputeTaxInterval();
        if (!start(callback, check(town, record))) return false;
        var gold = town.taxGold;
        town.root.wallet.addGold(gold);
        record.taxCollections.value = RateMath.addCapped(record.taxCollections.value, 1);
        record.taxReady.value = false;
        record.taxTimer.startWait(town.taxInterval, true);
        town.root.statistics.add(PlayTotal.taxGold, gold);
        return finish(successResult().put(ResNames.amount, gold));
    }
}

/// <summary>Turns the people of the town into souls; the town begins anew. The result tells the souls.</summary>
public sealed class TownReincarnateRequest : CheckedQuery
{
    public int check(TownSection town) =>
        town.root.reincarnation.reincarnationCount <= 0 ? RefusalCode.ReincarnationNeeded
        : BigInt.isZeroOrNegative(town.population) ? RefusalCode.NobodyInTown
        : BigInt.isZeroOrNegative(town.reincarnationSouls) ? RefusalCode.NoSouls
        : ResultCode.Success;

    public bool run(TownSection town, TownRecord record, SkillKind3001? influenceSkill, ResultCallback? callback)
    {
        town.recomputeReincarnationSouls();
        if (!start(callback, check(town))) return false;
        var souls = town.reincarnationSouls;
        town.root.wallet.addSouls(souls);
        town.setPopulation(0, true);
        town.setInfluence(influenceSkill?.townStartLevel ?? 1);
        record.townReincarnations.value = RateMath.addCapped(record.townReincarnations.value, 1);
        town.root.statistics.add(PlayTotal.townSouls, souls);
        town.raiseReincarnated();
        return finish(successResult().put(ResNames.rewardSoul, souls));
    }
}
