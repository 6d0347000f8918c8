namespace Assets.S.play;

/// <summary>Monsters that rules know by their id.</summary>
public static class MonsterId
{
    /// <summary>Runs away with gold and counts as beaten when it escapes.</summary>
    public const int GoldThief = 101;

    // They walk in ways of their own.
    public const int BeetleKnight = 10002, RibbonHare = 10005, ConeRoller = 11001, MaskBear = 11005, SpringJack = 11007;

    // The gold dungeon's own.
    public const int CoinSnail = 900001, PurseMoth = 900002, ChestMimic = 900003, GoldenPeacock = 900099, CartThief = 900101,
        MineMole = 900102, LampDigger = 900103;

    // The soul dungeon's own.
    public const int HollowLantern = 901101, HollowBearer = 901102;

    // The tower's own.
    public const int TowerWarden = 902001, TowerSinger = 902002;
}

/// <summary>Groups of monsters that modes play.</summary>
public static class StageGroupId
{
    public const int Population = 10001;
}
