using Assets.game.hero;
using Assets.game.user;

namespace Tests.game.hero;

public sealed class SkinTests : IDisposable
{
    readonly TestWorld world = new();
    readonly PackedContent content = PackedContent.beside();
    readonly GameUserData user;

    public SkinTests()
    {
        world.World.Resources.Content = content;
        user = TestPlayer.create(tables => tables
            .add("d020", """
                id  | name           | tier | productId
                1   | hero           | 0    | 0
                101 | lantern_keeper | 1    | 0
                103 | acorn_knight   | 1    | 0
                201 | fox            | 2    | 3001
                502 | moon_piper     | 5    | 3002
                """)
            .addText("t030", "id | name.en\n1 | Archer\n101 | Keeper\n103 | Knight\n201 | Fox\n502 | Piper")
            .add("d150", "id | name | kind | gemPrice\n3001 | fox | 3 | 100\n3002 | piper | 3 | 900\n1404 | bundle | 1 | 700")
            .add("s010", "id | skinId\n1404 | 502")
            .addText("t130", "id | name.en\n3001 | Fox\n3002 | Piper\n1404 | Bundle"));
    }

    SkinCollectionSection skins => user.hero.skins;

    public void Dispose()
    {
        world.Dispose();
        content.Dispose();
    }

    [Fact]
    public void The_thousandth_stage_brings_a_skin_with_its_bonus_and_badge()
    {
        var knight = skins.findSkin(103)!;
        var badges = user.newBadges.skinNewBadges;
        Assert.Equal((1, true, false), (skins.selected!.getKey(), knight.isLocked, knight.select()));
        Assert.Equal((false, 20, 0), (badges.findBadge(103)!.isUnseen, skins.bonus.goldGain(knight), skins.bonus.goldPermille));

        user.clearStages(1000);
        Assert.True(knight.isOwned);
        Assert.Equal((1020, 1020), (user.hero.statsView.goldGainMultiplier.secondary, user.hero.statsView.soulGainMultiplier.secondary));
        Assert.Equal((true, true, false), (badges.findBadge(103)!.isUnseen, badges.markSeen(103), badges.markSeen(103)));

        var worn = 0;
        skins.selectedChanged += skin => worn = skin.getKey();
        Assert.True(knight.select());
        Assert.Equal((103, true), (worn, knight.row.skinDefinition != null));
        Assert.Null(skins.findSkin(1)!.row.skinDefinition);
        Assert.Equal(1101, knight.buyCheck);
    }

    [Fact]
    public void The_shop_sells_skins()
    {
        var fox = skins.findSkin(201)!;
        Assert.Equal((20002, false), (fox.buyCheck, fox.select()));
        user.wallet.addGems(100);
        Assert.True(fox.buy(null));
        for (var i = 0; i < 10; i++) user.tick(GameTime.FixedStep);
        Assert.Equal((true, 0, 20102, 30), (fox.isOwned, user.wallet.getGems(), fox.buyCheck, skins.bonus.goldPermille));
        Assert.Equal((true, false), (skins.hasOwnedSkinOfTier(2), skins.hasOwnedSkinOfTier(3)));
        Assert.True(fox.select());
    }

    [Fact]
    public void A_package_brings_its_skin_and_is_sold_once()
    {
        var (package, piper) = (user.shop.catalogue.findProduct(1404)!, skins.findSkin(502)!);
        List<int> heard = [];
        user.shop.skinGranted += heard.Add;
        user.wallet.addGems(1600);
        Assert.True(package.buy());
        Assert.Equal((true, 900), (piper.isOwned, user.wallet.getGems()));
        Assert.Equal([502], heard);
        Assert.False(package.buy() || piper.buy(null));
    }
}
