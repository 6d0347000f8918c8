using Assets.game.hero;
using Assets.game.tables;

namespace Tests.game.hero;

public class SkillTests
{
    // A level, the number that the skill raises then, and the values in the description.
    [Theory]
    [InlineData(101, 150, 7000, "600%")]
    [InlineData(201, 120, 8000, "700%")]
    [InlineData(401, 2, 150, "50 20%")]
    [InlineData(501, 5, 50, "5%")]
    [InlineData(601, 3, 30, "3%")]
    [InlineData(701, 3, 30, "3%")]
    [InlineData(801, 3, 30, "3%")]
    [InlineData(901, 3, 30, "3%")]
    [InlineData(911, 3, 33, "0.3%")]
    [InlineData(912, 3, 30, "3%")]
    [InlineData(913, 3, 90, "9%")]
    [InlineData(914, 3, 150, "15%")]
    [InlineData(1001, 3, 19, "0.9% 1.9%")]
    [InlineData(1101, 3, 6, "0.6% 5x")]
    [InlineData(1201, 3, 1300, "30%")]
    [InlineData(1301, 3, 230, "3% 23%")]
    [InlineData(1501, 4, 5_000_000_000, "5x")]
    [InlineData(1502, 3, 7, "1 7")]
    [InlineData(1601, 3, 30, "3%")]
    [InlineData(1602, 3, 1300, "30%")]
    [InlineData(1701, 150, 1_000_000, "1,000a")]
    [InlineData(2011, 3, 2800, "90% 180%")]
    [InlineData(2021, 3, 4, "4x")]
    public void Each_kind_raises_its_number(int id, long level, long number, string values)
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        user.wallet.addSouls(1_000_000);
        for (var i = 0; i < 2; i++) Assert.True(user.hero.bow.tryEvolve(null));

        var skill = user.hero.skills.find(id)!;
        Assert.True(skill.setLevel(level, false));
        Assert.Equal((number, values), (numberOf(user.hero, skill), HeroTables.values(skill.currentText)));
        Assert.Contains("[00ffff](+", skill.nextText);

        skill.setLevel(0, false);
        Assert.StartsWith("[00ffff]", skill.currentText);
        Assert.Equal(skill.currentText, skill.nextText);
    }

    // The stage whose price the fourth level has, and the share of it.
    [Theory]
    [InlineData(401, 159, 500)]
    [InlineData(701, 125, 250)]
    [InlineData(901, 114, 250)]
    [InlineData(911, 214, 250)]
    [InlineData(912, 229, 250)]
    [InlineData(913, 219, 250)]
    [InlineData(914, 224, 250)]
    [InlineData(1001, 124, 250)]
    [InlineData(1101, 135, 250)]
    [InlineData(1201, 138, 250)]
    [InlineData(1301, 215, 1000)]
    [InlineData(1502, 103, 250)]
    [InlineData(1601, 145, 250)]
    [InlineData(1602, 134, 250)]
    [InlineData(2021, 280, 150)]
    [InlineData(2001, 503, 500)]
    [InlineData(3001, 503, 500)]
    [InlineData(2011, 800, 1000, 100)]
    public void Levels_cost_what_a_player_of_a_stage_can_pay(int id, long stage, int scale, int extraMultiplier = 0)
    {
        using var world = new TestWorld();
        var skill = TestPlayer.create(HeroTables.add).hero.skills.find(id)!;
        skill.raiseMaxLevel(1000);
        skill.setLevel(3, false);
        Assert.Equal(StagePriceFormula.stagePrice(stage, extraMultiplier, scale), skill.costCalculator.totalCost);
    }

    // Prices by level alone.
    [Theory]
    [InlineData(101, 150, 403)]
    [InlineData(201, 120, 50)]
    [InlineData(501, 4, 50)]
    [InlineData(601, 9, 150)]
    [InlineData(801, 4, 50)]
    [InlineData(1501, 4, 125)]
    [InlineData(1701, 150, 20)]
    public void Early_skills_cost_by_their_level(int id, long level, long price)
    {
        using var world = new TestWorld();
        var skill = TestPlayer.create(HeroTables.add).hero.skills.find(id)!;
        skill.setLevel(level, false);
        Assert.Equal(price, skill.costCalculator.totalCost);
    }

    [Fact]
    public void Souls_buy_levels()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        var skill = user.hero.skills.find(601)!;
        skill.stepSelector.selectStep(5);
        Assert.Equal((5, 225), (skill.costCalculator.targetLevel, skill.costCalculator.totalCost));
        Assert.Equal(20003, skill.levelUpAvailability);

        user.wallet.addSouls(226);
        Assert.True(skill.levelUp(null));
        Assert.Equal((5, 1, 50), (skill.level, user.wallet.getSouls(), user.hero.statsView.critChance.secondary));

        Assert.False(skill.setLevel(1001, false));
        Assert.True(skill.setLevel(1001, true));
        Assert.Equal((10001, skill.currentText), (skill.levelUpAvailability, skill.nextText));
    }

    [Fact]
    public void What_a_player_has_stays_open_when_its_stage_moves_away()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        var (skill, relic) = (user.hero.skills.find(601)!, user.hero.relics.find(401)!);
        skill.unlockCondition.requireStage(1);
        relic.unlock.requireStage(1);
        Assert.Equal((10011, 10011), (skill.levelUpAvailability, relic.buyCheck));
        skill.setLevel(1, false);
        relic.setOwnedState(RelicSection.Owned);
        Assert.Equal((20003, 20002), (skill.levelUpAvailability, relic.levelUpCheck));
    }

    [Fact]
    public void Improvements_of_the_bow_count_for_several()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        var skill = user.hero.skills.findKind<SkillKind1502>()!;
        Assert.Equal(0, skill.rollExtraLevels());

        skill.setLevel(3, false);
        user.hero.relics.find(1101)!.setOwnedState(RelicSection.Owned);
        var rolls = Enumerable.Range(0, 500).Select(_ => skill.rollExtraLevels()).ToArray();
        Assert.Equal((2, 14), (rolls.Min(), rolls.Max()));

        user.wallet.addGold(100);
        Assert.True(user.hero.bow.tryImprove(null));
        Assert.InRange(user.hero.bow.getImproveLevel(), 3, 15);
    }

    [Fact]
    public void Later_beginnings_follow_the_best_stage()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        var skill = user.hero.skills.find(2001)!;
        user.clearStages(510);
        Assert.Equal(11, skill.maxLevel);

        user.wallet.addSouls(skill.costCalculator.totalCost);
        Assert.True(skill.levelUp(null));
        Assert.Equal((2, 2), (user.reincarnation.jumpStage, user.reincarnation.maxJumpStage));
    }

    static BigInt numberOf(HeroSection hero, Skill skill) => skill.id switch
    {
        101 => hero.bow.view.sharedFactor.secondary,
        201 => hero.statsView.goldGainMultiplier.secondary,
        401 => hero.statsView.townPopulationCap.secondary,
        501 => hero.statsView.defensePenetrationChance.secondary,
        601 => hero.statsView.critChance.secondary,
        701 => hero.statsView.monsterHpCut.secondary,
        801 => hero.statsView.monsterDamageCut.secondary,
        901 => hero.statsView.statusEffectTimeBonus.secondary,
        911 => hero.statsView.monsterCastChance.secondary,
        912 => hero.statsView.monsterCastTimeBonus.secondary,
        913 => hero.statsView.castingDamageBonus.secondary,
        914 => hero.statsView.castInterruptGoldBonus.secondary,
        1001 => hero.statsView.specialMonsterChance.secondary,
        1101 => hero.statsView.rewardMultiplyChance.secondary,
        1201 => hero.statsView.soulGainMultiplier.secondary,
        1301 => hero.statsView.stageRollChance.secondary,
        1501 => hero.bow.view.improveChance.secondary,
        1502 => ((SkillKind1502)skill).maxCount.secondary,
        1601 => hero.statsView.taxIntervalCut.secondary,
        1602 => hero.statsView.taxGoldMultiplier.secondary,
        1701 => ((SkillKind1701)skill).startGold.secondary,
        2011 => hero.bow.view.evolutionFactor.secondary,
        _ => hero.statsView.rewardCountFactor.secondary,
    };
}
