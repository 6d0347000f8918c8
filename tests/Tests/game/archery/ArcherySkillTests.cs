using Assets.game.archery;
using Tests.game.hero;

namespace Tests.game.archery;

public class ArcherySkillTests
{
    // The hero's number before, and with the skill at level 3.
    [Theory]
    [InlineData(1, 0, 40, "4% 1 Arrow")]
    [InlineData(2, 0, 40, "4% 10%")]
    [InlineData(3, 0, 40, "4%")]
    [InlineData(4, 1800, 1980, "10%")]
    [InlineData(5, 1000, 1150, "15% 10%")]
    public void Each_kind_raises_its_number_while_it_is_learned(int id, long without, long third, string values)
    {
        using var world = new TestWorld();
        var hero = TestPlayer.create(HeroTables.add).hero;
        var skill = hero.archery.findById(id)!;
        skill.setLevel(3, false);
        Assert.Equal((without, 1), (number(), hero.arrows.findArrow(1)!.stats.arrowCount.secondary));
        skill.setLearnState(ArcherySkill.Active);
        Assert.Equal((third, id == 1 ? 2 : 1), (number(), hero.arrows.findArrow(1)!.stats.arrowCount.secondary));
        Assert.Equal(values, HeroTables.values(skill.description));
        skill.clearLearnState();
        Assert.Equal(without, number());

        BigInt number() => id switch
        {
            1 => hero.statsView.critChance.secondary,
            2 => hero.statsView.defensePenetrationChance.secondary,
            3 => hero.statsView.extraShotChance.secondary,
            4 => hero.statsView.attackSpeed.secondary,
            _ => hero.statsView.killGoldMultiplier.secondary,
        };
    }

    [Fact]
    public void Gold_teaches_and_trains()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(HeroTables.add);
        Assert.Equal([5, 4, 3, 2, 1], user.hero.archery.skills.Select(each => each.skillId));
        var skill = user.hero.archery.findById(1)!;
        Assert.Equal((20001, 1011), (skill.learnCheck, skill.levelUpCheck));
        user.wallet.addGold(599 + 600);
        Assert.True(skill.learn(null));
        Assert.Equal(1011, skill.learnCheck);

        List<long> gained = [];
        user.hero.archery.skillLevelGained += (_, levels) => gained.Add(levels);
        skill.levelUpAmount.selectStep(5);
        Assert.Equal("3%(+2.5%) 1 Arrow", HeroTables.values(skill.nextLevelDescription));
        Assert.True(skill.levelUp(null));
        Assert.Equal((6, 0, 55), (skill.level, user.wallet.getGold(), user.hero.statsView.critChance.secondary));
        Assert.Equal([5], gained);

        skill.setLevel(58, false);
        Assert.Equal((60, 1350), (skill.prices.targetLevel, skill.prices.levelUpPrice));
        skill.setLevel(70, true);
        Assert.Equal((60, 10001), (skill.level, skill.levelUpCheck));
    }
}
