namespace Assets.game.user.shop;

/// <summary>What the shop sells, what was bought, and how it reaches the player.</summary>
public sealed class ShopSection : GameSection
{
    const int firstNotice = 20001;
    const int noticeCount = 16;

    readonly NoticeSlot[] notices = new NoticeSlot[noticeCount];

    public ShopSection()
    {
        var slots = own(10001, new PurchaseSlotStore());
        catalogue = own(101, new ShopCatalogue(slots));
        purchaseSection = own(201, new PurchaseSection());
        for (var i = 0; i < noticeCount; i++) notices[i] = own(firstNotice + i, new NoticeSlot());
    }

    public event Action<ShopProduct>? productBought;

    /// <summary>A purchase came to nothing; the code is one of <see cref="PurchaseEnd"/>.</summary>
    public event Action<ShopProduct, int>? purchaseEnded;

    public event BigIntCallback? goldGranted;
    public event BigIntCallback? gemsGranted;
    public event BigIntCallback? soulsGranted;

    /// <summary>With the skin's id.</summary>
    public event Action<int>? skinGranted;

    public ShopCatalogue catalogue { get; }

    public PurchaseSection purchaseSection { get; }

    /// <summary>Deliveries that the player wasn't told of yet.</summary>
    public IReadOnlyList<NoticeSlot> deliveryNotices => notices;

    public void grantGold(BigInt amount)
    {
        root.wallet.addGold(amount);
        goldGranted?.Invoke(amount);
    }

    public void grantGems(BigInt amount)
    {
        root.wallet.addGems(amount);
        gemsGranted?.Invoke(amount);
    }

    public void grantSouls(BigInt amount)
    {
        root.wallet.addSouls(amount);
        soulsGranted?.Invoke(amount);
    }

    public void announceSkin(int skinId) => skinGranted?.Invoke(skinId);

    public void clearDeliveryNotices()
    {
        foreach (var notice in notices) notice.clear();
    }

    internal void onBought(ShopProduct product)
    {
        productBought?.Invoke(product);
        if (product.announce) notices.FirstOrDefault(notice => notice.isEmpty)?.set(product.id);
    }

    internal void onPurchaseEnded(ShopProduct product, int result) => purchaseEnded?.Invoke(product, result);
}

public sealed class NoticeSlotRecord : Data
{
    public NoticeSlotRecord() => productId = declareInt(1);

    /// <summary>0 for none.</summary>
    public Saved<int> productId { get; }
}

/// <summary>A delivery to tell the player of.</summary>
public sealed class NoticeSlot : GameSection
{
    readonly NoticeSlotRecord record;

    public NoticeSlot() => record = createData<NoticeSlotRecord>();

    public int productId => record.productId.value;

    public bool isEmpty => productId == 0;

    internal void set(int id) => record.productId.value = id;

    internal void clear() => record.reset();
}
