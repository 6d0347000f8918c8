using Assets.game.tables;
using Assets.S.play.stage.modes;

namespace Tests.S.play.stage.modes;

public class SpawnTableTests : IDisposable
{
    readonly TestWorld test = new();

    public SpawnTableTests() => new TestTables()
        .add("d090", "id | name\n1 | a\n2 | b\n3 | c\n4 | d")
        .add("m010", "id | tier | defense\n1 | 1 | 0\n2 | 1 | 2\n3 | 2 | 0\n4 | 3 | 0")
        .add("d110", "id | name\n7 | place")
        .add("l020", "groupId | monsterId | weight\n7 | 4 | 1\n7 | 3 | 1\n7 | 2 | 3\n7 | 1 | 1")
        .load();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Tiers_are_taken_from_the_lowest_allowed_and_then_from_below()
    {
        var table = fill();
        Assert.True(table.chooseByTier(2, 4));
        Assert.Equal([3, 4, 1, 2], chosen(table, SpawnCategory.all));
        Assert.Equal([2], chosen(table, SpawnCategory.has_defense));
    }

    [Fact]
    public void The_same_seed_chooses_the_same_and_never_one_twice()
    {
        for (var seed = 0ul; seed < 20; seed++)
        {
            var table = fill();
            table.chooseRandom(3, new(seed));
            var first = chosen(table, SpawnCategory.all);
            Assert.Equal(3, first.Distinct().Count());
            table.chooseRandom(3, new(seed + 100));
            table = fill();
            table.chooseRandom(3, new(seed));
            Assert.Equal(first, chosen(table, SpawnCategory.all));
        }
    }

    [Fact]
    public void Weights_count_and_where_all_have_a_shield_one_of_those_comes()
    {
        var table = fill();
        table.chooseAll();
        var random = new RandomSource(1);
        var heavy = Enumerable.Range(0, 6000).Count(_ => table.pickWeightedAny(random)!.monsterId == 2);
        Assert.InRange(heavy, 2800, 3200);

        table.chooseRandom(1, random, entry => entry.hasDefense);
        Assert.Equal(2, table.pickGeneral(random)!.monsterId);
        table.clearChosen();
        Assert.Null(table.pickGeneral(random));
    }

    static int[] chosen(SpawnTable table, SpawnCategory category) => [.. table[category].Select(entry => entry.monsterId)];

    static SpawnTable fill()
    {
        var group = new MonsterGroupRowHandle(7);
        group.buildSecondList();
        return new SpawnTable().beginFill().addWaveMonsters(group.secondList!).endFill();
    }
}
