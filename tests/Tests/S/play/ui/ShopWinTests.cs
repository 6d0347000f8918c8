using Assets.game.core;
using Assets.G.ui.system;
using ShopCard = Assets.S.play.ui.popup.shop_win.element.Bhv;
using ShopWin = Assets.S.play.ui.popup.shop_win.Bhv;
using PackageCard = Assets.S.play.ui.popup.shop_win.element.package.Bhv;

namespace Tests.S.play.ui;

public sealed class ShopWinTests : IDisposable
{
    const int purse = 1101, firstNight = 1401, harvest = 1402, fox = 1403, foxSkin = 201;

    readonly WindowWorld world = new();
    readonly ShopWin window;

    public ShopWinTests() => window = world.open<ShopWin>("shop_win");

    public void Dispose() => world.Dispose();

    [Fact]
    public void Gold_costs_gems_and_a_question_that_can_be_switched_off()
    {
        var card = find(purse);
        world.tap(card.Buy);                            // no gems
        Assert.False(SystemUIMgr.Inst.useGemConfirm.isShown);

        world.User.wallet.addGems(100);
        world.tap(card.Buy);
        Assert.Equal(100, world.User.wallet.getGems());
        world.wait(0.6f);
        world.tap(SystemUIMgr.Inst.useGemConfirm.Yes);
        var gold = card.ItemObj.goldTotal;
        Assert.Equal((90, gold), (world.User.wallet.getGems(), world.User.wallet.getGold()));

        GameOptions.Inst.gemConfirmInShop = false;
        world.tap(card.Buy);
        Assert.Equal((80, gold * 2), (world.User.wallet.getGems(), world.User.wallet.getGold()));
    }

    [Fact]
    public void Packages_tell_what_they_hold_and_whether_they_can_be_had()
    {
        Assert.True(window.TabPackageHot.Active);
        world.tap(window.TabPackage);
        var free = (PackageCard)find(firstNight);
        Assert.Equal("64,800 gold\n50 gems", free.DescText.Label.Text);
        Assert.Equal("[ffffff]1 left[-]", free.SubDesc.Text);
        world.tap(free.Buy);
        Assert.Equal((50, "[808080]0 left[-]"), (world.User.wallet.getGems(), free.SubDesc.Text));
        Assert.False(window.TabPackageHot.Active);
        Assert.Equal("[808080]After your first reincarnation[-]", ((PackageCard)find(harvest)).SubDesc.Text);

        var bundle = (PackageCard)find(fox);
        Assert.Equal("[ff0000]Out of reach for now[-]", bundle.SubDesc.Text);
        world.User.wallet.addGems(1000);
        Assert.True(world.User.hero.skins.findSkin(foxSkin)!.buy(null));
        world.Test.step();
        Assert.Equal("[ffff00]The skin is already yours[-]", bundle.SubDesc.Text);
    }

    [Fact]
    public void Each_product_of_a_page_has_its_card_and_can_be_scrolled_to()
    {
        var pages = new[] { window.GoldPage, window.GemPage, window.SoulPage, window.PackagePage };
        for (var i = 0; i < pages.Length; i++)
        {
            var products = world.User.shop.catalogue.products.Where(product => product.rowHandle.row!.shopPage == i + 1);
            Assert.Equal(products, pages[i].Elements.Select(card => card.ItemObj));
        }
        var view = window.PackagePage.View;
        window.PackagePage.scrollToElement(window.PackagePage.Elements[^1].ItemObj);
        Assert.Equal(0, view.Scroll);
        world.tap(window.TabPackage);
        world.wait(2);
        Assert.Equal(view.MaxScroll, view.Scroll, 1f);
    }

    ShopCard find(int productId) =>
        new[] { window.GoldPage, window.GemPage, window.SoulPage, window.PackagePage }.SelectMany(page => page.Elements).Single(card => card.ItemObj.id == productId);
}
