using Assets.data.ads;
using Assets.game.tables;

namespace Assets.game.user.shop;

public sealed class ProductCounters : Data
{
    public ProductCounters()
    {
        boughtCount = declareInt(1);
        totalBought = declareInt(2);
    }

    public Saved<int> boughtCount { get; }
    public Saved<int> totalBought { get; }
}

/// <summary>
/// Something that the shop sells. A product with slots remembers each purchase in one and counts those in use, so
/// that it can sell out, or be given back.
/// </summary>
public abstract class ShopProduct : GameSection
{
    const int badSetUp = 1308591642;

    readonly ProductCounters counters;
    readonly PurchaseSlotStore store;
    PurchaseSlot[] slots = [];
    bool singleUse;

    protected ShopProduct(int id, PurchaseSlotStore store)
    {
        this.id = id;
        this.store = store;
        rowHandle = new(id);
        price = new(rowHandle.boundRow);
        counters = createData<ProductCounters>();
    }

    public int id { get; }

    public ProductRowHandle rowHandle { get; }

    public ProductPrice price { get; }

    /// <summary>The player is told when it was delivered.</summary>
    public bool announce { get; private set; }

    /// <summary>1 when it can be bought now, otherwise why not.</summary>
    public virtual int status =>
        hasSlots && isSoldOut ? RefusalCode.NotNow
        : price.isForeign ? RefusalCode.NoProduct
        : price.gemPrice > 0 && root.wallet.getGems() < price.gemPrice ? RefusalCode.GemsShort
        : price.advert ? AdsCode.of(RewardAdsCtrl.status)
        : ResultCode.Success;

    public bool isBuyable => status == ResultCode.Success;

    /// <summary>It can be had for nothing.</summary>
    public bool isGift => price.isFree && isBuyable;

    public virtual bool isSoldOut => false;

    /// <summary>Purchases that still count: those in slots, if it has any.</summary>
    public int boughtCount => hasSlots ? usedSlotCount : counters.boughtCount.value;

    public int totalBought => counters.totalBought.value;

    public bool hasSlots => slots.Length > 0;

    public int slotCount => slots.Length;

    public int usedSlotCount => slots.Count(static slot => slot.isInUse);

    /// <summary>Delivered, and not given back yet.</summary>
    public bool isInUse => singleUse && slots is [{ isInUse: true }];

    protected ShopSection shop => ((ShopCatalogue)parent!).shop;

    /// <summary>True when the purchase began or is over already.</summary>
    public bool buy() => shop.purchaseSection.runner.startPurchase(this);

    /// <summary>Lets a product that is used up be bought again.</summary>
    public bool release()
    {
        if (!isInUse) return false;
        slots[0].clear();
        return !isInUse;
    }

    /// <summary>Runs before a purchase asks for the <see cref="status"/>.</summary>
    public virtual void refresh() { }

    internal void takeSlot(long paidAt)
    {
        if (!hasSlots) return;
        slots.MinBy(static slot => slot.takenAt)!.take(paidAt);         // a free one, or the oldest
        slotsChanged();
    }

    internal void onBought()
    {
        counters.boughtCount.value = RateMath.addCapped(counters.boughtCount.value, 1);
        counters.totalBought.value = RateMath.addCapped(counters.totalBought.value, 1);
        grant();
        shop.onBought(this);
    }

    /// <summary>A purchase came to nothing, see <see cref="PurchaseEnd"/>.</summary>
    protected internal virtual void purchaseEnded(int result) { }

    /// <summary>Delivers the goods.</summary>
    protected abstract void grant();

    protected virtual void slotsChanged() { }

    // Set-up, for constructors.

    protected void createSlots(int count)
    {
        if (canSetUp(!isNew ? 1 : count < 1 ? 2 : count > PurchaseSlotStore.MostSlots ? 3 : hasSlots ? 4 : 0)) slots = store.create(id, count);
    }

    /// <summary>Once bought, it is in use until its owner calls <see cref="release"/>.</summary>
    protected void makeSingleUse()
    {
        if (!canSetUp(!isNew ? 101 : hasSlots ? 102 : 0)) return;
        singleUse = true;
        createSlots(1);
    }

    protected void markAnnounced()
    {
        if (canSetUp(isNew ? 0 : 201)) announce = true;
    }

    static bool canSetUp(int fault)
    {
        if (fault != 0) Log.error(badSetUp, false, fault);
        return fault == 0;
    }
}
