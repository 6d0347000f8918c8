using Assets.game.user;
using Assets.game.user.shop;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.shop_win;

/// <summary>Pages of the shop, by their numbers in the product table.</summary>
public enum ShopPage { none, gold, gem, soul, package }

/// <summary>Packages, gold, gems and souls for sale.</summary>
public sealed class Bhv : TabbedWindow
{
    const int goldHelp = 100001, soulsHelp = 100011;

    static readonly Clip levelUp = new Clip("levelUp", 0.3f).scale([(0, 1), (0.07f, 1.012f, Ease.Out), (0.3f, 1, Ease.InOut)]);

    Bhv()
    {
        const float pack = 228, single = 244;
        WindowFrame.large(("ui.shop", 10001, "Shop"), hasTabs: true, [levelUp],
            TabPackage = TapBhv.tab(("ui.shop", 101, "Packages"), 0, TabPackageHot = Style.badge(null, "!", 84, 0)),
            TabGold = TapBhv.tab(("ui.shop", 102, "Gold"), 1),
            TabGem = TapBhv.tab(("ui.shop", 103, "Gems"), 2),
            TabSoul = TapBhv.tab(("ui.shop", 104, "Souls"), 3),
            Style.sheet(WindowFrame.Page),
            PackagePage = new page.Bhv(ShopPage.package, pack),
            GoldPage = new page.Bhv(ShopPage.gold, single),
            GemPage = new page.Bhv(ShopPage.gem, single),
            SoulPage = new page.Bhv(ShopPage.soul, single)).add(this);
    }

    public TapBhv TabPackage { get; }
    public TapBhv TabGold { get; }
    public TapBhv TabGem { get; }
    public TapBhv TabSoul { get; }

    /// <summary>A package can be had.</summary>
    public Node TabPackageHot { get; }

    public page.Bhv PackagePage { get; }
    public page.Bhv GoldPage { get; }
    public page.Bhv GemPage { get; }
    public page.Bhv SoulPage { get; }

    internal static ShopSection shop => UserDataHolder.user.shop;

    protected override (TapBhv, UiBhv)[] pages =>
        [(TabPackage, PackagePage), (TabGold, GoldPage), (TabGem, GemPage), (TabSoul, SoulPage)];

    [Template("play/window/shop_win")]
    static Node layout() => new Bhv();

    public Bhv pagePackage() => showPage(this, PackagePage);

    public Bhv pageGold(bool checkHelp = false) => showPage(GoldPage, checkHelp);

    public Bhv pageGem() => showPage(this, GemPage);

    public Bhv pageSoul(bool checkHelp = false) => showPage(SoulPage, checkHelp);

    /// <summary>Explains gold or souls when the player sees their page for the first time.</summary>
    public void checkHelpTrigger()
    {
        if (currentPage == GoldPage) PlayBhv.Inst?.HelpTriggerCtrl.trigger(goldHelp);
        else if (currentPage == SoulPage) PlayBhv.Inst?.HelpTriggerCtrl.trigger(soulsHelp);
    }

    /// <summary>Makes the cards before the window is first opened.</summary>
    public void buildElements()
    {
        PackagePage.buildElements();
        GoldPage.buildElements();
        GemPage.buildElements();
        SoulPage.buildElements();
    }

    public override void updateUI() => TabPackageHot.Active = hasPackage();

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

    static bool hasPackage()
    {
        var products = shop.catalogue.products;
        for (var i = 0; i < products.Count; i++)
            if (products[i].rowHandle.boundRow.shopPage == (int)ShopPage.package && products[i].isBuyable) return true;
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
        if (!isShown) return;
        conAni.keepPlaying("levelUp");
        (currentPage as page.Bhv)?.celebrate(product);
    }
}
