namespace Assets.S.play;

/// <summary>Monsters that rules know by their id.</summary>
public static class MonsterId
{
    /// <summary>Runs away with gold and counts as beaten when it escapes.</summary>
    public const int GoldThief = 101;
}

/// <summary>Groups of monsters that modes play.</summary>
public static class StageGroupId
{
    public const int Population = 10001;
}

/// <summary>Sounds that the stage's modes play.</summary>
public static class SoundId
{
    public const int VictoryVoice = 100105, Victory = 100106;
}

/// <summary>Why the player's data is saved.</summary>
public static class SaveReason
{
    public const int StageCleared = 1001, HeroDefeated = 1002, Paused = 20001;
}
