using System.Buffers.Binary;
using Assets.game.user;

namespace Tests.game.user;

public class StatisticsTests
{
    /// <summary>The first version counted neither gems nor souls.</summary>
    [Fact]
    public void Totals_that_an_old_file_lacks_are_estimated_from_what_the_player_has()
    {
        using var world = new TestWorld();
        var user = TestPlayer.createWithGameTables();
        user.startNew();
        user.wallet.addGems(70);
        user.wallet.spendGems(20);
        user.wallet.addSouls(1_000_000);
        Assert.True(user.hero.bow.tryEvolve(null));                                 // 563
        var steel = user.hero.arrows.findArrow(1)!;
        steel.enchants.findById(3)!.setLevel(2);                                    // 1000
        steel.setLegendaryLevel(3);                                                 // 6
        foreach (var (id, level) in new[] { (101, 150), (201, 2), (1501, 3), (1502, 1), (701, 5) })
            user.hero.skills.find(id)!.setLevel(level, false);                      // 20,100 + 100 + 300 + 50 + 0

        Assert.Equal((70, user.statistics.get(PlayTotal.soulsSpent)), read(user.dataVersion));
        Assert.Equal((50, 22_119), read(1));

        (BigInt gems, BigInt souls) read(uint version)
        {
            var plain = new MemoryStream();
            user.save(new BinaryWriter(plain));
            var bytes = plain.ToArray()[..^32];                                     // without the checksum
            BinaryPrimitives.WriteUInt32LittleEndian(bytes, version);
            var loaded = new GameUserData();
            loaded.build();
            loaded.start();
            loaded.load(new BinaryReader(new MemoryStream(bytes)));
            return (loaded.statistics.get(PlayTotal.gemsObtained), loaded.statistics.get(PlayTotal.soulsSpent));
        }
    }
}
