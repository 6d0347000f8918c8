using System.Text;
using Assets.data.bridge;
using Assets.game.bridge;
using Assets.game.user;

namespace Tests.game.bridge;

public class LeaderboardTests : IDisposable
{
    static readonly PlatformScore robin = new("me", 4, 120), marian = new("m", 1, 300);

    readonly TestWorld world = new();
    readonly Platform platform = new();
    readonly List<int> results = [];
    readonly GameLeaderboardObj board;

    public LeaderboardTests()
    {
        new TestTables()
            .add("d170", """
                id | name  | platformId
                1  | stage | ashbow.stage
                2  | mine  | ashbow.mine
                """)
            .add("d111", """
                id     | name | leaderboardId
                900001 | gold | 2
                900002 | open | 0
                900003 | lost | 77
                900004 | soul | 2
                """)
            .addText("t200", """
                id | en
                1  | Stages
                """)
            .load();
        _ = new BridgeRegistry(platform);
        board = leaderboards.findByTableId(1)!;
        BridgeRegistry.Inst.authBridge!.signIn(null);
    }

    static GameLeaderboardBridge leaderboards => BridgeRegistry.Inst.leaderboardBridge!;

    public void Dispose() => world.Dispose();

    void keep(QueryResult result) => results.Add(result.code);

    [Fact]
    public void The_stages_and_each_dungeon_with_a_row_have_one()
    {
        Assert.Equal(["ashbow.stage", "ashbow.mine"], leaderboards.gameLeaderboards.Select(each => each.platformId));
        Assert.Equal("Stages", board.definition!.textRow!.name);
        Assert.Null(leaderboards.findByTableId(77));
    }

    [Fact]
    public void Only_a_valid_players_best_stage_is_sent()
    {
        Assert.False(board.submit(keep));
        UserDataHolder.Inst.createUserData().startNew();
        UserDataHolder.user.stage.stageProgress.clearStage(1);
        Assert.True(board.submit(keep));
        Assert.Equal([403, 1], results);
        Assert.Equal("report ashbow.stage 1", platform.Heard.Last());
        Assert.Equal(1, board.submitCount);
    }

    [Fact]
    public void Pages_are_turned_and_hold_names_and_the_players_own_entry()
    {
        Assert.False(board.load(0, keep));
        Assert.False(board.loadNext(10, keep));
        Assert.False(board.isUsable);

        var first = new ScoreData { Scores = [marian, robin], PlayerScore = robin, NextPage = "p2" };
        platform.Pages.Enqueue(first);
        platform.Users = [null, new("m", "Marian")];
        IReadOnlyList<LeaderboardUserObj>? heard = null;
        board.loaded += each => heard = each.users;
        Assert.True(board.load(10, keep));
        Assert.Equal(["Marian", "Robin"], heard!.Select(user => user.userName));
        Assert.Equal((true, 4, 120L), (board.myUser!.isLocalUser, board.myUser.rank, board.myUser.score));
        Assert.True(board.hasNextPage);

        // A page without the player keeps what is known of them; one without names is still a page.
        platform.Pages.Enqueue(new() { Scores = [new("x", 11, 5)], PrevPage = "p1" });
        platform.Users = null;
        board.loadNext(10, keep);
        Assert.Equal(("???", 4), (board.users![0].userName, board.myUser.rank));
        Assert.Equal((false, true), (board.hasNextPage, board.hasPrevPage));

        board.toggleStart();
        platform.Pages.Enqueue(first);
        board.load(10, keep);
        Assert.Equal([501, 401, 1, 303, 303], results);
        Assert.Equal(["scores ashbow.stage 10 top_scores", "more p2 10", "scores ashbow.stage 10 player_centered"], platform.Heard);
        Assert.True(board.hasNextPage);
    }

    [Fact]
    public void Bad_scores_leave_the_page_as_it_was()
    {
        var page = new ScoreData { PlayerScore = robin };
        foreach (var answer in new[] { page, page, null, new ScoreData { IsValid = false } })
        {
            platform.Pages.Enqueue(answer);
            board.load(5, keep);
        }
        platform.Holds = true;
        platform.Pages.Enqueue(new());
        board.load(5, keep);
        platform.signOut();
        platform.release();
        Assert.Equal([1, 306, 303, 305, 12], results);
        Assert.Equal((0, 1), (board.users!.Count, board.loadCount));
    }

    [Fact]
    public void An_entry_without_a_rank_is_none()
    {
        var text = new StringBuilder();
        new PlatformLeaderboardUserObj(board, robin).describeTo(text);
        new PlatformLeaderboardUserObj(board, robin with { Rank = 0 }).describeTo(text);
        Assert.Equal("me\nRobin\n4\n120\ninvalid user", text.ToString());
    }
}
