using Assets.game.arrow;
using Assets.game.user;

namespace Tests.game.arrow;

public class ArrowTests
{
    // All arrows with an attack of 1, at level 1, with a new bow.
    [Theory]
    [InlineData(1, 500, "100%")]
    [InlineData(2, 587, "80% 10% 1.5s 25%")]
    [InlineData(3, 750, "150%")]
    [InlineData(5, 500, "100%")]
    [InlineData(6, 500, "100% 1.5s 25% 10%")]
    [InlineData(7, 500, "50% 150% 10%")]
    [InlineData(8, 525, "15% 1s 90% 10% 99")]
    [InlineData(9, 593, "100% 5% 5")]
    [InlineData(10, 613, "50% 1s 75% 10% 1.5s 35%")]
    [InlineData(11, 666, "50% 150% 100%")]
    [InlineData(12, 525, "100% 5% 100%")]
    public void Each_kind_has_its_damage_and_its_words(int kind, long dps, string values)
    {
        using var world = new TestWorld();
        var arrow = TestPlayer.create().hero.arrows.findArrow(kind)!;
        Assert.Equal((dps, dps), (arrow.stats.currentDps, arrow.stats.baseDps));
        var words = arrow.description.Split(' ').Where(word => !word.StartsWith('{'));
        Assert.Equal(values, string.Join(' ', words.Select(word => word.Replace("[ffff00]", "").Replace("[-]", ""))));
    }

    [Fact]
    public void Gold_buys_arrows_and_levels()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create();
        var (steel, ice) = (user.hero.arrows.findArrow(1)!, user.hero.arrows.findArrow(6)!);
        Assert.Equal((10, true, false), (steel.levelUpPlan.levelUpCost, steel.isOwned, ice.isOwned));
        Assert.Equal(1011, codeOf(steel.buy));
        Assert.Equal(20001, codeOf(ice.buy));

        List<long> gained = [];
        user.hero.arrows.levelGained += (_, levels) => gained.Add(levels);
        steel.levelUpAmount.selectStep(25);
        Assert.Equal("[ffff00]100%[-] {1} {2} {3} {4} {5} {mps}", steel.description);
        Assert.StartsWith("[ffff00]100%[-][00ffff](+2500%)[-]", steel.nextLevelDescription);
        user.wallet.addGold(3250 + 4);
        Assert.Equal(1, codeOf(steel.levelUp));
        Assert.Equal((26, 26_000, 4), (steel.level, steel.stats.hitDamage.secondary, user.wallet.getGold()));
        Assert.Equal([25], gained);
        Assert.Equal(25, user.statistics.get(PlayTotal.arrowLevels));

        BigInt total = 0;
        user.hero.statsView.eventTotalArrowDamageChanged += (_, now) => total = now;
        user.wallet.addGold(1);
        Assert.Equal(4, ice.levelUpPlan.buyPrice);          // 5, and a little less for its coefficient
        Assert.Equal(1, codeOf(ice.buy));
        Assert.Equal(13_000 + 500, total);
        Assert.Equal(10101, codeOf(steel.legendaryUp));
    }

    [Fact]
    public void Legendary_levels_multiply()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create();
        var arrow = user.hero.arrows.findArrow(1)!;
        Assert.Equal(1, arrow.legendaryPlan.soulCost);
        arrow.legendaryUpAmount.selectStep(100);
        Assert.Equal((5050, 100), (arrow.legendaryPlan.soulCost, arrow.legendaryPlan.factorGain));
        user.reincarnation.data!.setLong(101, 1);
        user.wallet.addSouls(50_000);
        Assert.Equal(1, codeOf(arrow.legendaryUp));
        Assert.Equal((100, 50_000 - 5050), (arrow.legendaryLevel, user.wallet.getSouls()));
        arrow.setLegendaryLevel(5);
        Assert.Equal((2000, 1000), (arrow.stats.hitDamage.secondary, arrow.stats.currentDps));
        Assert.True(arrow.setLevel(long.MaxValue));
        Assert.Equal((true, 0, arrow.description), (arrow.isMaxLevel, arrow.levelUpPlan.levelUpCost, arrow.nextLevelDescription));
    }

    // Position to go to, from which, how, and the kinds in their new order.
    [Theory]
    [InlineData(2, 5, FiringOrderMode.insertAfter, "1 3 5 6 2 7 8 9 10 11 12", 4)]
    [InlineData(5, 2, FiringOrderMode.insertBefore, "1 6 2 3 5 7 8 9 10 11 12", 4)]
    [InlineData(11, 1, FiringOrderMode.insertAfter, "12 2 3 5 6 7 8 9 10 11 1", 2)]
    [InlineData(3, 4, FiringOrderMode.swap, "1 2 5 3 6 7 8 9 10 11 12", 2)]
    [InlineData(3, 4, FiringOrderMode.assignIfFree, "1 2 3 5 6 7 8 9 10 11 12", 0)]
    [InlineData(3, 12, FiringOrderMode.insertBefore, "1 2 3 5 6 7 8 9 10 11 12", 0)]
    public void Arrows_make_room_for_one_that_moves(int from, int to, FiringOrderMode mode, string order, int events)
    {
        using var world = new TestWorld();
        var arrows = TestPlayer.create().hero.arrows;
        var heard = 0;
        arrows.firingOrderChanged += (_, how) => heard++;
        Assert.Equal(events > 0, arrows.arrows.First(arrow => arrow.firingOrder == from).setFiringOrder(to, mode));
        Assert.Equal(order, string.Join(' ', arrows.arrows.OrderBy(arrow => arrow.firingOrder).Select(arrow => arrow.kindId)));
        Assert.Equal(events, heard);
    }

    [Fact]
    public void Slow_arrows_are_as_strong_and_the_hero_speeds_all_up()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(tables => tables.add("d060", """
            id | name  | baseDamage | firingCycleMin | firingCycleMax | stack | coefficient
            1  | steel | 10         | 2              | 4              | 1     | 3000
            2  | bomb  | 1          | 1              | 1              | 1     | 1000
            4  | none  | 1          | 1              | 1              | 1     | 1000
            5  | swarm | 10         | 3              | 3              | 3     | 2000
            """));
        Assert.Equal([2, 5, 1], user.hero.arrows.arrows.Select(arrow => arrow.kindId));
        var (steel, swarm) = (user.hero.arrows.findArrow(1)!.stats, user.hero.arrows.findArrow(5)!.stats);
        Assert.Equal((30_000, 675, 5625), (steel.attackCoefficient, steel.shotsPerHour(false), steel.currentDps));
        Assert.Equal((10_000, 1800, 5000), (swarm.attackCoefficient, swarm.shotsPerHour(false), swarm.currentDps));

        var hero = user.hero.statsView;
        hero.attackSpeed.addModifier(speed => speed, speed => speed + 1800);
        Assert.Equal((5625, 11250), (steel.baseDps, steel.currentDps));
        hero.extraShotChance.addModifier(_ => 1000);
        Assert.Equal(3600, steel.shotsPerHour(false));
        hero.critChance.addModifier(_ => 500);
        Assert.Equal(45_000, steel.withCriticalHits(30_000, false));
        Assert.Equal(500, steel.critChance.secondary);
        hero.critChance.addModifier(_ => 1500);
        Assert.Equal(75_000, steel.withCriticalHits(30_000, false));
    }

    static int codeOf(Func<ResultCallback, bool> action)
    {
        var code = -1;
        action(result => code = result.code);
        return code;
    }
}
