using Assets.game.stage;
using Assets.game.user;
using Tests.Lib.time;

namespace Tests.game.stage;

public class DungeonTests
{
    [Fact]
    public void Free_tickets_go_first_then_gems_and_all_come_back_together()
    {
        using var world = new TestWorld();
        var server = new TimeServer();
        var user = create();
        var dungeon = user.stage.dungeonList.dungeonById(BasementDungeonSection.Id)!;
        Assert.Equal(10011, dungeon.entryCheck);
        user.clearStages(5);
        Assert.True(dungeon.canEnter);

        var tickets = dungeon.entryComponent;
        Assert.True(tickets.enter(null));
        Assert.Equal((0, 2, 20002), (tickets.getFreeTickets(), tickets.getBonusTickets(), dungeon.entryCheck));
        Assert.True(tickets.isRefillPending);
        user.wallet.addGems(120);
        Assert.True(tickets.enter(null));
        Assert.True(tickets.enter(null));
        Assert.Equal((20, 0, 10106), (user.wallet.getGems(), tickets.getTotalTickets(), dungeon.entryCheck));

        server.pass(TimeSpan.Zero);
        server.pass(TimeSpan.FromHours(17));
        user.tick(0.015f);
        Assert.Equal((0, 3_600_000), (tickets.getTotalTickets(), tickets.getRefillRemainingMs()));
        server.pass(TimeSpan.FromHours(1));
        user.tick(0.015f);
        Assert.Equal((1, 2, false), (tickets.getFreeTickets(), tickets.getBonusTickets(), tickets.isRecharging));
        Assert.Equal(1, user.stage.dungeonList.enterableCount);          // the others open later
        var tower = user.stage.dungeonList.dungeonById(StagedDungeonSection.Id)!.entryComponent;
        foreach (var hours in (int[])[10, 8])                               // counted from the first entry on
        {
            Assert.True(tower.enter(null));
            server.pass(TimeSpan.Zero);
            server.pass(TimeSpan.FromHours(hours));
            user.tick(0.015f);
        }
        Assert.Equal(3, tower.getFreeTickets());
    }

    [Fact]
    public void Floors_open_one_after_another()
    {
        using var world = new TestWorld();
        var dungeon = create().stage.dungeonList.dungeonById(BasementDungeonSection.Id)!;
        var floors = dungeon.levelComponent;
        List<string> heard = [];
        dungeon.newBestLevel += floor => heard.Add($"best {floor}");
        dungeon.levelCleared += floor => heard.Add($"cleared {floor}");
        floors.selectedFloorChanged += floor => heard.Add($"selected {floor}");
        dungeon.onLevelCleared(2);
        dungeon.onLevelCleared(1);
        Assert.False(floors.selectFloor(5, false));
        Assert.True(floors.selectFloor(5, true));
        Assert.False(floors.selectFloor(3, false));
        Assert.Equal(["best 2", "cleared 2", "cleared 1", "selected 3"], heard);
        Assert.Equal((10, 20), (floors.getFloorLevel(1), floors.getFloorLevel(floors.getHighestSelectable())));
        Assert.True(floors.autoCamera);
    }

    [Fact]
    public void The_wheel_multiplies_as_often_as_it_promises_and_loading_again_changes_nothing()
    {
        using var world = new TestWorld();
        var user = create();
        var dungeon = (RouletteDungeonSection)user.stage.dungeonList.dungeonById(RouletteDungeonSection.Id)!;
        Assert.Contains("Up to [ffff00]x50[-]", dungeon.description);
        Assert.Contains("\nx50 [00FF00]1%[-]\nx10 [00FF00]9%[-]\n", dungeon.description);
        var best = 0;
        for (var i = 0; i < 20_000; i++)
            if (dungeon.nextSlot()!.applyToGold(3) == 150) best++;
        Assert.InRange(best, 150, 250);

        user.startNew();
        Assert.True(user.requestSave(101));
        var prizes = draw(dungeon);
        user = create();
        Assert.True(user.loadLocal(null));
        Assert.Equal(prizes, draw((RouletteDungeonSection)user.stage.dungeonList.dungeons[0]));
        Assert.Contains($"Last prize: {prizes[^1]}\n", user.stage.dungeonList.dungeons[0].description);

        static string[] draw(RouletteDungeonSection dungeon) => [.. Enumerable.Range(0, 5).Select(_ => dungeon.nextSlot()!.name)];
    }

    [Fact]
    public void The_hero_makes_the_wheel_s_prizes_larger()
    {
        using var world = new TestWorld();
        var user = create();
        var dungeon = (RouletteDungeonSection)user.stage.dungeonList.dungeons[0];
        var changes = 0;
        dungeon.slotsChanged += () => changes++;
        user.hero.statsView.rewardCountFactor.addModifier(factor => factor * 3);
        Assert.Contains("Up to [ffff00]x150[-]", dungeon.description);
        Assert.Equal(("x6", 1), (dungeon.rewardComponent.findEntry(301)!.name, changes));
    }

    [Fact]
    public void Descriptions_name_who_enters_and_unknown_dungeons_are_left_out()
    {
        using var world = new TestWorld();
        world.expectErrors();
        var list = create("1 | cellar | 0 | 1").stage.dungeonList;
        Assert.Equal([900001, 901001, 902001], list.dungeons.Select(dungeon => dungeon.dungeonId));
        Assert.Equal(["For the archer, companions", "For companions", ""], list.dungeons.Select(dungeon => dungeon.extraInfo));
        Assert.Equal("Souls\n\nFor companions\n", list.dungeons[1].description);
    }

    static GameUserData create(string? extraRow = null) => TestPlayer.create(tables => tables
        .add("d111", $"""
            id     | name   | unlockStage | startLevel | levelBase | levelStep | conditionA | conditionB
            900001 | gold   | 20          | 1          | 1         | 1         | true       | true
            901001 | souls  | 5           | 1          | 10        | 5         |            | true
            902001 | tower  | 50          | 1          | 1         | 1         |            |
            {extraRow}
            """)
        .add("d112", "id | name | amount\n201 | a | 1\n301 | b | 2\n401 | c | 3\n501 | d | 4\n601 | e | 5\n701 | f | 7\n801 | g | 10\n901 | h | 50")
        .addText("t240", "id | name.en | desc.en\n900001 | Gold | Up to {r}!\n901001 | Souls | Souls\n902001 | Tower | Tower")
        .addText("u220", "id | en\n10 | For {v}\n11 | the archer\n12 | companions\n101 | Last prize: {v}")
        .addText("u060", "id | en\n20001 | Wheel"));
}
