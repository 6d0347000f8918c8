namespace Assets.S.play;

/// <summary>Monsters that rules know by their id.</summary>
public static class MonsterId
{
    /// <summary>Runs away with gold and counts as beaten when it escapes.</summary>
    public const int GoldThief = 101;

    // The gold dungeon's own.
    public const int CoinSnail = 900001, PurseMoth = 900002, ChestMimic = 900003, GoldenPeacock = 900099, CartThief = 900101;

    // The soul dungeon's own.
    public const int HollowLantern = 901101, HollowBearer = 901102;
}

/// <summary>Groups of monsters that modes play.</summary>
public static class StageGroupId
{
    public const int Population = 10001;
}

/// <summary>Why the player's data is saved.</summary>
public static class SaveReason
{
    public const int StageCleared = 1001, HeroDefeated = 1002, TownDefended = 1011, TownLost = 1012, Farmed = 1021, MinutePlayed = 1031,
        Reincarnated = 2001, Paused = 20001;
}
