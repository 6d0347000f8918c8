using Assets.game.user;
using Assets.game.user.shop;
using Assets.S.play.ctrl;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.shop_win;

/// <summary>Pages of the shop, by their numbers in the product table.</summary>
public enum ShopPage { none, gold, gem, soul, package }

/// <summary>Packages, gold, gems and souls for sale.</summary>
public sealed class Bhv : TabbedWindow
{
    static readonly Clip levelUp = new Clip("levelUp", 0.3f).scale([(0, 1), (0.07f, 1.012f, Ease.Out), (0.3f, 1, Ease.InOut)]);

    public required TapBhv TabPackage { get; init; }
    public required TapBhv TabGold { get; init; }
    public required TapBhv TabGem { get; init; }
    public required TapBhv TabSoul { get; init; }

    /// <summary>A package can be had.</summary>
    public required Node TabPackageHot { get; init; }

    public required page.Bhv PackagePage { get; init; }
    public required page.Bhv GoldPage { get; init; }
    public required page.Bhv GemPage { get; init; }
    public required page.Bhv SoulPage { get; init; }

    internal static ShopSection shop => UserDataHolder.current!.shop;

    /// <summary>None while the window is shown alone.</summary>
    internal static NoticeCtrl? notices => PlayBhv.Inst?.NoticeCtrl;

    protected override (TapBhv, UiBhv)[] pages =>
        [(TabPackage, PackagePage), (TabGold, GoldPage), (TabGem, GemPage), (TabSoul, SoulPage)];

    [Template("play/window/shop_win")]
    static Node layout()
    {
        const float pack = 228, single = 244;
        TapBhv packages, gold, gems, souls;
        Node hot;
        page.Bhv packagePage, goldPage, gemPage, soulPage;
        var window = WindowFrame.large(("ui.shop", 10001, "Shop"), hasTabs: true, [levelUp],
            packages = TapBhv.tab(("ui.shop", 101, "Packages"), 0, hot = Style.badge(null, "!", 84, 0)),
            gold = TapBhv.tab(("ui.shop", 102, "Gold"), 1),
            gems = TapBhv.tab(("ui.shop", 103, "Gems"), 2),
            souls = TapBhv.tab(("ui.shop", 104, "Souls"), 3),
            Style.sheet(new(16, 88, 768, 376)),
            packagePage = new page.Bhv(ShopPage.package, pack),
            goldPage = new page.Bhv(ShopPage.gold, single),
            gemPage = new page.Bhv(ShopPage.gem, single),
            soulPage = new page.Bhv(ShopPage.soul, single));
        window.add(new Bhv
        {
            TabPackage = packages, TabGold = gold, TabGem = gems, TabSoul = souls, TabPackageHot = hot,
            PackagePage = packagePage, GoldPage = goldPage, GemPage = gemPage, SoulPage = soulPage,
        });
        return window;
    }

    public Bhv pagePackage() => showPage(this, PackagePage);

    public Bhv pageGold(bool checkHelp = false) => showPage(GoldPage, checkHelp);

    public Bhv pageGem() => showPage(this, GemPage);

    public Bhv pageSoul(bool checkHelp = false) => showPage(SoulPage, checkHelp);

    /// <summary>Explains gold or souls when the player sees their page for the first time.</summary>
    public void checkHelpTrigger()
    {
        if (currentPage == GoldPage) PlayBhv.Inst?.HelpTriggerCtrl.trigger(100001);
        else if (currentPage == SoulPage) PlayBhv.Inst?.HelpTriggerCtrl.trigger(100011);
    }

    /// <summary>Makes the cards before the window is first opened.</summary>
    public void buildElements()
    {
        PackagePage.buildElements();
        GoldPage.buildElements();
        GemPage.buildElements();
        SoulPage.buildElements();
    }

    public override void updateUI() => TabPackageHot.Active = canBuyPackage();

    protected override void onCreate()
    {
        if (currentPage == null) pageGold();
        base.onCreate();
        buildElements();
        TabGold.onClick(() => pageGold(true));
        TabSoul.onClick(() => pageSoul(true));
        shop.productBought += onProductBought;
        this.updateUIOnUpdate(true);
    }

    protected override void onRelease() => shop.productBought -= onProductBought;

    static bool canBuyPackage()
    {
        var products = shop.catalogue.products;
        for (var i = 0; i < products.Count; i++)
            if (products[i].rowHandle.row!.shopPage == (int)ShopPage.package && products[i].isBuyable) return true;
        return false;
    }

    Bhv showPage(page.Bhv page, bool checkHelp)
    {
        showPage(this, page);
        if (checkHelp) checkHelpTrigger();
        return this;
    }

    void onProductBought(ShopProduct product)
    {
        if (isShown) conAni.keepPlaying("levelUp");
    }
}
