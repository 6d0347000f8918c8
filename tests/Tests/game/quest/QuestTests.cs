using Assets.game.quest;
using Assets.game.user;
using Tests.data.ads;
using Tests.Lib.time;
using Tests.S.play.monkey;

namespace Tests.game.quest;

public class QuestTests : IDisposable
{
    readonly TestWorld world = new();
    readonly TimeServer server = new();
    readonly TestAds ads = TestAds.install();
    GameUserData user = TestPlayer.createWithGameTables();

    public void Dispose() => world.Dispose();

    Quest quest(int id) => user.quests.quests.First(quest => quest.getKey() == id);

    [Theory]
    [InlineData(3, "10 20 30 40 50 60 70 80")]
    [InlineData(10, "1 2 3 4 5 6 7 8")]
    [InlineData(101, "100 500 1,000 1,500 2,000 2,500 3,000 3,500")]
    [InlineData(102, "10 50 100 150 200 250 300 350")]
    [InlineData(201, "10 20 30 40 50 60 70 80")]
    [InlineData(301, "1,000 5,000 10,000 50,000 100a 500a 1,000a 1,500a")]
    [InlineData(303, "100 500 1,000 5,000 10,000 50,000 100a 150a")]
    [InlineData(401, "100 115 130 145 160 175 190 205")]
    [InlineData(402, "2 3 4 5 6 7 8 9")]
    [InlineData(501, "5 10 15 20 25 30 35 40")]
    [InlineData(10001, "100 125 150 175 200 225 250 275")]
    [InlineData(10002, "1 2 3 4 5 6 7 8")]
    [InlineData(11001, "100 500 1,000 1,500 2,000 2,500 3,000 3,500")]
    [InlineData(11002, "1 2 3 4 5 6 7 8")]
    [InlineData(11003, "100 200 300 400 500 600 700 800")]
    [InlineData(20103, "1 2 3 4 5 6 7 8")]
    [InlineData(900001, "3 6 9 12 15 18 21 24")]
    [InlineData(900002, "50 52 54 56 58 60 62 64")]
    public void Each_step_asks_for_more(int id, string targets)
    {
        List<string> seen = [];
        for (var step = 0; step < 8; step++)
        {
            quest(id).setStep(step, false);
            seen.Add(quest(id).description.Split("[ffff00]")[1].Split("[-]")[0]);
        }
        if (id == 900002) targets = string.Join(' ', targets.Split(' ').Select(floor => said("global", 10001, ("v", floor))));
        Assert.Equal(targets, string.Join(' ', seen));
    }

    [Theory]
    [InlineData(10, 1f, "1 / 1")]
    [InlineData(101, 0.4f, "40 / 100")]
    [InlineData(102, 4f, "40 / 10")]
    [InlineData(201, 0.9f, "9 / 10")]
    [InlineData(301, 0.5f, "500 / 1,000")]
    [InlineData(303, 0.33f, "33 / 100")]
    [InlineData(401, 0.65f, "65 / 100")]
    [InlineData(402, 0.5f, "1 / 2")]
    [InlineData(11001, 0.3f, "30 / 100")]
    [InlineData(11003, 0.25f, "25 / 100")]
    public void What_the_player_does_counts(int id, float ratio, string text)
    {
        user.quests.energyWaveQuest!.countHit();
        user.quests.monsterKillQuest!.addKills(40);
        user.quests.monsterKillQuest.addKills(-5);
        user.quests.bossKillQuest!.addKills(40);
        user.quests.bossKillQuest.addKills(40);                 // reached already
        user.clearStages(9);
        user.wallet.addGold(500);
        user.wallet.addSouls(33);
        user.town.addPopulation(65);
        user.hero.arrows.findArrow(1)!.notifyLevelGained(30);
        user.hero.arrows.findArrow(1)!.setLegendaryLevel(25);
        user.hero.arrows.findArrow(1)!.notifyLegendaryLevelGained(25);
        Assert.Equal((ratio, text), (MathF.Round(quest(id).progressRatio, 2), quest(id).progressText));
    }

    [Fact]
    public void All_that_a_player_can_do_without_a_fight_moves_a_quest()
    {
        var before = user.quests.quests.ToDictionary(quest => quest.getKey(), quest => quest.progressText);
        user.clearStages(100);
        user.reincarnation.addPendingSouls(1);
        Assert.True(user.reincarnation.reincarnate(null));
        user.enrich(isVeteran: true);
        user.wallet.addGold(1000);
        user.town.addPopulation(1);
        user.town.setInfluence(2);
        Assert.True(user.hero.arrows.enchanting.startEnchant(user.hero.arrows.findArrow(1)!.enchants.enchants[0], null));
        Assert.True(user.hero.arrows.enchanting.skip(null));
        foreach (var companion in user.companions.getCompanions())
        {
            companion.setLevel(30, false);
            Assert.True(companion.reincarnate(companion.traits.getTraits()[0], null));
        }
        var mine = user.stage.dungeonList.dungeonById(900001)!;
        mine.notifyEntered();
        mine.onLevelCleared(7);
        int[] fightsAdvertsAndDays = [1, 2, 10, 101, 102, 900001];
        Assert.Equal(fightsAdvertsAndDays, user.quests.quests.Where(quest => quest.progressText == before[quest.getKey()]).Select(quest => quest.getKey()).Order());
    }

    [Fact]
    public void A_companion_s_quest_counts_the_lives_of_the_one_it_names() => Assert.All((int[])[20101, 20102, 20103, 20104],
        id => Assert.Contains(((CompanionReincarnationQuest)quest(id)).Companion!.info.textRow!.name!, quest(id).description, StringComparison.OrdinalIgnoreCase));

    [Fact]
    public void A_claimed_step_pays_and_the_next_begins()
    {
        var kills = user.quests.monsterKillQuest!;
        Assert.Equal((1011, false), (kills.claimState, kills.claim(null)));
        kills.addKills(130);
        var gems = kills.reward;
        Assert.True(kills.claim(null));
        Assert.Equal((gems, 1, 1, "0 / 500"), (user.wallet.getGems(), kills.step, user.quests.claimCount, kills.progressText));

        user.quests.energyWaveQuest!.countHit();
        Assert.True(quest(10).claim(null));
        Assert.Equal("0 / 2", quest(10).progressText);
        user.clearStages(25);
        quest(201).claim(null);
        quest(201).claim(null);
        Assert.Equal((0.5f, "25 / 30"), (quest(201).progressRatio, quest(201).progressText));
    }

    [Fact]
    public void A_complete_quest_stops_counting_also_after_a_restart()
    {
        user.startNew();
        var gold = quest(301);
        List<Quest> completed = [];
        user.quests.eventQuestCompleted += completed.Add;
        gold.setStep(gold.stepCount - 1, false);
        user.wallet.addGold(1_000_000_000);
        Assert.True(gold.claim(null));
        Assert.Equal([gold], completed);
        Assert.Equal((10001, gold.stepCount - 1), (gold.claimState, gold.currentStepIndex));
        Assert.True(gold.sortKey > user.quests.quests.Max(quest => quest.isComplete ? 0 : quest.sortKey));
        user.requestSave(101);

        user = TestPlayer.createWithGameTables();
        user.loadLocal(null);
        user.wallet.addGold(1000);
        Assert.Equal((true, 0), (quest(301).isComplete, quest(301).data!.getBigInt(10001)));
    }

    [Fact]
    public void The_bow_s_grades_are_the_steps_of_its_quest()
    {
        Assert.Equal(user.hero.bow.getMaxEvolveLevel(), quest(10002).stepCount);
        user.wallet.addSouls(1_000_000);
        user.hero.bow.tryEvolve(null);
        Assert.True(quest(10002).canClaim);
    }

    [Fact]
    public void The_daily_gift_comes_back_a_day_after_it_was_taken()
    {
        var daily = quest(2);
        Assert.True(daily.claim(null));
        Assert.Equal((1011, true), (daily.claimState, daily.isWaiting));
        pass(TimeSpan.Zero);
        pass(TimeSpan.FromHours(12));
        Assert.Equal(0.501f, daily.progressRatio, 3);
        Assert.Equal(("11h", false), (daily.progressText, daily.isWaiting));
        pass(TimeSpan.FromHours(11));
        Assert.False(daily.canClaim);
        pass(TimeSpan.FromMinutes(55));
        Assert.Equal((true, 0), (daily.canClaim, daily.step));
    }

    [Fact]
    public void Five_adverts_a_day_pay()
    {
        var advert = quest(1);
        pass(TimeSpan.Zero);
        Assert.Contains("(5)", advert.description);
        for (var left = 4; left >= 2; left--)
        {
            Assert.True(advert.claim(null));
            Assert.False(advert.claim(null));
            ads.finish(watched: true);
            Assert.Contains($"({left})", advert.description);
            pass(TimeSpan.Zero);
            pass(TimeSpan.FromHours(5));
        }
        var code = 0;
        advert.claim(result => code = result.code);
        ads.finish(watched: false);
        Assert.Equal((50003, 3 * advert.reward), (code, user.wallet.getGems()));
        pass(TimeSpan.FromHours(9));                // a day after the first, not after the last
        Assert.Contains("(5)", advert.description);
    }

    void pass(TimeSpan span)
    {
        server.pass(span);
        UserDataHolder.Inst.fixedStep(GameTime.FixedStep);
    }
}
