using System.Reflection;
using Assets.data.table;
using Assets.game.arrow;
using Assets.game.user;
using Assets.Lib.time;
using Tests.Lib.time;

namespace Tests.game.arrow;

public class EnchantTests
{
    static readonly int[] ids = [1, 2, 3, 4, 6, 7, 8, 9, 10, 11, 2002, 6001, 6002, 8001, 8002, 9001, 9002, 10001, 10002, 11001, 12001, 12002];

    [Fact]
    public void Each_kind_has_its_row()
    {
        using var world = new TestWorld();
        using var content = PackedContent.beside();
        world.World.Resources.Content = content;
        var kinds = typeof(EnchantKind).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => (field.Name, ((EnchantKind)field.GetValue(null)!).Id));
        Assert.All(kinds, static kind => Assert.NotNull(GameTableRegistry.Inst.d080.findById(kind.Id)));
    }

    // Kind, enchantment, the arrow's number at the highest level, and what each level adds.
    [Theory]
    [InlineData(1, 11, "100%", "+100%")]
    [InlineData(1, 3, "25%", "+5%")]
    [InlineData(1, 4, "200%", "+20%")]
    [InlineData(1, 9, "10%", "+2%")]
    [InlineData(2, 2002, "25%", "+3%")]
    [InlineData(5, 8, "2", "+1")]
    [InlineData(6, 6001, "50%", "+5%")]
    [InlineData(6, 6002, "25%", "+3%")]
    [InlineData(7, 7, "25%", "+3%")]
    [InlineData(8, 8001, "2s", "+0.2s")]
    [InlineData(8, 8002, "25%", "+3%")]
    [InlineData(9, 9001, "10", "+1")]
    [InlineData(9, 9002, "30%", "+5%")]
    [InlineData(10, 10001, "0.5s", "-0.1s")]
    [InlineData(10, 10002, "2.5s", "+0.2s")]
    [InlineData(11, 11001, "250%", "+30%")]
    [InlineData(12, 12001, "20%", "+3%")]
    [InlineData(12, 12002, "350%", "+50%")]
    public void Each_level_raises_its_number(int kind, int id, string value, string increase)
    {
        using var world = new TestWorld();
        var enchant = create().hero.arrows.findArrow(kind)!.enchants.findById(id)!;
        Assert.True(enchant.setLevel(enchant.maxLevel));
        Assert.False(enchant.setLevel(enchant.maxLevel + 1));
        Assert.Equal((value, increase), (enchant.valueString, enchant.increaseString));
    }

    [Fact]
    public void Slow_arrows_can_become_faster_and_old_files_of_the_others_still_load()
    {
        using var world = new TestWorld();
        TimeConfig.source = TimeSource.client;
        var user = create(interval: 4);
        var steel = user.hero.arrows.findArrow(1)!;
        Assert.Equal((2, 4), (steel.enchants.findById(1)!.maxLevel, steel.stats.minInterval.secondary));
        steel.enchants.findById(1)!.setLevel(2);
        Assert.Equal((2, "-2", "-1"), (steel.stats.minInterval.secondary, steel.enchants.findById(1)!.valueString, steel.enchants.findById(1)!.increaseString));
        user.startNew();
        Assert.True(user.requestSave(101));

        user = create(interval: 1);
        Assert.True(user.loadLocal(null));
        Assert.Null(user.hero.arrows.findArrow(1)!.enchants.findById(1));
    }

    [Fact]
    public void A_step_takes_hours_and_goes_on_while_the_game_is_closed()
    {
        using var world = new TestWorld();
        var server = new TimeServer();
        var user = create();
        var enchant = user.hero.arrows.findArrow(1)!.enchants.findById(3)!;        // tier 2
        var other = user.hero.arrows.findArrow(1)!.enchants.findById(4)!;
        var enchanting = user.hero.arrows.enchanting;
        user.wallet.addSouls(999);
        Assert.Equal(20003, enchanting.startCheck(enchant));
        user.wallet.addSouls(5000);
        Assert.Equal(1011, enchanting.startCheck(user.hero.arrows.findArrow(2)!.enchants.findById(3)!));
        Assert.True(enchanting.startEnchant(enchant, null));
        Assert.Equal((4999, 35, true, 1001), (user.wallet.getSouls(), enchanting.slot.skipPrice, enchanting.slot.isPending, enchanting.startCheck(other)));
        server.pass(TimeSpan.Zero);
        server.pass(TimeSpan.FromHours(1));
        Assert.Equal(0.5f, enchanting.slot.progress, 3);
        user.startNew();
        user.requestSave(101);

        user = create();
        user.loadLocal(null);
        enchanting = user.hero.arrows.enchanting;
        enchanting.checkCompletion();
        Assert.True(enchanting.isBusy);
        server.pass(TimeSpan.FromHours(1));
        var heard = "";
        enchanting.enchantCompleted += slot => heard = $"{slot.currentArrow!.kindId} {slot.currentEnchant!.level}";
        enchanting.checkCompletion();
        Assert.Equal(("1 1", false, 50), (heard, enchanting.isBusy, user.hero.arrows.findArrow(1)!.stats.critChance.secondary));
    }

    [Fact]
    public void Gems_end_the_wait_and_a_step_that_vanished_gives_its_souls_back()
    {
        using var world = new TestWorld();
        var server = new TimeServer();
        var user = create();
        var enchanting = user.hero.arrows.enchanting;
        var enchant = user.hero.arrows.findArrow(1)!.enchants.findById(3)!;
        user.wallet.addSouls(2000);
        user.wallet.addGems(35);
        enchanting.startEnchant(enchant, null);
        Assert.True(enchanting.skip(null));
        Assert.Equal((1, 0, 1011), (enchant.level, user.wallet.getGems(), enchanting.skipCheck()));

        enchanting.startEnchant(enchant, null);
        server.pass(TimeSpan.Zero);
        user.startNew();
        user.requestSave(101);
        server.pass(TimeSpan.FromHours(3));
        user = create(without: 3);
        Assert.True(user.loadLocal(null));
        Assert.Equal((0, 201), (user.wallet.getSouls(), user.hero.arrows.enchanting.skipCheck()));
        user.hero.arrows.enchanting.checkCompletion();
        Assert.Equal((1000, false), (user.wallet.getSouls(), user.hero.arrows.enchanting.isBusy));
    }

    static GameUserData create(int interval = 1, int without = 0) => TestPlayer.create(tables =>
    {
        tables.add("d080", "id | name | sortOrder\n" + string.Join('\n', ids.Where(id => id != without).Select(id => $"{id} | e{id} | {id}")));
        if (interval != 1) tables.add("d060", $"id | name | firingCycleMin\n1 | steel | {interval}");
    });
}
