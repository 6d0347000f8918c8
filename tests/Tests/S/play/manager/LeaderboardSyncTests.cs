using Assets.game.bridge;
using Assets.Lib.jobs;
using Assets.S.play.manager;
using Tests.S.play.stage;

namespace Tests.S.play.manager;

public sealed class LeaderboardSyncTests : IDisposable
{
    readonly PlayedScene play = new();
    readonly Platform platform = new();

    public LeaderboardSyncTests()
    {
        _ = new BridgeRegistry(platform);
        BridgeRegistry.Inst.authBridge!.signIn(null);
        SingleJob<LeaderboardSyncCtrl>.finish(forget: true);
        SingleJob<LeaderboardSyncCtrl>.run(PlayBhv.Current.SystemWorker);
    }

    public void Dispose() => play.Dispose();

    [Fact]
    public void The_best_stage_is_sent_when_the_player_stops_climbing()
    {
        platform.Pages.Enqueue(new() { Scores = [], PlayerScore = new("me", 3, 1002) });
        var progress = PlayedScene.User.stage.stageProgress;
        PlayedScene.User.clearStages(1001);
        wait(20);
        PlayedScene.User.clearStages(1002);
        wait(20);
        Assert.Empty(platform.Heard);
        play.stepUntil(() => platform.Heard.Count == 2, 5000);
        Assert.Equal([$"report ashbow.stage {progress.bestStage}", "scores ashbow.stage 10 top_scores"], platform.Heard);
        var notice = PlayBhv.LiveUI.PopupNotice.Con.Msg;
        play.stepUntil(() => notice.isShown && notice.Title.Label.Text.Contains('3'), 20_000);
    }

    void wait(float seconds) => play.Test.step((int)(seconds / GameTime.FixedStep));
}
