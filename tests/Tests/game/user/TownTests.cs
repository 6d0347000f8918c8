using Assets.game.user;
using Tests.Lib.time;

namespace Tests.game.user;

public class TownTests : IDisposable
{
    readonly TestWorld world = new();
    readonly TimeServer server = new();
    GameUserData user = create();

    public void Dispose() => world.Dispose();

    static GameUserData create() => TestPlayer.create(tables => tables
        .add("d030", "id | name | maxLevel\n3001 | influence | 1")
        .add("d210", "name | text | id\na | amount | 244847185\nb | souls | 1340413513"));

    [Fact]
    public void People_come_until_the_town_is_full()
    {
        var town = user.town;
        var heard = "";
        town.eventPopulationGained += amount => heard += $"{amount} ";
        Assert.Equal((1000, 60, 40, 0), (town.collectTaxCheck, town.addPopulation(60), town.addPopulation(60), town.addPopulation(1)));
        Assert.Equal(("60 40 ", true, 100), (heard, town.isPopulationFull, user.statistics.get(PlayTotal.populationGained)));
        Assert.False(town.setInfluence(0));
        town.raiseInfluence(2);
        Assert.Equal(100 * 1000 * 3, town.taxGold);
    }

    [Fact]
    public void Taxes_can_be_collected_every_five_hours_also_after_a_restart()
    {
        user.startNew();
        user.town.addPopulation(10);
        BigInt collected = 0;
        Assert.True(user.town.collectTax(result => collected = result.Context.get<BigInt>("amount", 0)));
        Assert.Equal((10_000, 10_000, 1002, true), (collected, user.wallet.getGold(), user.town.collectTaxCheck, user.town.isTaxPending));
        server.pass(TimeSpan.Zero);
        server.pass(TimeSpan.FromHours(3));
        user.requestSave(101);
        user = create();
        user.loadLocal(null);
        Assert.Equal(2, TimeSpan.FromTicks(user.town.taxRemaining).TotalHours, 3);
        step();
        Assert.Equal((true, false), (user.town.isTaxCounting, user.town.canCollectTax));

        // A quarter less to wait.
        user.hero.statsView.taxIntervalCut.addModifier(_ => 250);
        server.pass(TimeSpan.FromMinutes(45));
        step();
        Assert.True(user.town.canCollectTax);

        // Nothing to wait for.
        user.hero.statsView.taxIntervalCut.addModifier(_ => 1000);
        user.town.collectTax(null);
        step();
        Assert.True(user.town.canCollectTax);
    }

    [Fact]
    public void The_town_begins_anew_for_souls_and_keeps_what_the_skill_saves()
    {
        var town = user.town;
        Assert.Equal(10101, town.reincarnateCheck);
        user.reincarnation.data!.setLong(101, 1);
        Assert.Equal(20021, town.reincarnateCheck);
        town.addPopulation(100);
        town.setInfluence(9);
        Assert.Equal((225, 8), (town.reincarnationSouls, user.hero.skills.find(3001)!.maxLevel));
        user.hero.skills.find(3001)!.setLevel(4, false);
        Assert.True(town.reincarnateTown(null));
        Assert.Equal((225, 0, 5, 9), (user.wallet.getSouls(), town.population, town.influence, town.highestInfluence));
    }

    static void step() => UserDataHolder.Inst.fixedStep(GameTime.FixedStep);
}
