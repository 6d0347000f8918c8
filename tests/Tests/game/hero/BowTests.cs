using Assets.game.hero;
using Assets.game.user;
using Assets.Lib.observable;

namespace Tests.game.hero;

public class BowTests
{
    [Fact]
    public void Improvements_add_and_grades_double()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create();
        var bow = user.hero.bow;
        Assert.Equal((1000, 2000), (bow.view.attackPower.secondary, bow.view.nextEvolutionAttackPower.secondary));

        user.wallet.addGold(1000);
        for (var i = 0; i < 4; i++) improveSurely(bow);
        Assert.Equal((4, 5, 0), (bow.getImproveLevel(), bow.view.displayAttackPower, user.wallet.getGold()));
        Assert.Equal(20001, bow.improveCheck());

        user.wallet.addSouls(1_000_000);
        List<(BigInt, BigInt)> heard = [];
        bow.view.damageChanged += (old, now) => heard.Add((old, now));
        BigInt gain = 0;
        bow.evolved += (_, more) => gain = more;
        for (var i = 0; i < 3; i++) Assert.True(bow.tryEvolve(null));
        Assert.Equal([(5000, 10000), (10000, 20000), (20000, 40000)], heard);
        Assert.Equal(20000, gain);
        Assert.Null(bow.nextGrade);
        Assert.Equal(10001, bow.evolveCheck());

        bow.resetImproveForReincarnation();
        Assert.Equal((8000, 3), (bow.view.attackPower.primary, bow.getEvolveLevel()));
    }

    [Fact]
    public void A_grade_that_the_game_no_longer_has_keeps_its_power()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(tables => tables.add("d010", "id | name | level\n1 | a | 0\n2 | b | 1\n3 | c | 2\n4 | d | 3\n5 | e | 4"));
        user.startNew();
        user.wallet.addSouls(1_000_000);
        for (var i = 0; i < 4; i++) Assert.True(user.hero.bow.tryEvolve(null));
        Assert.True(user.requestSave(101));

        user = TestPlayer.create();
        Assert.True(user.loadLocal(null));
        var bow = user.hero.bow;
        Assert.Equal((16_000, 3, 10001), (bow.view.attackPower.primary, bow.currentGrade.boundRow.level, bow.evolveCheck()));
    }

    [Fact]
    public void A_failed_improvement_keeps_the_gold()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create();
        var bow = user.hero.bow;
        user.wallet.addGold(250);
        bow.view.improveChance.addModifier(_ => 0);
        var code = 0;
        Assert.True(bow.tryImprove(result => code = result.code));
        Assert.Equal((40002, 150, 1, 0), (code, user.wallet.getGold(), bow.failStreak, bow.getImproveLevel()));
        Assert.Equal(0, user.statistics.get(PlayCount.bowImprovements));

        bow.setImproveMethod(BowSection.LegendaryMethod);
        Assert.Equal(10103, bow.improveCheck());
    }

    [Theory]
    [InlineData(0, 1_000_000_000)]
    [InlineData(99, 10_000_000)]
    [InlineData(100, 9_990_000)]
    [InlineData(1_000, 999_900)]
    [InlineData(100_000, 10_000)]
    [InlineData(100_099, 9_999)]
    [InlineData(int.MaxValue, 1)]
    public void The_chance_falls_in_ever_smaller_steps(int level, long chance) =>
        Assert.Equal(chance, BowRules.improveChanceFor(level));

    [Fact]
    public void Gains_add_the_bonus_and_then_multiply()
    {
        using var world = new TestWorld();
        var stats = TestPlayer.create().hero.statsView;
        Assert.Equal((2000, 100, 100), (stats.attackIntervalMs(false), stats.applyTaxGoldBonus(100, false), stats.applyTownSoulBonus(100, false)));
        stats.goldGainBonus.addModifier(bonus => bonus + 500);
        stats.goldGainMultiplier.addModifier(factor => factor, factor => factor * 2);
        stats.killGoldMultiplier.addModifier(new ValueModifier<BigInt>().withMain(factor => factor * 3));
        Assert.Equal((150, 300, 900), (stats.applyGoldGain(100, true), stats.applyGoldGain(100, false), stats.applyKillGoldGain(100, false)));
        stats.killSoulMultiplier.addModifier(factor => factor * 2);
        Assert.Equal((100, 200), (stats.applySoulGain(100, false), stats.applyKillSoulGain(100, false)));
    }

    static void improveSurely(BowSection bow)
    {
        bow.view.improveChance.setGetter(() => 1_000_000_000);
        Assert.True(bow.tryImprove(result => Assert.Equal(1, result.code)));
    }
}
