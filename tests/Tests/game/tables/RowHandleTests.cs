using Assets.game.tables;
using Assets.Lib.console;

namespace Tests.game.tables;

public class RowHandleTests
{
    [Fact]
    public void What_is_missing_is_reported_once_and_reads_as_none()
    {
        using var world = new TestWorld();
        var log = listen();
        new TestTables()
            .add("d040", "id | name\n1 | cup\n2 | ring")
            .add("d080", "id | name\n1 | sharpness")
            .add("d210", "id | name | text\n650929169 | a | icons/relic/\n930914971 | b | _icon")
            .addText("t050", "id | name.en\n1 | Cup").load();

        var relic = new RelicRowHandle(1);
        Assert.True(relic.isValid);
        Assert.Equal("icons/relic/cup_icon", relic.iconPath);
        Assert.Same(relic.iconPath, relic.iconPath);
        relic.bindById(2);
        Assert.Equal((false, "icons/relic/ring_icon", null), (relic.isValid, relic.iconPath, relic.textRow));
        relic.bindById(3);
        Assert.Equal((null, null, false), (relic.row, relic.iconPath, relic.isValid));
        _ = new ArrowEnchantRowHandle(1);
        _ = new ArrowEnchantRowHandle(2);
        Assert.Equal(["921635380 1 2", "921635380 0", "1678054892 1 1", "153940080 0"], lines(log));
    }

    [Fact]
    public void A_buff_needs_a_product_that_gives_it()
    {
        using var world = new TestWorld();
        new TestTables()
            .add("d120", "id | name | textId\n101 | speed | 0\n111 | luck | 5\n121 | gold | 0")
            .add("u010", "buffId | productId | durationSeconds\n101 | 7 | 600\n111 | 8 | 60\n101 | 9 | 1800\n101 | 9 | 5").load();
        var buff = new BuffRowHandle(101);
        Assert.Equal((true, 3, 1800, null), (buff.isValid, buff.levelRows!.Count, buff.levelRow(9)!.durationSeconds, buff.levelRow(8)));
        Assert.False(new BuffRowHandle(111).isValid);       // its text is missing
        Assert.False(new BuffRowHandle(121).isValid);
    }

    [Fact]
    public void A_group_leaves_out_monsters_that_do_not_exist()
    {
        using var world = new TestWorld();
        var log = listen();
        new TestTables()
            .add("d090", "id | name | assetName\n10 | wolf |\n11 | grey_wolf | wolf")
            .add("d110", "id | name\n1 | meadow\n2 | void")
            .add("d210", "id | name | text\n931070156 | a | monster/")
            .add("l010", "groupId | monsterId | weight\n1 | 10 | 3\n1 | 99 | 1\n2 | 99 | 1\n1 | 11 |").load();
        var group = new MonsterGroupRowHandle(1);
        Assert.True(group.buildFirstList());
        Assert.Equal([("monster/wolf", 3), ("monster/wolf", 1)], group.firstList!.Select(entry => (entry.monster!.assetPath!, entry.row!.weight)));
        Assert.False(group.buildSecondList());
        Assert.Empty(group.secondList!);
        Assert.Equal(["52754793 0", "1356678842 102", "779954888 101 1 99", "779954888 202 1"], lines(log));

        var entry = group.firstList![0];
        group.release();
        Assert.Equal((null, null, null, false), (group.firstList, entry.owner, entry.monster, entry.isValid));
    }

    static LogList listen()
    {
        Ctrl.Inst.errorLookup = id => $"{id}";
        return Ctrl.Inst.console = new(99, 9999);
    }

    static IEnumerable<string> lines(LogList log) => log.entries.Reverse().Select(entry => entry.text.Replace(" >+>", ""));
}
