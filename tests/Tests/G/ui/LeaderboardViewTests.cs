using Assets.data.bridge;
using Assets.G.ui.system;
using Assets.game.bridge;
using Assets.game.user;
using View = Assets.G.ui.leaderboard.view.Bhv;

namespace Tests.G.ui;

public class LeaderboardViewTests : IDisposable
{
    static readonly PlatformScore me = new("me", 1204, 88), other = new("m", 1, 30000);

    readonly TestWorld world = new();
    readonly Platform platform = new() { Holds = true, Users = [new("m", "[ff0000]Marian"), new("me", "Robin")] };

    public LeaderboardViewTests()
    {
        new TestTables()
            .add("d170", """
                id | name  | platformId
                1  | stage | ashbow.stage
                """)
            .addText("t200", """
                id | en
                1  | Stages
                """)
            .addText("u010", """
                id     | en
                100101 | Rank {v}
                100102 | Score {v}
                100201 | From the top
                100202 | Around you
                101001 | Counting
                101002 | Turning
                101101 | Sign in
                """)
            .addText("t190", """
                id   | en
                1011 | Impossible values
                """)
            .load();
        _ = new BridgeRegistry(platform);
        UserDataHolder.Inst.createUserData().startNew();
        UserDataHolder.user.stage.stageProgress.clearStage(1);
        world.load(new Canvas());
    }

    static View view => SystemUIMgr.Inst.leaderboard.View;

    public void Dispose() => world.Dispose();

    void answer()
    {
        platform.release();
        world.step();
    }

    void finishLoading()
    {
        for (var i = 0; i < 10 && view.isRequesting; i++) answer();
        Assert.False(view.isRequesting);
    }

    [Fact]
    public void It_signs_in_sends_the_score_and_shows_the_page()
    {
        platform.Pages.Enqueue(new() { Scores = [other, me], PlayerScore = me, NextPage = "p2" });
        Assert.True(SystemUIMgr.Inst.leaderboard.showOnlyView(1));
        world.step();
        Assert.Equal(("Stages", true, "Sign in"), (view.Title.Text, view.Loading.Active, view.LoadingText.Text));
        answer();
        Assert.Equal("Counting", view.LoadingText.Text);
        answer();
        Assert.Equal("Turning", view.LoadingText.Text);
        finishLoading();
        Assert.Equal(["report ashbow.stage 1", "scores ashbow.stage 10 top_scores"], platform.Heard);
        Assert.Equal((true, "Rank 1,204", "Score 88", false), (view.Contents.Active, view.MyInfoRank.Label.Text, view.MyInfoScore.Label.Text, view.MyInfoHelp.Node.Active));
        var rows = view.ListElements;
        Assert.Equal(("1", "[ff0000]Marian", "30,000", false), (rows[0].Rank.Text, rows[0].Name.Text, rows[0].Score.Text, rows[0].Name.Markup));
        Assert.Equal((rows[1].BgColorLocalPlayer, rows[2].BgColor0, rows[3].BgColor1), (rows[1].Bg.Color, rows[2].Bg.Color, rows[3].Bg.Color));
        Assert.False(rows[2].Name.Active);

        platform.Pages.Enqueue(new() { Scores = [other] });
        world.tap(view.SettingStart.Node);
        Assert.Equal((false, true), (view.SettingStart.Node.Active, view.Refreshing.Active));
        finishLoading();
        Assert.Equal(("scores ashbow.stage 10 player_centered", "Around you"), (platform.Heard[^1], view.SettingStartText.Text));

        world.tap(view.Close.Node);
        Assert.False(SystemUIMgr.Inst.leaderboard.isShown);
    }

    [Fact]
    public void A_player_without_a_rank_sees_a_question_mark()
    {
        platform.Holds = false;
        platform.Pages.Enqueue(new());
        SystemUIMgr.Inst.leaderboard.showOnlyView(1);
        world.step(5);
        Assert.Equal(("Rank ?", "Score ?", true), (view.MyInfoRank.Label.Text, view.MyInfoScore.Label.Text, view.MyInfoHelp.Node.Active));
    }

    [Fact]
    public void A_refused_sign_in_is_tried_again_every_three_seconds()
    {
        platform.Holds = false;
        platform.RefusesSignIn = true;
        platform.Pages.Enqueue(null);
        platform.Pages.Enqueue(null);
        SystemUIMgr.Inst.leaderboard.showOnlyView(1);
        world.step(150);
        Assert.Equal(1, attempts());
        world.step(100);
        Assert.Equal(2, attempts());

        int attempts() => platform.Heard.Count(request => request.StartsWith("scores"));
    }

    [Fact]
    public void Without_a_platform_nothing_opens()
    {
        _ = new BridgeRegistry(null);
        Assert.False(SystemUIMgr.Inst.leaderboard.showOnlyView(1));
        Assert.False(SystemUIMgr.Inst.leaderboard.isShown);
    }
}
