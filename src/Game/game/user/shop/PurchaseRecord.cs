namespace Assets.game.user.shop;

/// <summary>How far a purchase is. The numbers stand in saved files.</summary>
public enum PurchaseState
{
    idle = 0,
    started = 1,

    /// <summary>The gems are taken.</summary>
    gemsPaid = 111,
    adRequested = 121,
    adShowing = 122,
    paid = 123,

    /// <summary>From here on the product is on its way and nothing calls it back.</summary>
    recorded = 133,
    ready = 201,
    delivered = 9999,
    ended = -1,
    ending = -10001,
}

/// <summary>Why a purchase came to nothing.</summary>
public static class PurchaseEnd
{
    public const int GemsShort = 1;
    public const int AdNotWatched = 101;
    public const int NoAd = 102;
    public const int AdShowing = 103;

    /// <summary>Something went wrong, or another purchase took its place.</summary>
    public const int Dropped = 301;
}

public sealed class PurchaseRecord : Framework.user.Data
{
    public PurchaseRecord()
    {
        declareInt(1, 0);
        declareInt(101, 0);
        declareLong(201, 0);
        declareLong(20001, 0);
    }

    public int productId { get => getInt(1); set => setInt(1, value); }

    public PurchaseState state { get => (PurchaseState)getInt(101); set => setInt(101, (int)value); }

    /// <summary>Ticks of the device clock, as <see cref="startedAt"/>.</summary>
    public long paidAt { get => getLong(201); set => setLong(201, value); }

    public long startedAt { get => getLong(20001); set => setLong(20001, value); }

    public override void reset()
    {
        productId = 0;
        state = PurchaseState.idle;
        paidAt = startedAt = 0;
    }
}
