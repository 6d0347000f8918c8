using Assets.Lib.time;

namespace Assets.game.user.shop;

public sealed class PurchaseSlotRecord : Data
{
    public PurchaseSlotRecord()
    {
        takenAt = declareLong(1);
        productId = declareInt(101);
        paidAt = declareLong(201);
    }

    public Saved<long> takenAt { get; }
    public Saved<int> productId { get; }
    public Saved<long> paidAt { get; }
}

/// <summary>One purchase that a product remembers. Times are ticks of the device clock.</summary>
public sealed class PurchaseSlot : GameSection
{
    const int taken = 601287180;

    readonly PurchaseSlotRecord record;

    public PurchaseSlot(int productId)
    {
        record = createData<PurchaseSlotRecord>();
        record.productId.value = productId;
    }

    /// <summary>0 for a free slot.</summary>
    public long takenAt => record.takenAt.value;

    public bool isInUse => takenAt != 0 && record is { paidAt.value: > 0, productId.value: > 0 };

    internal void take(long paidAt)
    {
        clear();
        record.takenAt.value = TimeUnits.nowTicks;
        record.paidAt.value = paidAt;
        Log.desc(taken, false, getKey(), record.productId.value, paidAt);
    }

    internal void clear()
    {
        var id = record.productId.value;
        record.reset();
        record.productId.value = id;
    }
}

/// <summary>The slots of all products.</summary>
public sealed class PurchaseSlotStore : GameSection
{
    /// <summary>Of one product; also the distance between the keys of two products.</summary>
    public const int MostSlots = 99;

    internal PurchaseSlot[] create(int productId, int count)
    {
        var first = productId * (MostSlots + 1);
        var slots = new PurchaseSlot[count];
        for (var i = 0; i < count; i++) slots[i] = own(first + i, new PurchaseSlot(productId));
        return slots;
    }

    /// <summary>Lets files load from a time when the product could be bought more often.</summary>
    internal void acceptOldSlots(ShopProduct product)
    {
        for (var i = product.slotCount; i < MostSlots; i++) addLegacyKey(product.id * (MostSlots + 1) + i);
    }
}
