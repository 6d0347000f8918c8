using Assets.game.user;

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
}
