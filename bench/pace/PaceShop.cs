using Assets.game.tables;
using Assets.game.user;
using Assets.game.user.companion;
using Assets.Lib.core;
using Assets.Lib.query;

namespace Bench.pace;

/// <summary>Buys what gives most for its price: each thing is tried on and taken back.</summary>
sealed class PaceShop(GameUserData user, PaceHabit habit, PaceDiary diary)
{
    const double forgeSeconds = 3, shopSeconds = 3, forgesAMinute = 60, savesGems = 600;

    /// <summary>What he hasn't tried yet tempts him by itself.</summary>
    const double curiosity = 0.05;

    /// <summary>With an hourglass each doubles the bow again and again, but only every fifth day.</summary>
    const double companionGain = 0.6;

    const int bowTrait = 101, quiver = 101;

    readonly Queue<(double Time, double Gold)> earned = [];
    readonly Queue<PaceWish> wishes = new(habit.Wishes);
    double time, forgeFree, gemsForFun;

    /// <summary>A new player without wishes keeps his gems until he has lost for the first time.</summary>
    public bool WasBeaten { get; set; } = habit.Wishes.Count > 0;

    public void listen()
    {
        user.wallet.goldGained += amount => earned.Enqueue((time, Math.Exp(Worth.ln(amount))));
        user.wallet.gemsGained += amount => gemsForFun += Math.Exp(Worth.ln(amount)) / 10;
    }

    public void visit(double now)
    {
        time = now;
        while (earned.Count > 0 && earned.Peek().Time < now - 60) earned.Dequeue();
        var goldOfMinute = earned.Sum(gain => gain.Gold);
        // Where it costs next to nothing, the forge is never cold.
        while (forgeFree <= time && Math.Exp(Worth.ln(user.hero.bow.costs.improveCost)) * forgesAMinute <= goldOfMinute && improve()) { }
        for (var i = 0; i < 5 && buyBest(forGold(), user.wallet.getGold(), goldOfMinute); i++) { }
        // The next ones are a whole life away.
        for (var i = 0; i < 3 && buyBest(forSouls(), user.wallet.getSouls(), 0); i++) { }
        while (wishes.TryPeek(out var wish) && fulfil(wish)) wishes.Dequeue();
        if (WasBeaten && wishes.Count == 0) buyBest(forGems(), user.wallet.getGems(), savesGems);
        enchant();
        foreach (var companion in user.companions.getCompanions())
            if (companion.traits.find(bowTrait) is { } trait && companion.reincarnate(trait, null)) diary.note("a companion's new life");
    }

    /// <summary>Waits for something better when it can soon be had.</summary>
    static bool buyBest(IEnumerable<Offer> offers, BigInt purse, double soon)
    {
        var money = Math.Exp(Worth.ln(purse));
        var best = offers.Where(offer => offer.Gain > 0 && offer.Price <= money + soon).DefaultIfEmpty().MaxBy(offer => offer.Gain / Math.Max(1, offer.Price));
        return best.Buy != null && best.Price <= money && best.Buy();
    }

    IEnumerable<Offer> forGold()
    {
        var (bow, purse) = (user.hero.bow, user.wallet.getGold());
        if (forgeFree <= time) yield return new(bow.costs.improveCost, Math.Log((bow.getImproveLevel() + 2d) / (bow.getImproveLevel() + 1)) * bow.view.improveChance.secondary / 1e9, improve);
        foreach (var arrow in user.hero.arrows.arrows)
        {
            if (arrow.isLocked) continue;
            if (!arrow.isOwned)
            {
                var more = Math.Log(1 + Math.Exp(Worth.ln(arrow.stats.currentDps) - Worth.ln(user.hero.statsView.totalArrowDamage)));
                yield return new(arrow.levelUpPlan.buyPrice, more, () => noted($"{arrow.assetName} arrow", arrow.buy(null)));
                continue;
            }
            choose(arrow.levelUpAmount, arrow.levelUpPlan, purse);
            var (from, to) = (arrow.level, arrow.levelUpPlan.targetLevel);
            yield return new(arrow.levelUpPlan.levelUpCost, Worth.gain(user, () => arrow.setLevel(to), () => arrow.setLevel(from)), () => noted("arrow levels", arrow.levelUp(null)));
        }
        foreach (var skill in user.hero.archery.skills)
        {
            if (skill.isLocked || skill.isMaxLevel) continue;
            if (!skill.isLearned)
            {
                yield return new(skill.prices.learnPrice, curiosity + Worth.gain(user, () => skill.setLearnState(1), () => skill.clearLearnState()), () => noted($"archery {skill.info.boundRow.name}", skill.learn(null)));
                continue;
            }
            choose(skill.levelUpAmount, skill.prices, purse);
            var (from, to) = (skill.level, skill.prices.targetLevel);
            yield return new(skill.prices.levelUpPrice, Worth.gain(user, () => skill.setLevel(to, true), () => skill.setLevel(from, false)), () => noted("archery levels", skill.levelUp(null)));
        }
    }

    IEnumerable<Offer> forSouls()
    {
        var (bow, purse) = (user.hero.bow, user.wallet.getSouls());
        if (purse < 1) yield break;
        if (!bow.isMaxEvolve) yield return new(bow.costs.evolveCost, Worth.ln(bow.view.nextEvolutionAttackPower.secondary) - Worth.ln(bow.view.attackPower.secondary), () => noted($"bow {bow.getEvolveLevel() + 1}", bow.tryEvolve(null)));
        foreach (var skill in user.hero.skills.skills)
        {
            if (skill.isLocked || skill.isMaxLevel) continue;
            choose(skill.stepSelector, skill.costCalculator, purse);
            var (from, to) = (skill.level, skill.costCalculator.targetLevel);
            yield return new(skill.costCalculator.totalCost, Worth.gain(user, () => skill.setLevel(to, true), () => skill.setLevel(from, false)), () => noted($"skill {skill.name}", skill.levelUp(null)));
        }
        if (user.reincarnation.reincarnationCount < 1) yield break;
        foreach (var arrow in user.hero.arrows.arrows)
        {
            if (!arrow.isOwned) continue;
            choose(arrow.legendaryUpAmount, arrow.legendaryPlan, purse);
            var (from, to) = (arrow.legendaryLevel, arrow.legendaryPlan.targetLevel);
            yield return new(arrow.legendaryPlan.soulCost, Worth.gain(user, () => arrow.setLegendaryLevel(to), () => arrow.setLegendaryLevel(from)), () => noted("legendary arrows", arrow.legendaryUp(null)));
        }
    }

    IEnumerable<Offer> forGems()
    {
        foreach (var relic in user.hero.relics.relics)
        {
            if (relic.isLocked || relic.isOwned && relic.isMaxLevel) continue;
            var gain = relic.isOwned ? Worth.gain(user, () => relic.setLevel(relic.level + 1, false), () => relic.setLevel(relic.level - 1, false)) : newRelic(relic.id);
            var price = relic.isOwned ? relic.levelUpCost.levelUpGemCost : relic.levelUpCost.gemPrice;
            yield return new(price, gain, () => paid("relics", price, noted($"relic {relic.info.boundRow.name}", relic.isOwned ? relic.levelUp(null) : relic.buy(null))));
        }
        foreach (var companion in user.companions.getCompanions())
        {
            if (companion.isLocked) continue;
            var price = companion.isHired ? 0 : companion.getHireCost();
            if (companion.equipment.hourglass is { isBought: false } hourglass) yield return new((BigInt)(price + hourglass.getPrice()), companionGain, () => hire(companion, hourglass, price));
            if (companion.equipment.getEquipment().First(static piece => piece.id == quiver) is { isBought: false } doubling)
                yield return new((BigInt)(price + doubling.getPrice()), Math.Log(2), () => hire(companion, doubling, price));
        }
        foreach (var skin in user.hero.skins.skins)
            if (skin is { isOwned: false, canBuy: true, product: { } product }) yield return forFun($"skin {skin.row.boundRow.name}", product.price.gemPrice, () => skin.buy(null));
        foreach (var companion in user.companions.getCompanions())
            foreach (var piece in companion.equipment.getEquipment())
                if (companion.isHired && piece.canBuyNow) yield return forFun($"{companion.info.boundRow.name}'s {piece.info.boundRow.name}", piece.getPrice(), () => piece.buy(null));
    }

    bool fulfil(PaceWish wish)
    {
        var companions = user.companions.getCompanions();
        return wish switch
        {
            PaceWish.Skin => user.hero.skins.skins.FirstOrDefault(static skin => skin is { isOwned: false, canBuy: true }) is { } skin && paid("wishes", skin.product!.price.gemPrice, noted("a skin", skin.buy(null))),
            PaceWish.Spell => user.hero.spells.spells.Where(static spell => spell.canLevelUp).MinBy(static spell => spell.level) is { } spell && paid("wishes", spell.levelUpPrice, noted("a spell's level", spell.levelUp(null))),
            PaceWish.Companion => companions.FirstOrDefault(static companion => !companion.isLocked && !companion.isHired) is { } companion && paid("wishes", companion.getHireCost(), noted($"companion {companion.info.boundRow.name}", companion.hire(null))),
            _ => companions.Where(static companion => companion.isHired).SelectMany(static companion => companion.equipment.getEquipment()).Where(static piece => piece.canBuyNow).MinBy(static piece => piece.getPrice()) is { } piece
                && paid("wishes", piece.getPrice(), noted("equipment", piece.buy(null))),
        };
    }

    /// <summary>Looks and trifles are paid from a purse of their own.</summary>
    Offer forFun(string what, int price, Func<bool> buy) => new((BigInt)price, price <= gemsForFun ? 100 : 0, () =>
    {
        gemsForFun -= price;
        return paid("fun", price, noted(what, buy()));
    });

    /// <summary>
    /// Relics can't be tried on. Twice the damage is what the first gems are for, then twice the gold and the souls, then
    /// a bow that improves twice as fast.
    /// </summary>
    static double newRelic(int id) => id switch { 101 => 10, 201 or 601 => 1, 1001 or 1101 => 0.35, _ => 0.1 };

    bool improve()
    {
        forgeFree = Math.Max(forgeFree, time - shopSeconds) + (user.hero.bow.forge.isForgeBuffActive ? 1 : forgeSeconds);
        return user.hero.bow.tryImprove(null);
    }

    bool hire(Companion companion, CompanionEquipment piece, int price) =>
        (companion.isHired || paid("companions", price, noted($"companion {companion.info.boundRow.name}", companion.hire(null)))) && paid(piece.info.boundRow.name, piece.getPrice(), piece.buy(null));

    /// <summary>Only for a small part of the souls: it takes hours.</summary>
    void enchant()
    {
        var enchanting = user.hero.arrows.enchanting;
        if (enchanting.isBusy) return;
        var cheapest = user.hero.arrows.arrows.Where(static arrow => arrow.isOwned).SelectMany(static arrow => arrow.enchants.enchants)
            .Where(enchant => enchanting.startCheck(enchant) == ResultCode.Success).MinBy(static enchant => Worth.ln(enchant.soulPrice));
        if (cheapest != null && cheapest.soulPrice * 10 <= user.wallet.getSouls()) noted($"enchantment {cheapest.info.boundRow.name}", enchanting.startEnchant(cheapest, null));
    }

    /// <summary>As many levels at once as a twentieth of the purse pays.</summary>
    static void choose(LevelStepSelector selector, LevelUpPlan plan, BigInt purse)
    {
        foreach (var step in (ReadOnlySpan<int>)[100, 25, 5, 1])
        {
            if (!selector.isStepAllowed(step)) continue;
            selector.selectStep(step);
            if (plan.totalCost * 20 <= purse) return;
        }
    }

    bool noted(string what, bool done)
    {
        if (done) diary.note(what);
        return done;
    }

    bool paid(string what, BigInt price, bool done)
    {
        if (done) diary.spendGems(what, Math.Exp(Worth.ln(price)));
        return done;
    }

    readonly record struct Offer(double Price, double Gain, Func<bool> Buy)
    {
        public Offer(BigInt price, double gain, Func<bool> buy) : this(Math.Exp(Worth.ln(price)), gain, buy) { }
    }
}
