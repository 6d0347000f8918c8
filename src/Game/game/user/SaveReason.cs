namespace Assets.game.user;

/// <summary>Why the player's data is saved. The file remembers it.</summary>
public static class SaveReason
{
    // The game asks for these by itself, some of them in every step.
    public const int StageCleared = 1001, HeroDefeated = 1002, TownDefended = 1011, TownLost = 1012, Farmed = 1021, MinutePlayed = 1031,
        Reincarnated = 2001;

    public const int Bought = 10003, Paused = 20001, Left = 20002;

    public static bool isRoutine(int reason) => reason is >= 1001 and <= 9999;
}
