using Assets.S.play.stage.modes;
using Assets.S.play.stage.modes.farming;

namespace Tests.S.play.stage.modes;

public class FarmingTests : IDisposable
{
    readonly PlayedScene scene = new();

    static FarmingMode farming => StrongHero.Director.farmingMode;

    public void Dispose() => scene.Dispose();

    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 3)]
    [InlineData(1000, 6)]
    public void Only_cleared_stages_are_farmed(long wanted, long farmed)
    {
        scene.begin(6);
        Assert.Equal(1, StrongHero.Director.startFarmingMode(wanted));
        scene.stepUntil(() => farming.isRunning);
        Assert.Equal(farmed, farming.farmLevel);
        Assert.Equal(ModeCode.NotWaiting, StrongHero.Director.startFarmingMode(1));
    }

    [Fact]
    public void The_board_of_the_road_leads_to_the_stage_that_the_player_chooses()
    {
        scene.begin(6);
        scene.Test.tap(PlayBhv.LiveUI.Top.NormalStage.ProgressMode.FarmingMode.Node);
        var choice = PlayBhv.LiveUI.Popup.SelectLevelWin;
        scene.Test.step(15);
        scene.Test.tap(choice.Prev.Node);
        scene.Test.tap(choice.Confirm.Node);
        scene.stepUntil(() => farming.isRunning, 500);
        Assert.Equal(5, farming.farmLevel);
    }

    [Fact]
    public void Waves_come_without_progress_and_high_stages_change_their_place_every_ten()
    {
        scene.begin(60);
        StrongHero.Director.startFarmingMode(60);
        scene.stepUntil(() => farming.isInBattleState);
        List<string> places = [farming.placeName];
        for (var wave = 1; wave <= 50; wave++)
        {
            farming.advanceWave();
            if (wave % 10 == 0 && wave < 50) places.Add(farming.placeName);
            else if (wave < 50) Assert.Equal(places[^1], farming.placeName);
        }
        Assert.Equal(5, places.Distinct().Count());

        farming.changeLevel(2);
        scene.fightUntil(() => farming.waveCount == 1);
        Assert.Equal((2L, 60L), (farming.farmLevel, PlayedScene.User.stage.stageProgress.clearedStage));
    }

    [Fact]
    public void A_defeat_begins_the_same_wave_again()
    {
        scene.begin(3);
        StrongHero.Director.startFarmingMode(3);
        scene.fightUntil(() => farming.waveCount == 1 && farming.isInBattleState);
        StrongHero.fall();
        scene.stepUntil(() => !farming.isInBattleState, 2);
        scene.stepUntil(() => farming.isInBattleState, 110);
        Assert.Equal(1, farming.waveCount);

        Assert.Equal(1, StrongHero.Director.startProgressMode());
        scene.stepUntil(() => StrongHero.Director.isProgressMode, 40);
        Assert.Equal(4, PlayedScene.Progress.progressIndex);
        StrongHero.Director.startFarmingMode(3);
        scene.stepUntil(() => farming.isInBattleState, 200);
        Assert.Equal((3, 0), (farming.farmLevel, farming.waveCount));
    }
}
