using Assets.game.hero;

namespace Tests.game.hero;

public class RelicTests
{
    // The number that the relic raises while it is owned, at level 1 and at level 3, and what it says then.
    [Theory]
    [InlineData(101, 1000, 2000, 4000, "4x")]
    [InlineData(201, 1000, 2000, 4000, "4x")]
    [InlineData(401, 1000, 1150, 1450, "45%")]
    [InlineData(501, 0, 10, 30, "3%")]
    [InlineData(601, 1000, 2000, 4000, "4x")]
    [InlineData(701, 200, 250, 350, "15%")]
    [InlineData(801, 0, 1, 3, "3")]
    [InlineData(1001, 1_000_000_000, 2_000_000_000, 4_000_000_000, "4x")]
    [InlineData(1101, 1, 2, 4, "4x")]
    [InlineData(2001, 1000, 2000, 4000, "4x")]
    public void Each_kind_raises_its_number(int id, long without, long first, long third, string values)
    {
        using var world = new TestWorld();
        var hero = TestPlayer.create(HeroTables.add).hero;
        var relic = hero.relics.find(id)!;
        Assert.Equal(without, number());
        relic.setOwnedState(RelicSection.Owned);
        Assert.Equal(first, number());
        relic.setLevel(3, false);
        Assert.Equal((third, values), (number(), HeroTables.values(relic.description)));
        Assert.NotEqual(relic.description, relic.nextDescription);

        BigInt number() => id switch
        {
            101 => hero.bow.view.sharedFactor.secondary,
            201 => hero.statsView.goldGainMultiplier.secondary,
            401 => hero.statsView.critDamage.secondary,
            501 => hero.statsView.goldOnHitChance.secondary,
            601 => hero.statsView.soulGainMultiplier.secondary,
            701 => hero.statsView.stageRollChance.secondary,
            801 => hero.statsView.monsterRewardBonus.secondary,
            1001 => hero.bow.view.improveChance.secondary,
            1101 => hero.skills.findKind<SkillKind1502>()!.minCount.secondary,
            _ => hero.statsView.specialRewardMultiplier.secondary,
        };
    }

    [Fact]
    public void Gems_buy_a_relic_and_its_levels()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        var relic = user.hero.relics.find(401)!;
        Assert.Equal((20002, 1011), (relic.buyCheck, relic.levelUpCheck));

        var heard = 0;
        user.hero.relics.eventRelicChanged += _ => heard++;
        user.wallet.addGems(50 + 4 * 30);
        Assert.True(relic.buy(null));
        Assert.Equal((true, 1, 1011), (relic.isOwned, relic.level, relic.buyCheck));
        Assert.False(relic.setOwnedState(RelicSection.NotOwned));
        for (var i = 0; i < 4; i++) Assert.True(relic.levelUp(null));
        Assert.Equal((5, 0, 4), (relic.level, user.wallet.getGems(), heard));
        Assert.Equal((10001, relic.description), (relic.levelUpCheck, relic.nextDescription));
    }
}
