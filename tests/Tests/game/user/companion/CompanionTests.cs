using Assets.game.user;
using Assets.game.user.companion;
using Tests.Lib.time;

namespace Tests.game.user.companion;

public class CompanionTests
{
    [Fact]
    public void Experience_becomes_levels_up_to_the_highest()
    {
        using var world = new TestWorld();
        var user = create();
        var companion = hire(user, 101);
        var gained = 0L;
        companion.levelledUp += (_, levels) => gained = levels;
        Assert.False(companion.addExp(0));
        Assert.True(companion.addExp(2500 + 9625 + 100));                  // levels 1 and 2
        Assert.Equal((3, 100, 2), (companion.getLevel(), companion.getExp(), gained));

        companion.setLevel(58, false);
        Assert.True(companion.addExp(long.MaxValue));
        Assert.Equal((60, 106_641_612_000, 2, 1f), (companion.getLevel(), companion.getExp(), gained, companion.getExpRatio()));
        Assert.False(companion.addExp(1));
        Assert.False(companion.setLevel(61, false));
        Assert.Equal(4, user.statistics.get(PlayCount.companionLevels));
    }

    [Fact]
    public void A_companion_joins_for_gems_and_stays()
    {
        using var world = new TestWorld();
        var user = create();
        var companion = user.companions.findCompanion(101)!;
        Assert.Equal((20002, 10011), (companion.checkHire(), user.companions.findCompanion(201)!.checkHire()));
        Assert.Equal("[FFFF00]5[-]", companion.hpText);
        user.wallet.addGems(companion.getHireCost());
        Assert.Equal(1, user.companions.countHireable());
        Assert.True(companion.hire(null));
        Assert.Equal((0, 1011), (user.wallet.getGems(), companion.checkHire()));
        user.companions.setParty([101, 201, 301]);
        companion.setLevel(7, false);
        user.startNew();
        Assert.True(user.requestSave(101));

        user = create();
        Assert.True(user.loadLocal(null));
        companion = user.companions.findCompanion(101)!;
        Assert.Equal((true, 7, 1), (companion.isHired, companion.getLevel(), user.companions.countPartyCompanions()));
        user.companions.setParty(null);
        Assert.Equal(0, user.companions.getPartySlot(0));
    }

    [Fact]
    public void Who_asks_for_nothing_joins_as_well()
    {
        using var world = new TestWorld();
        world.expectErrors();                                              // he has neither skills nor traits
        var companion = TestPlayer.create(tables => tables.add("d250", "id | name\n101 | friend")).companions.findCompanion(101)!;
        Assert.True(companion.hire(null));
        Assert.True(companion.isHired);
        companion.refreshStats();
        Assert.Equal(5000, companion.getStats().hp.secondary);
    }

    [Fact]
    public void A_trait_costs_souls_and_all_levels()
    {
        using var world = new TestWorld();
        var user = create();
        var companion = hire(user, 101);
        var trait = companion.traits.find(10100001)!;
        companion.setLevel(29, false);
        Assert.Equal((201, 10002), (companion.checkReincarnate(null), companion.checkReincarnate(trait)));
        companion.setLevel(30, false);
        companion.addExp(10);
        Assert.Equal(20003, companion.checkReincarnate(trait));
        Assert.Equal(21_953, trait.levelUpCost.getCost());
        user.wallet.addSouls(trait.levelUpCost.getCost());
        Assert.True(companion.reincarnate(trait, null));
        Assert.Equal((1, 0, 1, 1, 0),
            (companion.getLevel(), companion.getExp(), companion.getReincarnationCount(), trait.getLevel(), user.wallet.getSouls()));
        Assert.Equal("[FFFF00]6[-]", companion.hpText);
        Assert.True(trait.levelUpCost.getCost() > 21_953);
        trait.setLevel(99, true);
        companion.setLevel(30, false);
        Assert.Equal(10001, companion.checkReincarnate(trait));
        Assert.False(trait.setMaxLevel(trait.getMaxLevel()));
        Assert.True(trait.setMaxLevel(trait.getMaxLevel() + 1));
        Assert.Equal((trait.getLevel() + 1, 20003), (trait.levelUpCost.getNextLevel(), companion.checkReincarnate(trait)));
    }

    // The trait's level, what it makes of its number, and its text with the gain of the next level.
    [Theory]
    [InlineData(101, 10100021, 3, 90, "[ffff00]9%[-][00ffff](+3%)[-]")]
    [InlineData(101, 10100022, 3, 1300, "[ffff00]30%[-][00ffff](+10%)[-]")]
    [InlineData(101, 10100031, 2, 160, "[ffff00]16%[-][00ffff](+8%)[-]")]
    [InlineData(101, 10100041, 2, 100, "[ffff00]10%[-][00ffff](+5%)[-]")]
    [InlineData(101, 10101003, 4, 2580, "[ffff00]14%[-][00ffff](+3.5%)[-]")]
    [InlineData(101, 10101002, 1, 48_000, "[ffff00]8[-][00ffff](+8)[-]")]
    [InlineData(101, 10101001, 0, 46_500, "[00ffff]5%[-]")]
    [InlineData(101, 10101001, 20, 93_000, "[ffff00]100%[-]")]
    [InlineData(301, 10301005, 1, 1700, "[ffff00]0.2{s}[-][00ffff](+0.2{s})[-]")]
    [InlineData(401, 10400011, 2, 100, "[ffff00]10%[-][00ffff](+5%)[-]")]
    [InlineData(101, 201, 3, 2125, "[ffff00]15%[-][00ffff](+5%)[-]")]
    [InlineData(101, 101, 3, 8000, "[ffff00]700%[-][00ffff](+800%)[-]")]
    public void Traits_change_numbers_and_say_how(int companionId, int traitId, int level, long value, string text)
    {
        using var world = new TestWorld();
        var user = create();
        var companion = user.companions.findCompanion(companionId)!;
        var trait = companion.traits.find(traitId)!;
        trait.setLevel(level, false);
        var cuts = companion.skills.findSkill<CompanionSkill101001>();
        Assert.Equal(value, traitId switch
        {
            10100021 => cuts!.attackStats.critChance.secondary,
            10100022 => cuts!.attackStats.critDamage.secondary,
            10100031 => cuts!.attackStats.pierceChance.secondary,
            10100041 => cuts!.attackStats.goldDropChance.secondary,
            10101003 => cuts!.coolTime.secondary,
            10101002 => cuts!.attackStats.effectTime.secondary,
            10101001 => cuts!.attackStats.damageRatio.secondary,
            10301005 => companion.skills.findSkill<CompanionSkill301001>()!.duration.secondary,
            10400011 => companion.getStats().damageRatio.secondary,
            201 => companion.getRequiredExp(),
            _ => user.hero.bow.view.sharedFactor.secondary,
        });
        Assert.Contains(text.Replace("{s}", said("global", 111)), trait.getPreviewDescription());
    }

    [Fact]
    public void Equipment_is_worn_for_good()
    {
        using var world = new TestWorld();
        var user = create();
        var companion = user.companions.findCompanion(101)!;
        var sword = companion.equipment.findEquipmentById(10001)!;
        Assert.Equal(10107, sword.checkBuy());
        hire(user, 101);
        user.wallet.addGems(sword.getPrice());
        Assert.Equal(companion.equipment.getEquipment().Count(piece => piece.getPrice() <= sword.getPrice()), companion.equipment.countBuyable());
        Assert.True(sword.buy(null));
        Assert.Equal(1011, sword.checkBuy());
        Assert.Equal((6000, 93_000), (companion.getStats().dp.secondary, companion.skills.findSkill<CompanionSkill101001>()!.attackStats.damageRatio.secondary));
        Assert.Contains($"[ffff00]2{said("global", 201)}[-]", sword.getDescription());
        Assert.Contains("[ffff00]3[-]", sword.getDescription());
        user.startNew();
        Assert.True(user.requestSave(101));
        user = create();
        Assert.True(user.loadLocal(null));
        Assert.Equal(6000, user.companions.findCompanion(101)!.getStats().dp.secondary);
    }

    [Fact]
    public void Skills_hit_with_a_share_of_all_arrows()
    {
        using var world = new TestWorld();
        var user = create();
        var companion = user.companions.findCompanion(201)!;
        var fireball = companion.skills.findSkill<CompanionSkill201001>()!;
        companion.setLevel(9, false);
        Assert.Contains("[ffff00]15.6%[-][00ffff](+0.4%)[-]", fireball.getPreviewDescription());
        user.hero.arrows.findArrow(1)!.setLevel(5000);
        Assert.Equal(user.hero.statsView.totalArrowDamage * 156 / 1000, fireball.attackStats.damage.secondary);
        Assert.True(fireball.attackStats.damage.secondary > 0);
        Assert.Equal(0, companion.getStats().damage.secondary);
    }

    [Fact]
    public void Every_place_of_every_description_is_filled()
    {
        using var world = new TestWorld();
        foreach (var companion in create().companions.getCompanions())
        {
            Assert.Equal(5, companion.equipment.getEquipment().Count - 1);
            string[] texts =
            [
                .. companion.skills.getSkills().SelectMany(skill => new[] { skill.getDescription(), skill.getPreviewDescription() }),
                .. companion.traits.getTraits().SelectMany(trait => new[] { trait.getDescription(), trait.getPreviewDescription() }),
                .. companion.equipment.getEquipment().Select(piece => piece.getDescription()),
            ];
            Assert.All(texts, text => Assert.True(text.Contains("[ff") || text.Contains("[00ff"), text));
            Assert.All(texts, text => Assert.DoesNotContain("{", text));
        }
    }

    [Fact]
    public void Practice_goes_on_while_the_game_is_closed()
    {
        using var world = new TestWorld();
        var server = new TimeServer();
        var user = create();
        var companion = hire(user, 101);
        companion.setLevel(10, false);
        var hourglass = companion.equipment.hourglass!;
        user.wallet.addGems(hourglass.getPrice());
        Assert.True(hourglass.buy(null));
        Assert.Equal(0, companion.autoLevel.getMaxLevelTime());            // the server hasn't told the time yet
        server.pass(TimeSpan.Zero);
        user.startNew();
        Assert.True(user.requestSave(101));
        server.pass(TimeSpan.FromHours(9));

        user = create();
        Assert.True(user.loadLocal(null));
        companion = user.companions.findCompanion(101)!;
        hourglass = companion.equipment.hourglass!;
        user.companions.tickAutoLevel();
        Assert.Equal((12, 10_800_000), (companion.getLevel(), hourglass.getRemainingMs()));
        companion.setLevel(29, false);
        server.pass(TimeSpan.FromHours(12));
        user.companions.tickAutoLevel();
        user.tick(0.015f);
        Assert.Equal((30, 0, 0), (companion.getLevel(), companion.autoLevel.getElapsed(), companion.autoLevel.getMaxLevelTime()));
    }

    static Companion hire(GameUserData user, int id)
    {
        var companion = user.companions.findCompanion(id)!;
        user.wallet.addGems(companion.getHireCost());
        Assert.True(companion.hire(null));
        return companion;
    }

    static GameUserData create() => TestPlayer.createWithGameTables();
}
