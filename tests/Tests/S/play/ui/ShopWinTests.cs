using Assets.game.core;
using Assets.game.user.shop;
using Assets.G.ui.system;
using GoodsCard = Assets.S.play.ui.popup.shop_win.element.GoodsBhv;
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

        var price = card.ItemObj.price.gemPrice;
        world.User.wallet.addGems(price * 2);
        world.tap(card.Buy);
        Assert.Equal(price * 2, world.User.wallet.getGems());
        world.wait(0.6f);
        world.tap(SystemUIMgr.Inst.useGemConfirm.Yes);
        var gold = card.ItemObj.goldTotal;
        Assert.Equal((price, gold), (world.User.wallet.getGems(), world.User.wallet.getGold()));

        GameOptions.Inst.gemConfirmInShop = false;
        world.tap(card.Buy);
        Assert.Equal((0, gold * 2), (world.User.wallet.getGems(), world.User.wallet.getGold()));
    }

    [Fact]
    public void Packages_tell_what_they_hold_and_whether_they_can_be_had()
    {
        world.tap(window.TabPackage);
        Assert.Equal($"[808080]{said("ui.shop", 10111)}[-]", ((PackageCard)find(harvest)).SubDesc.Text);
        world.User.reincarnation.data!.setLong(101, 1);         // souls are sold from the second life on
        world.Test.step();
        Assert.True(window.TabPackageHot.Active);
        var free = (PackageCard)find(firstNight);
        var pack = (ResourcePack)free.ItemObj;
        (int Text, BigInt Amount)[] goods = [(20001, pack.goldBase), (20002, pack.gems), (20003, pack.soulsBase)];
        Assert.Equal(goods.Where(good => good.Amount > 0).Select(good => said("ui.shop", good.Text, ("v", good.Amount))), free.DescText.Label.Text.Replace(",", "").Split('\n'));
        Assert.Equal($"[ffffff]{said("ui.shop", 10101, ("v", 1))}[-]", free.SubDesc.Text);
        world.tap(free.Buy);
        Assert.Equal((pack.gems, $"[808080]{said("ui.shop", 10101, ("v", 0))}[-]"), (world.User.wallet.getGems(), free.SubDesc.Text));

        var bundle = (PackageCard)find(fox);
        Assert.Equal($"[ff0000]{said("ui.shop", 10102)}[-]", bundle.SubDesc.Text);
        world.User.wallet.addGems(world.User.hero.skins.findSkin(foxSkin)!.product!.price.gemPrice);
        Assert.True(world.User.hero.skins.findSkin(foxSkin)!.buy(null));
        world.Test.step();
        Assert.Equal($"[ffff00]{said("ui.shop", 10112)}[-]", bundle.SubDesc.Text);
    }

    [Fact]
    public void Each_product_of_a_page_has_its_card_and_can_be_scrolled_to()
    {
        var pages = new[] { window.GoldPage, window.GemPage, window.SoulPage, window.PackagePage };
        for (var i = 0; i < pages.Length; i++)
        {
            var products = world.User.shop.catalogue.products.Where(product => product.rowHandle.boundRow.shopPage == i + 1);
            Assert.Equal(products, pages[i].Elements.Select(card => card.ItemObj));
            foreach (var card in pages[i].Elements.OfType<GoodsCard>())
            {
                card.updateUI();
                var bonus = card.ItemObj.goldBonus + card.ItemObj.gemBonus;
                Assert.Equal(bonus.isZero ? null : said("ui.shop", 30101, ("v", bonus.toInt64().ToString("N0"))), card.BonusRewardValue?.Label.Text);
            }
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
