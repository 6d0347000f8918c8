using Assets.Lib.time;

namespace Assets.game.user.shop;

public sealed class PurchaseSlotRecord : Framework.user.Data
{
    public PurchaseSlotRecord()
    {
        declareLong(1, 0);
        declareInt(101, 0);
        declareLong(201, 0);
    }

    public long takenAt { get => getLong(1); set => setLong(1, value); }

    public int productId { get => getInt(101); set => setInt(101, value); }

    public long paidAt { get => getLong(201); set => setLong(201, value); }

    public override void reset()
    {
        takenAt = paidAt = 0;
        productId = 0;
    }
}

/// <summary>One purchase that a product remembers. Times are ticks of the device clock.</summary>
public sealed class PurchaseSlot : GameSection
{
    const int taken = 601287180;

    readonly PurchaseSlotRecord record;

    public PurchaseSlot(int productId)
    {
        record = createData<PurchaseSlotRecord>();
        record.productId = productId;
    }

    /// <summary>0 for a free slot.</summary>
    public long takenAt => record.takenAt;

    public bool isInUse => takenAt != 0 && record is { paidAt: > 0, productId: > 0 };

    internal void take(long paidAt)
    {
        clear();
        record.takenAt = TimeUnits.nowTicks;
        record.paidAt = paidAt;
        Log.desc(taken, false, getKey(), record.productId, paidAt);
    }

    internal void clear()
    {
        var id = record.productId;
        record.reset();
        record.productId = id;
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
