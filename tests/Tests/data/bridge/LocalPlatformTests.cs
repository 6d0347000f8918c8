using Assets.data.bridge;
using Assets.data.table;
using Assets.game.bridge;
using Assets.game.user;
using Assets.Lib.file;

namespace Tests.data.bridge;

public class LocalPlatformTests : IDisposable
{
    readonly TestWorld world = new();

    public LocalPlatformTests()
    {
        new TestTables()
            .add("d170", """
                id | name  | platformId
                1  | stage | ashbow.stage
                """)
            .addText("u010", """
                id    | en
                30306 | You
                """)
            .load();
        restart();
    }

    public void Dispose() => world.Dispose();

    static void restart()
    {
        _ = new BridgeRegistry(new LocalPlatform());
        Assert.True(BridgeRegistry.Inst.authBridge!.signIn(null));
    }

    [Fact]
    public void Saved_games_lie_in_a_folder_of_their_own()
    {
        Assert.Empty(load()!);
        Assert.True(BridgeRegistry.Inst.cloudBridge!.save("cld.ccd", [1, 2], null));
        Assert.True(BridgeRegistry.Inst.cloudBridge!.save("cld.ccd", [3, 4], null));
        restart();
        Assert.Equal([3, 4], load());
        Assert.Equal(["cld.ccd"], Directory.GetFiles(StorageFiles.storagePath("cloud")).Select(Path.GetFileName));
        BridgeRegistry.Inst.cloudBridge!.delete("cld.ccd", null);
        Assert.Empty(load()!);

        static byte[]? load()
        {
            byte[]? data = null;
            BridgeRegistry.Inst.cloudBridge!.load("cld.ccd", result => data = result.Context.get<byte[]?>("data", null));
            return data;
        }
    }

    [Fact]
    public void The_player_leads_a_board_with_the_best_score_ever()
    {
        var board = BridgeRegistry.Inst.leaderboardBridge!.findByTableId(1)!;
        Assert.True(board.load(10, null));
        Assert.Null(board.myUser);

        var user = UserDataHolder.Inst.createUserData();
        user.startNew();
        user.stage.stageProgress.clearStage(1);
        user.stage.stageProgress.clearStage(2);
        board.submit(null);
        UserDataHolder.Inst.createUserData().startNew();
        restart();
        board = BridgeRegistry.Inst.leaderboardBridge!.findByTableId(1)!;
        board.submit(null);
        board.load(10, null);
        var entry = Assert.Single(board.users!);
        Assert.Equal((1, "You", 2L), (entry.rank, entry.userName, entry.score));
    }

    [Fact]
    public void The_games_own_tables_give_every_board_a_title()
    {
        using var content = PackedContent.beside();
        World.Current.Resources.Content = content;
        GameTableRegistry tables = new();
        restart();
        var boards = BridgeRegistry.Inst.leaderboardBridge!.gameLeaderboards;
        Assert.Equal(tables.d170.rows.Select(row => row.id), boards.Select(board => board.definition!.boundRow.id).Order());
        Assert.All(boards, board => Assert.NotNull(board.definition!.textRow));
    }

    [Fact]
    public void Damaged_scores_begin_anew()
    {
        StorageFiles.writeAllBytes([1, 2, 3], "cloud/scores.json");
        UserDataHolder.Inst.createUserData().startNew();
        var board = BridgeRegistry.Inst.leaderboardBridge!.findByTableId(1)!;
        Assert.True(board.submit(null));
        Assert.True(board.load(10, null));
        Assert.Equal(0, board.myUser!.score);
    }
}
