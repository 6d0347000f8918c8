using Assets.data.table;

namespace Assets.game.user.shop;

/// <summary>What a product costs: gems, one watched advert, or nothing. It is fixed before the game begins.</summary>
public sealed class ProductPrice(ProductRow row)
{
    const int severalPrices = 720834370;

    bool frozen;

    public int gemPrice => row.gemPrice;

    public bool advert { get; private set; } = row.byAdvert;

    /// <summary>Its price is known only to a shop outside the game, so nobody can pay it here.</summary>
    public bool isForeign => row.productCodeId > 0 && kindCount == 0;

    public bool isFree => kindCount == 0 && !isForeign;

    public int kindCount => (gemPrice > 0 ? 1 : 0) + (advert ? 1 : 0);

    /// <summary>None, and nothing changes, when the price is fixed.</summary>
    public ProductPrice? setAdvert(bool flag)
    {
        if (frozen) return null;
        advert = flag;
        return this;
    }

    internal void freeze()
    {
        frozen = true;
        if (kindCount > 1) Log.error(severalPrices, false, 0, kindCount);
    }
}
