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
    const double press = 0.6, moment = 1, run = 3, wayBack = 20;

    const int energyWave = 2;

    readonly Purchases purchases = new(user);
    readonly Farming farming = new(user.hero.statsView, monsters);
    Advice best, kept;
    double worth;

    /// <summary>The last stage won.</summary>
    long stage => user.stage.stageProgress.clearedStage;

    /// <summary>Before it can be defended, the menu shows neither it nor the quests.</summary>
    bool hasTown => !user.stage.townDefense.isLocked;

    /// <param name="shown">What the player reads already gives way only to something clearly better.</param>
    public Advice find(Advice shown = default)
    {
        (best, worth, kept) = (default, 0, shown);
        considerGold();
        considerGems();
        considerSouls();
        consider(purchases.forNothing(), press);
        if (user.hero.spells.find(energyWave) is { isLocked: false, canCast: true }) consider(new(AdviceKind.wave, energyWave, strengthOfAStage()), moment);
        return best;
    }

    /// <summary>The stage that pays best while the player looks away.</summary>
    public long bestStage() => farming.bestStage(stage);

    void consider(Advice advice, double minutes)
    {
        const double clearly = 1.3;
        var value = advice.Gain / minutes * (advice.isSame(kept) ? clearly : 1);
        if (value > worth) (best, worth) = (advice, value);
    }

    /// <summary>What the purse buys, and what would fill it.</summary>
    void considerGold()
    {
        var purse = user.wallet.getGold().toDouble();
        var bought = purchases.forGold(purse);
        consider(bought, moment);
        if (hasTown && user.town.canCollectTax) earn(AdviceKind.taxes, 0, user.town.taxGold.toDouble(), press);
        if (user.stage.dungeonList.dungeonById(RouletteDungeonSection.Id) is { isLocked: false } mine && mine.entryComponent.getFreeTickets() > 0)
            earn(AdviceKind.mine, mine.dungeonId, farming.goldOfMine(mine.levelComponent.getFloorLevel(mine.levelComponent.getSelectedFloor())), run);
        var easier = bestStage();
        earn(AdviceKind.farm, easier, run * (farming.goldPerMinute(easier) - farming.goldOfTrying(stage + 1)), run, least: 0.2);

        void earn(AdviceKind kind, long id, double gold, double minutes, double least = 0)
        {
            if (gold > 0 && purchases.forGold(purse + gold).Gain - bought.Gain is var gain && gain > least) consider(new(kind, id, gain), minutes);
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
        foreach (var quest in hasTown ? user.quests.quests : [])
            if (quest is { needsAd: false, canClaim: true }) rewards += quest.reward;
        take(AdviceKind.quests, rewards);

        void take(AdviceKind kind, int gems) => consider(new(kind, gems, purchases.forGems(purse + gems).Gain - bought.Gain), press);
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
