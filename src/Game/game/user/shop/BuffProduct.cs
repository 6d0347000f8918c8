using Assets.game.user.buff;

namespace Assets.game.user.shop;

/// <summary>Starts a buff. It is in use until the buff ends.</summary>
public sealed class BuffProduct : ShopProduct
{
    const int noBuff = 1636708889;

    Buff? buff;

    public BuffProduct(int id, PurchaseSlotStore slots) : base(id, slots) => makeSingleUse();

    public BuffProduct setBuff(Buff buff)
    {
        this.buff = buff;
        return this;
    }

    protected internal override void purchaseEnded(int result)
    {
        base.purchaseEnded(result);
        buff?.onPurchaseFailed();
    }

    protected override void grant()
    {
        if (buff != null) buff.onPurchaseSucceeded();
        else Log.criticalError(noBuff, false, 0);
    }
}
