using Assets.game.archery;
using Assets.game.quest;
using Assets.game.user;

namespace Tests.game.user;

public class ReincarnationTests
{
    static GameUserData create() => TestPlayer.create(tables => tables
        .add("d030", "id | name | maxLevel\n1701 | gold | 100")
        .add("d040", "id | name | maxLevel\n3001 | book | 1")
        .add("d070", "id | name | maxLevel | learnCost\n1 | a | 25 | 10\n5 | b | 30 | 20")
        .add("d130", "id | name | maxLevel | rewardGems\n3 | archery | 9 | 1"));

    [Theory]
    [InlineData(99, 10002)]
    [InlineData(100, 10102)]
    public void A_new_life_needs_stages_and_souls(int stages, int code)
    {
        using var world = new TestWorld();
        var user = create();
        user.clearStages(stages);
        if (stages < 100) user.reincarnation.addPendingSouls(1);
        Assert.Equal((code, false), (user.reincarnation.reincarnateCheck, user.reincarnation.reincarnate(null)));
        Assert.Equal(stages, user.stage.stageProgress.clearedStage);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_hero_begins_anew_with_souls_and_little_else(bool hasBook)
    {
        using var world = new TestWorld();
        var user = create();
        user.clearStages(1200);
        user.hero.statsView.jumpStageLimit.addModifier(_ => 1000);
        user.reincarnation.setJumpStage(800);
        user.reincarnation.addPendingSouls(7);
        user.wallet.addGold(999);
        user.hero.skills.find(1701)!.setLevel(1, false);
        if (hasBook) user.hero.relics.find(3001)!.setOwnedState(1);
        foreach (var arrow in user.hero.arrows.arrows)
        {
            arrow.setOwnState(1);
            arrow.setLevel(50);
            arrow.setLegendaryLevel(3);
        }
        var skill = user.hero.archery.findById(1)!;
        skill.setLearnState(ArcherySkill.Active);
        skill.setLevel(9, false);
        var heard = 0;
        user.reincarnation.eventReincarnated += () => heard++;

        Assert.True(user.reincarnation.reincarnate(null));
        Assert.Equal((702, 701, 1200), (user.reincarnation.maxJumpStage + 1, user.stage.stageProgress.clearedStage, user.stage.stageProgress.bestStage));
        Assert.Equal((5000, 7, 0), (user.wallet.getGold(), user.wallet.getSouls(), user.reincarnation.pendingSouls));
        Assert.Equal((1, 1), (user.reincarnation.reincarnationCount, heard));
        Assert.All(user.hero.arrows.arrows, arrow => Assert.Equal((1, 3, arrow.kindId == 1), (arrow.level, arrow.legendaryLevel, arrow.isOwned)));
        Assert.Equal(hasBook ? (25, true) : (1, false), (skill.level, skill.isLearned));
        Assert.Equal(hasBook, user.quests.findByKind<ArcheryLevelQuest>()!.isGoalReached);
    }

    [Fact]
    public void The_bow_begins_anew_and_spells_and_buffs_are_ready()
    {
        using var world = new TestWorld();
        var user = TestPlayer.createWithGameTables();
        user.clearStages(120);
        user.reincarnation.addPendingSouls(7);
        user.wallet.addGold(1_000_000);
        var price = user.hero.bow.costs.improveCost;
        while (user.hero.bow.getImproveLevel() == 0) user.hero.bow.tryImprove(null);
        var (spell, drums) = (user.hero.spells.find(1)!, user.buffs.findBuff(101)!);
        Assert.True(drums.purchase(false, drums.content.levelRows![0].productId));
        while (!drums.isWaiting) user.tick(60);
        spell.spendCharges(1);
        Assert.True(user.reincarnation.reincarnate(null));
        Assert.Equal((0, price, true, true), (user.hero.bow.getImproveLevel(), user.hero.bow.costs.improveCost, spell.isFull, drums.isReady));
    }
}
