using Assets.data.user;
using Assets.game.bridge;
using Assets.game.core;
using Assets.game.user;
using Assets.Lib.file;
using Assets.Lib.time;
using Tests.data.user;

namespace Tests.game.core;

public class ReplacedGamesTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_longest_game_and_somebody_elses_outlive_any_number_of_loads_from_the_cloud()
    {
        save(begun: 2, hours: 3);
        Assert.True(ReplacedGames.keep());
        save(begun: 1, hours: 700);
        Assert.True(ReplacedGames.keep());
        for (var hours = 1; hours <= 5; hours++)
        {
            save(begun: 1, hours);
            Assert.True(ReplacedGames.keep());
            Assert.True(ReplacedGames.keep());      // once more, without a step in between
        }
        Assert.Equal([3, 5, 700], kept());

        Assert.True(ReplacedGames.bringBack(ReplacedGames.all()[0]));
        Assert.Equal(700, hoursOf(ReplacedGames.here()!));
        Assert.Equal([3, 5], kept());
    }

    [Fact]
    public void Of_a_damaged_game_the_newest_whole_copy_is_kept_beside_it()
    {
        save(begun: 1, hours: 30);
        save(begun: 1, hours: 31);
        StorageFiles.writeAllBytes([1, 2, 3], "ud.ccd");
        Assert.True(ReplacedGames.keep());
        save(begun: 2, hours: 1);
        Assert.Equal([31], kept());
        Assert.Equal([1, 2, 3], StorageFiles.readAllBytes("ud.ccd.damaged0"));
    }

    [Fact]
    public void A_game_that_cannot_be_read_is_set_aside_without_any_copy_too()
    {
        save(begun: 1, hours: 30);
        Assert.True(ReplacedGames.keep());
        File.Delete(StorageFiles.storagePath("oud.ccd"));
        StorageFiles.writeAllBytes([1, 2, 3], "ud.ccd");
        foreach (var backup in StorageFiles.find("ud.ccd.b*")) StorageFiles.deleteFile(backup);
        Assert.True(ReplacedGames.bringBack(ReplacedGames.all()[0]));
        Assert.Equal([1, 2, 3], StorageFiles.readAllBytes("ud.ccd.damaged0"));
    }

    [Fact]
    public void Whoever_saves_a_new_game_to_the_cloud_can_go_back_to_the_long_one_that_lay_there()
    {
        TestPlayer.create();        // with the tables, which name the boards
        var platform = new Platform();
        _ = new BridgeRegistry(platform);
        Assert.True(BridgeRegistry.Inst.authBridge!.signIn(null));
        send(begun: 1, hours: 700);
        send(begun: 1, hours: 701);
        Assert.Empty(kept());
        send(begun: 2, hours: 1);
        send(begun: 2, hours: 2);
        Assert.Equal([701], kept());
        platform.Saved = [1, 2, 3];
        send(begun: 2, hours: 3);
        Assert.Equal("ud.ccd.replaced0", Assert.Single(StorageFiles.find("*replaced*")));

        static void send(int begun, int hours) =>
            Assert.True(BridgeRegistry.Inst.cloudBridge!.save(SaveFiles.Cloud, save(begun, hours), null));
    }

    /// <summary>Whoever goes back to an older version may have them here and in the cloud.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Games_of_a_newer_version_wait_for_the_update(bool hasKnownForm)
    {
        var own = save(begun: 1, hours: 30);
        List<byte[]> games = [newer(hours: 31)];
        StorageFiles.writeAllBytes(games[0], SaveFiles.Local);
        Assert.True(ReplacedGames.keep());
        for (var hours = 32; hours <= 34; hours++)
        {
            games.Add(newer(hours));
            Assert.True(ReplacedGames.keepFromCloud(games[^1], own));
        }
        StorageFiles.writeAllBytes(own, SaveFiles.Local);
        Assert.True(ReplacedGames.keep());
        Assert.Equal([30], kept());
        var files = StorageFiles.find("*replaced*").Select(StorageFiles.readAllBytes).ToList();
        Assert.All(games, game => Assert.Contains(game, files));

        byte[] newer(int hours)
        {
            if (hasKnownForm) return save(begun: 1, hours, isNewer: true);
            using var file = new CryptoFile();
            using (var writer = file.openWriter()!) writer.Write(UserDataHolder.user.dataVersion + (uint)hours);
            return file.getBytes()!;
        }
    }

    /// <summary>A game on this machine that was played so long.</summary>
    static byte[] save(int begun, int hours, bool isNewer = false)
    {
        var user = TestPlayer.create();
        if (isNewer) user.own(9, new Section());
        user.startNew();
        user.saveInfo.playStartTicks.value = begun;
        user.saveInfo.lastSaveRequestTicks.value = hours;
        user.statistics.add(PlayCount.playTimeMs, TimeUnits.hourToMs(hours));
        Assert.True(user.saveLocal(null));
        return StorageFiles.readAllBytes(SaveFiles.Local);
    }

    /// <summary>Hours of the games that a player can go back to.</summary>
    static long[] kept() => [.. ReplacedGames.all().Select(hoursOf).Order()];

    static long hoursOf(GameSummary game) => game.PlayedMs / TimeUnits.hourToMs(1);
}
