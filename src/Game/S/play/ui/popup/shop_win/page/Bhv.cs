using Assets.game.user.shop;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.shop_win.page;

/// <summary>A row of cards, one for each product of a page, in the order of their table.</summary>
public sealed class Bhv : ElementList<element.Bhv>
{
    const float gap = 5;

    internal Bhv(ShopPage page, float cardWidth) : base(new() { Horizontal = true, Box = new(26, 90, 748, 372) })
    {
        Page = page;
        CardWidth = cardWidth;
        new Node { Children = [View] }.add(this);
    }

    public ShopPage Page { get; }

    public float CardWidth { get; }

    protected override Vector2 first => new((gap + CardWidth - View.Width) / 2, 0);

    protected override Vector2 pitch => new(CardWidth + gap, 0);

    public void scrollToElement(ShopProduct? product)
    {
        if (product != null) scrollToElement(find(element => element.ItemObj == product));
    }

    public void celebrate(ShopProduct bought) => find(element => element.ItemObj == bought)?.celebrate();

    protected override IEnumerable<element.Bhv> createElements()
    {
        foreach (var product in ShopWin.shop.catalogue.products)
            if (product is ResourcePack pack && pack.rowHandle.boundRow.shopPage == (int)Page && create(pack) is { } card) yield return card;
    }

    /// <summary>None for goods that have no card.</summary>
    element.Bhv? create(ResourcePack pack)
    {
        switch (Page)
        {
            case ShopPage.soul when pack.soulBonusPerMille > 0:
                Log.error("soul cost (bonus) is not supported on shop win");
                return null;
            case ShopPage.soul when pack.price.gemPrice < 1:
                Log.error("soul cost is not supported on shop win");
                return null;
            case ShopPage.package when pack.rewardCount is not (2 or 3):
                Log.error("package reward count is not supported on shop win");
                return null;
            case ShopPage.package: return new element.package.Bhv(pack, CardWidth);
            case ShopPage.soul: return new element.soul_0_0.Bhv(pack, CardWidth);
            case ShopPage.gem: return pack.gemBonusPerMille > 0 ? new element.gem_1.Bhv(pack, CardWidth) : new element.gem_0.Bhv(pack, CardWidth);
            default: return pack.goldBonusPerMille > 0 ? new element.gold_1.Bhv(pack, CardWidth) : new element.gold_0.Bhv(pack, CardWidth);
        }
    }
}
