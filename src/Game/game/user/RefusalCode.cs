namespace Assets.game.user;

/// <summary>Why the game refuses what the player wants, beside the codes of every query. Notices have the same numbers.</summary>
public static class RefusalCode
{
    public const int Missing = 201;
    public const int NothingToRefill = 402;
    public const int UnknownTrait = 404;
    public const int NoSuchOption = 501;
    public const int NegativePrice = 501;
    public const int NothingToCollect = 1000;

    /// <summary>One at a time.</summary>
    public const int Busy = 1001;

    /// <summary>Too early, or sold out.</summary>
    public const int NotNow = 1002;
    public const int WrongState = 1011;
    public const int NoProduct = 1101;
    public const int PurchasePending = 2002;

    /// <summary>Complete; there is nothing more to have.</summary>
    public const int Complete = 10001;
    public const int StageTooLow = 10002;
    public const int LevelTooLow = 10002;
    public const int Locked = 10011;
    public const int ReincarnationNeeded = 10101;
    public const int NoSouls = 10102;
    public const int ForgeBuffNeeded = 10103;
    public const int NoTicket = 10106;

    /// <summary>Only hired companions wear equipment.</summary>
    public const int NotHired = 10107;
    public const int GoldShort = 20001;
    public const int GemsShort = 20002;
    public const int SoulsShort = 20003;
    public const int NobodyInTown = 20021;
    public const int OwnedAlready = 20102;

    /// <summary>The player had bad luck.</summary>
    public const int RollFailed = 40002;
}
