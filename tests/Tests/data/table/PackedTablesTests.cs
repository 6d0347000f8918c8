using Assets.data.table;
using Assets.game.local;

namespace Tests.data.table;

public class PackedTablesTests
{
    [Theory]
    [InlineData(Language.en)]
    [InlineData(Language.kr)]
    [InlineData(Language.jp)]
    public void The_game_s_own_tables_load(Language language)
    {
        using var world = new TestWorld();
        world.World.Resources.Content = new PackedContent(Path.Combine(AppContext.BaseDirectory, "content"));
        LanguageMgr.deviceLanguage = language;
        var tables = GameTableRegistry.Inst;

        Assert.Equal("steel", tables.d060.findById(1)!.name);
        // Both shape every price in souls, so they end somewhere.
        Assert.All((int[])[401, 1301], skill => Assert.InRange(tables.d030.findById(skill)!.maxLevel, 1, 1000));
        // The bow evolves step by step.
        Assert.All(Enumerable.Range(0, tables.d010.highestLevel + 1), level => Assert.NotNull(tables.d010.findByLevel(level)));
        // Five monsters are drawn for a stage, and one of them must be without a shield.
        Assert.All((int[])[1, 2, 3, 4, 5, 10001], group => Assert.InRange(stageMonsters(tables, group), 5, 99));
        Assert.All(tables.d110.rows, group => Assert.InRange(shielded(tables, group.id), 0, 4));
    }

    static int stageMonsters(GameTableRegistry tables, int group) => tables.l010.rows.Count(entry => entry.groupId == group);

    static int shielded(GameTableRegistry tables, int group) =>
        tables.l010.rows.Count(entry => entry.groupId == group && tables.m011.findById(entry.monsterId)?.defense > 0);
}
