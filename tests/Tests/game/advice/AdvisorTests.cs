using Assets.game.advice;
using Assets.game.user;
using Assets.game.user.shop;
using Assets.S.play.tutorial;

namespace Tests.game.advice;

public class AdvisorTests
{
    [Theory]
    [InlineData(4, 900)]
    [InlineData(30, 8000)]
    [InlineData(60, 300_000)]
    [InlineData(120, 40_000_000)]
    public void What_is_advised_helps_as_much_as_it_promises(long stage, long gold)
    {
        using var test = new TestWorld();
        var user = TestPlayer.createWithGameTables();
        user.clearStages(stage);
        var heard = new HashSet<(AdviceKind, long)>();
        for (var i = 0; i < 12; i++)
        {
            user.wallet.addGold(gold);
            var advice = Purchases.best(new Purchases(user).forGold(user.wallet.getGold().toDouble()));
            var before = user.hero.statsView.totalArrowDamage.toDouble();
            if (!follow(user, advice)) continue;
            heard.Add((advice.Kind, advice.Id));
            Assert.Equal(advice.Gain, Math.Log(user.hero.statsView.totalArrowDamage.toDouble() / before), 0.04);
        }
        Assert.True(heard.Count > 1, "It says the same again and again.");
    }

    [Fact]
    public void Skills_and_relics_add_what_their_rows_promise()
    {
        using var test = new TestWorld();
        var user = TestPlayer.createWithGameTables();
        var (hero, purchases) = (user.hero, new Purchases(user));
        user.clearStages(820);
        user.wallet.addSouls(1_000_000_000_000_000);
        user.wallet.addGems(10_000);
        hero.arrows.findArrow(1)!.setLevel(300);
        hero.bow.tryEvolve(null);
        foreach (var skill in new[] { 101, 601, 2011 }.Select(id => hero.skills.find(id)!)) expect(purchases.gainOf(skill), () => skill.levelUp(null));
        foreach (var relic in new[] { 101, 401 }.Select(id => hero.relics.find(id)!)) expect(purchases.gainOf(relic), () => relic.buy(null));
        user.wallet.spendGems(user.wallet.getGems() - 200);
        expect(Purchases.best(purchases.forGems(200)).Gain, () => hero.relics.find(101)!.levelUp(null) && hero.relics.find(101)!.levelUp(null) && hero.relics.find(101)!.levelUp(null));

        void expect(double gain, Func<bool> buy)
        {
            var before = hero.statsView.totalArrowDamage.toDouble();
            Assert.True(buy() && gain > 0);
            Assert.Equal(gain, Math.Log(hero.statsView.totalArrowDamage.toDouble() / before), 0.001);
        }
    }

    [Fact]
    public void The_advice_changes_when_it_was_followed()
    {
        using var test = new TestWorld();
        var user = TestPlayer.createWithGameTables();
        var glove = user.hero.relics.find(101)!;
        user.clearStages(33);
        Assert.Equal(AdviceKind.gift, find().Kind);
        foreach (var product in user.shop.catalogue.products)
            if (product is ResourcePack { isGift: true }) product.buy();
        Assert.Equal((AdviceKind.relic, glove.id), (find().Kind, find().Id));
        glove.buy(null);
        user.wallet.spendGems(user.wallet.getGems());
        Assert.Equal(AdviceKind.buff, find().Kind);
        user.buffs.findBuff((int)find().Id)!.purchase(false, 2001);
        Assert.Equal(AdviceKind.farm, find().Kind);
        user.hero.arrows.findArrow(1)!.setLevel(500);
        Assert.Equal(AdviceKind.mine, find().Kind);

        Advice find() => AdviceWords.newAdvisor().find();
    }

    [Fact]
    public void What_was_not_followed_gives_way_to_something_else_and_comes_back()
    {
        using var test = new TestWorld();
        var user = TestPlayer.createWithGameTables();
        user.clearStages(33);
        user.wallet.addGems(20);
        user.wallet.addGold(20_000);
        var heard = new List<long>();
        for (var i = 0; i < 9; i++)
        {
            AdviceWords.Heard.add(AdviceWords.newAdvisor().find());
            heard.Add(AdviceWords.Heard.last.Id + 1000 * (int)AdviceWords.Heard.last.Kind);
            Assert.True(i == 0 || heard[^2] != heard[^1], string.Join(' ', heard));
        }
        Assert.Contains(heard[0], heard.Skip(2));
        Assert.Equal(AdviceWords.Heard.last, AdviceWords.newAdvisor().find(repeats: true));
    }

    [Fact]
    public void One_press_brings_most_of_what_was_promised()
    {
        using var test = new TestWorld();
        var user = TestPlayer.createWithGameTables();
        var steel = user.hero.arrows.findArrow(1)!;
        user.wallet.addGold(700);
        var advice = new Purchases(user).forGold(700).Single(static offer => offer is { Kind: AdviceKind.arrow, Id: 1 });
        AdvisedStep.choose(user, advice);
        Assert.True(steel.levelUp(null));
        Assert.InRange(steel.level, 0.7 * Math.Exp(advice.Gain), Math.Exp(advice.Gain));
    }

    [Fact]
    public void Who_fells_monsters_with_every_arrow_needs_no_heavier_ones()
    {
        using var test = new TestWorld();
        var user = TestPlayer.createWithGameTables();
        var purchases = new Purchases(user);
        Assert.True(improving() > 1);
        purchases.Health = 1;
        Assert.Equal(0, improving());

        double improving() => purchases.forGold(100_000).Single(static offer => offer.Kind == AdviceKind.bow).Gain;
    }

    [Fact]
    public void Whom_only_armour_stops_hears_what_pierces_it()
    {
        using var test = new TestWorld();
        var user = TestPlayer.createWithGameTables();
        user.clearStages(300);
        user.wallet.addSouls(1_000_000);
        Assert.NotEqual(AdviceKind.pierce, AdviceWords.newAdvisor().find().Kind);
        user.hero.skills.find(101)!.setLevel(1_000_000, true);
        user.hero.arrows.findArrow(1)!.setLevel(1_000_000);
        Assert.Equal((AdviceKind.pierce, 501), (AdviceWords.newAdvisor().find().Kind, AdviceWords.newAdvisor().find().Id));
        Assert.NotEqual(AdviceKind.pierce, AdviceWords.newAdvisor().find(isOnTheWay: false).Kind);
        user.hero.skills.find(501)!.setLevel(60, true);
        Assert.NotEqual(AdviceKind.pierce, AdviceWords.newAdvisor().find().Kind);
    }

    /// <summary>Luck and later gold can't be compared with a promise.</summary>
    static bool follow(GameUserData user, Advice advice)
    {
        if (advice.Kind == AdviceKind.arrow)
        {
            var arrow = user.hero.arrows.findArrow((int)advice.Id)!;
            for (var done = arrow.isOwned || arrow.buy(null); done; done = arrow.levelUp(null)) { }
            return true;
        }
        if (advice.Kind == AdviceKind.bow)
            for (var i = 0; i < 40; i++) user.hero.bow.tryImprove(null);
        if (advice.Kind != AdviceKind.archery) return false;
        var skill = user.hero.archery.findById((int)advice.Id)!;
        for (var done = skill.isLearned || skill.learn(null); done; done = skill.levelUp(null)) { }
        return advice.Id is not (2 or 5);
    }
}
