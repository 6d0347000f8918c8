using Assets.game.hero;
using Assets.game.stage;
using Assets.game.user;
using Assets.game.user.shop;

namespace Assets.game.advice;

/// <summary>
/// Finds what helps the player most now, among all that he can reach. What counts is how much harder the hero hits for
/// each minute that it takes. It only reckons: nothing is bought or tried on.
/// </summary>
public sealed class Advisor(GameUserData user, MonsterRules monsters, AdviceMemory heard)
{
    // Minutes.
    const double press = 0.6, moment = 1, harvest = 3, run = 4, wayBack = 12;

    const double gemsAMinute = 5;

    /// <summary>Stages ahead of who wins.</summary>
    const int soon = 10;

    /// <summary>Spells. Each makes a ball harmless in its own way, and the fight goes on as long again.</summary>
    public const int EnergyWave = 2, StageRoots = 103;

    readonly Purchases purchases = new(user);
    readonly Farming farming = new(user.hero.statsView, monsters);
    Advice best;
    double worth, least;
    bool repeats;

    /// <summary>The last stage won.</summary>
    long stage => user.stage.stageProgress.clearedStage;

    /// <summary>Before it can be defended, the menu shows neither it nor the quests.</summary>
    bool hasTown => !user.stage.townDefense.isLocked;

    /// <summary>What can be taken in the shop now.</summary>
    IEnumerable<ResourcePack> gifts => user.shop.catalogue.products.OfType<ResourcePack>().Where(static pack => pack.isGift);

    /// <param name="repeats">What he heard last holds until he has followed it or something is clearly better.</param>
    /// <param name="isOnTheWay">False in town, whose monsters may be of quite another level than the next stage.</param>
    /// <param name="least">For who wins: he needs no help in the fight, and only what brings so much is worth a stop. 0 for who doesn't.</param>
    public Advice find(bool repeats = false, bool isOnTheWay = true, double least = 0)
    {
        var isWinning = least > 0;
        // Who could win ten times over and stands all the same hits nothing but armour.
        if (isOnTheWay && !isWinning && farming.fightsNeeded(stage + 1) < 0.1 && purchases.forArmour() is { Kind: AdviceKind.pierce } cure) return cure;
        (best, worth, this.repeats, this.least) = (default, 0, repeats, least);
        purchases.Health = isWinning ? farming.health(stage + soon) : double.PositiveInfinity;
        considerGold(isWinning);
        considerGems();
        considerSouls();
        consider(purchases.forNothing(isWinning), press);
        if (!isWinning) considerSpells();
        return best;
    }

    /// <summary>The stage that pays best while the player looks away.</summary>
    public long bestStage() => farming.bestStage(stage);

    void consider(Advice advice, double minutes)
    {
        const double worthAWord = 0.03, clearly = 1.3;
        if (advice.Gain < least || advice.Gain / minutes < worthAWord) return;
        var isLast = repeats && advice.isSame(heard.last) && advice.Done == heard.last.Done;
        var value = advice.Gain / minutes * (isLast ? clearly : heard.weightOf(advice));
        if (value > worth) (best, worth) = (advice, value);
    }

    /// <summary>Answers what helps most, whether he has heard it or not.</summary>
    double consider(IEnumerable<Advice> offers)
    {
        var most = 0.0;
        foreach (var offer in offers)
        {
            consider(offer, moment);
            most = Math.Max(most, offer.Gain);
        }
        return most;
    }

    /// <summary>What the purse buys, and what would fill it.</summary>
    void considerGold(bool isWinning)
    {
        var purse = user.wallet.getGold().toDouble();
        var bought = consider(purchases.forGold(purse));
        if (hasTown && user.town.canCollectTax) earn(new(AdviceKind.taxes, Done: user.town.taxCollections), user.town.taxGold.toDouble(), press);
        if (user.stage.dungeonList.dungeonById(RouletteDungeonSection.Id) is { isLocked: false, entryComponent: var entry } mine && entry.getTotalTickets() > 0)
        {
            var price = entry.getFreeTickets() > 0 ? 0 : entry.getGemPrice();
            var floor = mine.levelComponent.getFloorLevel(mine.levelComponent.getProposedFloor());
            if (price <= (isWinning ? 0 : user.wallet.getGems())) earn(new(AdviceKind.mine, Amount: (long)price.toDouble(), Done: entry.getTotalTickets()), farming.goldOfMine(floor, run), run + price.toDouble() / gemsAMinute);
        }
        if (isWinning) return;
        var easier = bestStage();
        earn(new(AdviceKind.farm, Amount: easier), harvest * (farming.goldPerMinute(easier) - farming.goldOfTrying(stage + 1)), harvest, least: 0.2);

        void earn(Advice advice, double gold, double minutes, double least = 0)
        {
            if (gold > 0 && Purchases.best(purchases.forGold(purse + gold)).Gain - bought is var gain && gain > least) consider(advice with { Gain = gain }, minutes);
        }
    }

    /// <summary>What they buy, and where more of them wait.</summary>
    void considerGems()
    {
        var purse = user.wallet.getGems().toDouble();
        var bought = consider(purchases.forGems(purse));
        take(AdviceKind.gift, gifts.Sum(static gift => gift.gems + gift.gemBonus));
        var rewards = 0;
        foreach (var quest in hasTown ? user.quests.quests : [])
            if (quest is { needsAd: false, canClaim: true }) rewards += quest.reward;
        take(AdviceKind.quests, rewards);
        // Where nothing helps at once, they bring him nearer to what does.
        if (rewards > 0 && best.Kind == AdviceKind.none && least == 0) best = new(AdviceKind.quests, Amount: rewards);

        void take(AdviceKind kind, int gems) => consider(new(kind, 0, Purchases.best(purchases.forGems(purse + gems)).Gain - bought, gems), press);
    }

    /// <summary>What they buy, and what those of the next life would, with the gifts that wait for it in the shop.</summary>
    void considerSouls()
    {
        var purse = user.wallet.getSouls().toDouble();
        var hasLived = user.reincarnation.reincarnationCount > 0;
        var bought = consider(purchases.forSouls(purse, hasLived));
        var given = gifts.Sum(static gift => gift.soulsTotal.toDouble());
        if (given > 0) consider(new(AdviceKind.gift, Gain: Purchases.best(purchases.forSouls(purse + given, hasLived)).Gain - bought), press);
        if (!user.reincarnation.canReincarnate) return;
        purse += user.reincarnation.pendingSouls.toDouble();
        foreach (var product in user.shop.catalogue.products)
            if (product is ResourcePack { price.isFree: true, remaining: > 0 } gift) purse += gift.soulsTotal.toDouble();
        consider(new(AdviceKind.newLife, 0, Purchases.best(purchases.forSouls(purse, hasLived: true)).Gain - bought), wayBack);
    }

    /// <summary>One that would win the next stage, which is worth less than to win all that follow.</summary>
    void considerSpells()
    {
        const double asLongAgain = 2, once = 0.3;
        if (farming.fightsNeeded(stage + 1) > asLongAgain) return;
        var ready = find(EnergyWave) ?? find(StageRoots);
        if (ready != null) consider(new(AdviceKind.spell, ready.id, once * Math.Log(asLongAgain), Done: ready.castCount), moment);

        Spell? find(int id) => user.hero.spells.find(id) is { isLocked: false, canCast: true } spell ? spell : null;
    }
}
