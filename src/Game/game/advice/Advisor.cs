using Assets.game.stage;
using Assets.game.user;
using Assets.game.user.shop;

namespace Assets.game.advice;

/// <summary>
/// Finds what helps the player most now, among all that he can reach. What counts is how much harder the hero hits for
/// each minute that it takes. It only reckons: nothing is bought or tried on.
/// </summary>
public sealed class Advisor(GameUserData user, MonsterRules monsters)
{
    // Minutes.
    const double moment = 0.5, run = 3, wayBack = 30;

    const int energyWave = 2;

    readonly Purchases purchases = new(user);
    readonly Farming farming = new(user.hero.statsView, monsters);
    Advice best;
    double worth;

    /// <summary>The last stage won.</summary>
    long stage => user.stage.stageProgress.clearedStage;

    public Advice find()
    {
        (best, worth) = (default, 0);
        considerGold();
        considerGems();
        considerSouls();
        consider(purchases.forNothing(), moment);
        if (user.hero.spells.find(energyWave) is { isLocked: false, canCast: true }) consider(new(AdviceKind.wave, energyWave, strengthOfAStage()), moment);
        return best;
    }

    /// <summary>The stage that pays best while the player looks away.</summary>
    public long bestStage() => farming.bestStage(stage);

    void consider(Advice advice, double minutes)
    {
        if (advice.Gain / minutes > worth) (best, worth) = (advice, advice.Gain / minutes);
    }

    /// <summary>What the purse buys, and what would fill it.</summary>
    void considerGold()
    {
        var purse = user.wallet.getGold().toDouble();
        var bought = purchases.forGold(purse);
        consider(bought, moment);
        if (user.town.canCollectTax) earn(AdviceKind.taxes, 0, user.town.taxGold.toDouble(), moment);
        if (user.stage.dungeonList.dungeonById(RouletteDungeonSection.Id) is { isLocked: false } mine && mine.entryComponent.getFreeTickets() > 0)
            earn(AdviceKind.mine, mine.dungeonId, farming.goldOfMine(mine.levelComponent.getFloorLevel(mine.levelComponent.getSelectedFloor())), run);
        var easier = bestStage();
        earn(AdviceKind.farm, easier, run * (farming.goldPerMinute(easier) - farming.goldOfTrying(stage + 1)), run);

        void earn(AdviceKind kind, long id, double gold, double minutes)
        {
            if (gold > 0) consider(new(kind, id, purchases.forGold(purse + gold).Gain - bought.Gain), minutes);
        }
    }

    /// <summary>What they buy, and where more of them wait.</summary>
    void considerGems()
    {
        var purse = user.wallet.getGems().toDouble();
        var bought = purchases.forGems(purse);
        consider(bought, moment);
        var gifts = 0;
        foreach (var product in user.shop.catalogue.products)
            if (product is ResourcePack { isGift: true } gift) gifts += gift.gems + gift.gemBonus;
        take(AdviceKind.gift, gifts);
        var rewards = 0;
        foreach (var quest in user.quests.quests)
            if (quest is { needsAd: false, canClaim: true }) rewards += quest.reward;
        take(AdviceKind.quests, rewards);

        void take(AdviceKind kind, int gems) => consider(new(kind, gems, purchases.forGems(purse + gems).Gain - bought.Gain), moment);
    }

    /// <summary>What they buy, and what those of the next life would, with the gifts that wait for it in the shop.</summary>
    void considerSouls()
    {
        var purse = user.wallet.getSouls().toDouble();
        var bought = purchases.forSouls(purse, user.reincarnation.reincarnationCount > 0);
        consider(bought, moment);
        if (!user.reincarnation.canReincarnate) return;
        purse += user.reincarnation.pendingSouls.toDouble();
        foreach (var product in user.shop.catalogue.products)
            if (product is ResourcePack { price.isFree: true, remaining: > 0 } gift) purse += gift.soulsTotal.toDouble();
        consider(new(AdviceKind.newLife, 0, purchases.forSouls(purse, hasLived: true).Gain - bought.Gain), wayBack);
    }

    /// <summary>What one stage more asks for, which is what a fight is worth that is won by a spell.</summary>
    double strengthOfAStage()
    {
        const int stages = 10;
        return Math.Log(farming.health(stage + stages) / farming.health(stage + 1)) / (stages - 1);
    }
}
