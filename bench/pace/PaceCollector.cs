using Assets.game.user;
using Assets.game.user.buff;
using Assets.game.user.shop;

namespace Bench.pace;

/// <summary>Collects what is due and starts buffs. For an advert he has patience only now and then.</summary>
sealed class PaceCollector(GameUserData user, PaceHabit habit, PaceDiary diary)
{
    /// <summary>The first people are worth a moment's patience.</summary>
    const int firstPeople = 5;

    /// <summary>Buffs, the best first.</summary>
    static readonly int[] wanted = [Buff.GameSpeed, 121, 1001, 1011, Buff.Forge, 101, 111];

    double time, lastAdvert;

    /// <param name="now">Seconds played.</param>
    /// <param name="townWorth">For so many souls, as a logarithm, he gives the town away.</param>
    public void visit(double now, double townWorth)
    {
        time = now;
        var offlineGold = user.stage.stageProgress.offlineGold;
        take("calendar", () => user.attendance.active?.claim(null) == true);
        take("absence", () => watch(true, () => offlineGold.claim(true, null)) || offlineGold.claim(false, null));
        foreach (var tutorial in user.tutorial.tutorials) take("tutorial", tutorial.claimTutorialReward);
        if (user.town.population >= firstPeople) take("taxes", () => user.town.collectTax(null));
        startBuffs();
        foreach (var quest in user.quests.quests) take("quests", () => watch(quest.needsAd, () => quest.claim(null)));
        foreach (var product in user.shop.catalogue.products)
            if (product is ResourcePack { price: { gemPrice: 0, isForeign: false } price }) take("gifts", () => watch(price.advert, product.buy));
        if (user.town.canReincarnateTown && Worth.ln(user.town.reincarnationSouls) > townWorth) take("town", () => user.town.reincarnateTown(null));
    }

    void startBuffs()
    {
        foreach (var buff in wanted.Select(id => user.buffs.findBuff(id)!))
            foreach (var option in buff.content.levelRows ?? [])
            {
                var price = user.shop.catalogue.findProduct(option.productId)!.price;
                if (price.gemPrice > 0 && !(habit.PaysForBuffs && price.gemPrice * 10 <= user.wallet.getGems())) continue;
                if (take($"buff {buff.content.boundRow.name}", () => watch(price.advert, () => buff.purchase(false, option.productId)))) diary.spendGems("buffs", price.gemPrice);
            }
    }

    bool take(string source, Func<bool> claim)
    {
        diary.Source = source;
        if (!claim()) return false;
        diary.note(source);
        return true;
    }

    bool watch(bool isAdvert, Func<bool> begin)
    {
        if (isAdvert && time - lastAdvert < habit.AdvertsEvery || !begin()) return false;
        if (isAdvert) lastAdvert = time;
        return true;
    }
}
