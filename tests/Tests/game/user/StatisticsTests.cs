using Assets.game.user;
using Assets.Lib.treedata;
using Tests.S.play.monkey;
using SavedNode = Assets.Lib.treedata.Node;

namespace Tests.game.user;

public class StatisticsTests
{
    const int statistics = 30001;

    /// <summary>The first version counted neither gems nor souls, and its files end without a checksum.</summary>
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

        var file = SaveComparison.write(user);
        Assert.Equal((70, user.statistics.get(PlayTotal.soulsSpent)), read(file));
        Assert.Equal((50, 22_119), read(firstForm(file)));
    }

    static (BigInt Gems, BigInt Souls) read(byte[] file)
    {
        var user = UserDataHolder.Inst.createUserData();
        user.load(new(new MemoryStream(file)));
        return (user.statistics.get(PlayTotal.gemsObtained), user.statistics.get(PlayTotal.soulsSpent));
    }

    static byte[] firstForm(byte[] file)
    {
        var reader = new BinaryReader(new MemoryStream(file));
        var tree = new Root(reader);
        var (form, checks) = (new MemoryStream(), reader.ReadBytes(2 * 32 * sizeof(int)));
        var writer = new BinaryWriter(form);
        writer.Write(1);
        write(tree, writer);
        writer.Write(checks);
        return form.ToArray();
    }

    static void write(SavedNode node, BinaryWriter writer)
    {
        writer.Write(node.getKey());
        if (node.getKey() != statistics && node.getData() is { } values)
        {
            writer.Write(ChunkTag.data);
            values.write(writer);
        }
        if (node.getChildren() is { } children)
        {
            writer.Write(ChunkTag.childs);
            writer.Write(children.Count);
            foreach (var child in children.Values) write(child, writer);
        }
        writer.Write(ChunkTag.endOfChunk);
    }
}
