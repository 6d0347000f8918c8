using Assets.game.bridge;
using Assets.game.core;
using Assets.game.stage;
using Assets.S.play.stage.modes.dungeon;

namespace Tests.S.play.stage.modes;

public class DungeonRankTests : IDisposable
{
    readonly PlayedScene scene = new();
    readonly Platform platform = new();

    public DungeonRankTests()
    {
        _ = new BridgeRegistry(platform);
        BridgeRegistry.Inst.authBridge!.signIn(null);
        scene.Test.step();
    }

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_new_rank_is_told_once()
    {
        var notice = PlayBhv.LiveUI.PopupNotice.Con;
        var hollow = PlayedScene.User.stage.dungeonList.dungeonById(BasementDungeonSection.Id)!;
        hollow.onLevelCleared(7);
        report(rank: 12);
        Assert.Equal(["report ashbow.soul_hollow 7", "scores ashbow.soul_hollow 10 top_scores"], platform.Heard);
        Assert.Equal((true, said("ui.notice", 90001, ("l", hollow.info.textRow!.name), ("r", 12))), (notice.isWorking, notice.Msg.Title.Label.Text));

        scene.stepUntil(() => !notice.isWorking);
        report(rank: 12);
        Assert.False(notice.isWorking);
    }

    [Fact]
    public void Nothing_is_sent_when_the_player_wants_no_notices_or_has_signed_out()
    {
        StoredSettings.leaderboardNotice = false;
        Assert.True(start().isDone);
        StoredSettings.leaderboardNotice = true;
        platform.Holds = true;
        var job = start();
        scene.Test.step(5);
        BridgeRegistry.Inst.authBridge!.signOut(null);
        scene.Test.step();
        Assert.True(job.isDone);
        platform.release();
        Assert.DoesNotContain(platform.Heard, heard => heard.StartsWith("scores"));
    }

    void report(int rank)
    {
        platform.Pages.Enqueue(new() { Scores = [], PlayerScore = new("me", rank, 7) });
        var job = start();
        scene.stepUntil(() => job.isDone, 20);
    }

    static DungeonRankJob start()
    {
        var job = new DungeonRankJob(BasementDungeonSection.Id);
        PlayBhv.Current.startWork(job);
        return job;
    }
}
