using Assets.game.user;
using Assets.Lib.time;
using Tests.data.ads;
using Tests.Lib.time;

namespace Tests.game.stage;

public class StageProgressTests
{
    [Fact]
    public void Stages_are_cleared_one_after_another_and_a_new_life_goes_back()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create();
        var progress = user.stage.stageProgress;
        List<string> heard = [];
        progress.bestStageChanged += stage => heard.Add($"best {stage}");
        progress.clearedStageChanged += stage => heard.Add($"cleared {stage}");
        Assert.False(progress.clearStage(2));
        Assert.True(progress.clearStage(1));
        Assert.False(progress.clearStage(1));
        Assert.Equal(["best 1", "cleared 1"], heard);

        for (var stage = 2; stage <= 1000; stage++) progress.clearStage(stage);
        Assert.Equal((502, 502), (progress.stageJumpLimit, progress.restartStageLimit));
        progress.restartAt(600);
        Assert.Equal((501, 1000), (progress.clearedStage, progress.bestStage));
        heard.Clear();
        progress.clearStage(502);
        Assert.Equal(["cleared 502"], heard);
        progress.restartAt(0);
        Assert.Equal((0, 1001), (progress.clearedStage, user.statistics.get(PlayCount.stageAdvances)));
    }

    [Fact]
    public void About_one_stage_in_five_carries_souls_and_its_answer_stays()
    {
        using var world = new TestWorld();
        var progress = TestPlayer.create().stage.stageProgress;
        var special = 0;
        for (var stage = 1; stage <= 5000; stage++)
        {
            progress.clearStage(stage);
            if (progress.isSpecialStageRoll) special++;
            Assert.Equal(progress.isSpecialStageRoll, progress.isSpecialStageRoll);
        }
        Assert.InRange(special, 850, 1150);
    }

    [Fact]
    public void Gold_gathers_while_the_game_is_away()
    {
        using var world = new TestWorld();
        var server = new TimeServer();
        var user = TestPlayer.create();
        server.pass(TimeSpan.Zero);
        user.startNew();
        user.requestSave(101);
        server.pass(TimeSpan.FromSeconds(95));

        user = TestPlayer.create();
        user.loadLocal(null);
        var gold = user.stage.stageProgress.offlineGold;
        Assert.Equal((true, 1000), (gold.isComputing, gold.claimCheck(false)));
        back(user, server);
        Assert.Equal((9, 50001), (gold.pendingOfflineGold, gold.claimCheck(true)));

        user.clearStages(100);
        UserDataHolder.Inst.pause();
        server.pass(TimeSpan.FromDays(30), answers: false);
        UserDataHolder.Inst.resume();
        back(user, server);
        var week = 100 * (7 * 24 * 3_600_000L / 7326);
        Assert.Equal(9 + week + week / 10, gold.pendingOfflineGold);

        BigInt heard = 0;
        gold.offlineGoldClaimed += amount => heard = amount;
        Assert.True(gold.claim(false, null));
        Assert.Equal((heard, 0), (user.wallet.getGold(), gold.pendingOfflineGold));

        user.stage.stageProgress.restartAt(1);                      // a new life earns what its own stage pays
        UserDataHolder.Inst.pause();
        server.pass(TimeSpan.FromHours(1), answers: false);
        UserDataHolder.Inst.resume();
        back(user, server);
        Assert.Equal(gold.offlineGoldFor(TimeUnits.hourToMs(1), 1), gold.pendingOfflineGold);
        Assert.True(gold.claim(false, null));
        UserDataHolder.Inst.pause();
        server.pass(TimeSpan.FromDays(-1), answers: false);         // a clock that goes backwards pays nothing
        UserDataHolder.Inst.resume();
        back(user, server);
        Assert.Equal((false, 0), (gold.isComputing, gold.pendingOfflineGold));

        static void back(GameUserData user, TimeServer server)
        {
            UserDataHolder.Inst.fixedStep(GameTime.FixedStep);
            server.pass(TimeSpan.Zero);
            UserDataHolder.Inst.fixedStep(GameTime.FixedStep);
        }
    }

    [Theory]
    [InlineData(true, 1400)]
    [InlineData(false, 0)]
    public void An_advert_doubles_the_gold_of_an_absence_when_it_was_watched(bool watched, long paid)
    {
        using var world = new TestWorld();
        var ads = TestAds.install();
        var user = TestPlayer.create();
        user.stage.stageProgress.data!.setBigInt(102, 700);
        Assert.True(user.stage.stageProgress.offlineGold.claim(true, null));
        ads.finish(watched);
        Assert.Equal((paid, watched ? 0 : 700), (user.wallet.getGold(), user.stage.stageProgress.offlineGold.pendingOfflineGold));
    }
}
