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

public sealed class PurchaseRecord : Data
{
    public PurchaseRecord()
    {
        productId = declareInt(1);
        state = declareEnum<PurchaseState>(101);
        paidAt = declareLong(201);
        startedAt = declareLong(20001);
    }

    public Saved<int> productId { get; }
    public Saved<PurchaseState> state { get; }

    /// <summary>Ticks of the device clock, as <see cref="startedAt"/>.</summary>
    public Saved<long> paidAt { get; }

    public Saved<long> startedAt { get; }
}
