namespace Assets.game.core;

/// <summary>The few values that scenes leave for the next one. They last until the program ends.</summary>
public static class SceneParams
{
    /// <summary>The player opened the game from a notification: the title's menu is skipped.</summary>
    public static bool openedFromNotification
    {
        get => bag.get(10001, false);
        set => bag.set(10001, value);
    }

    /// <summary>Where the saved game is read from: 1 local file, 2 cloud, 3 copy of the last valid state, 0 a new game.</summary>
    public static int loadUserMode
    {
        get => bag.get(20001, 1);
        set => bag.set(20001, value);
    }

    /// <summary>Why play ended by itself; 0 when the player ended it.</summary>
    public static int quitReason
    {
        get => bag.get(30001, 0);
        set => bag.set(30001, value);
    }

    /// <summary>1 saves locally before the program ends, 101 locally and then to the cloud.</summary>
    public static int quitMode
    {
        get => bag.get(30002, 1);
        set => bag.set(30002, value);
    }

    static ContextBag bag => GameGlobal.Inst.Context;
}
