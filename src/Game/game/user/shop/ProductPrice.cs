using Assets.data.table;

namespace Assets.game.user.shop;

/// <summary>What a product costs: gems, one watched advert, or nothing.</summary>
public sealed class ProductPrice
{
    const int severalPrices = 720834370;

    readonly ProductRow row;

    public ProductPrice(ProductRow row)
    {
        this.row = row;
        if (kindCount > 1) Log.error(severalPrices, false, 0, kindCount);
    }

    public int gemPrice => row.gemPrice;

    public bool advert => row.byAdvert;

    public bool isFree => kindCount == 0 && !isForeign;

    /// <summary>Its price is known only to a shop outside the game, so nobody can pay it here.</summary>
    public bool isForeign => row.productCodeId > 0 && kindCount == 0;

    int kindCount => (gemPrice > 0 ? 1 : 0) + (advert ? 1 : 0);
}
