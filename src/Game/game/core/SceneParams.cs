namespace Assets.game.core;

/// <summary>The few values that scenes leave for the next one. They last until the program ends.</summary>
public static class SceneParams
{
    static readonly WorldValue<ContextBag> held = new(static () => new());

    /// <summary>What keeps them: the bag of the object that outlives all scenes.</summary>
    public static ContextBag bag
    {
        private get => held.Value;
        set => held.Value = value;
    }

    /// <summary>The player opened the game from a notification: the title's menu is skipped.</summary>
    public static bool openedFromNotification
    {
        get => bag.get(10001, false);
        set => bag.set(10001, value);
    }

    /// <summary>Where the saved game is read from: one of <see cref="LoadMode"/>.</summary>
    public static int loadUserMode
    {
        get => bag.get(20001, LoadMode.local);
        set => bag.set(20001, value);
    }

    /// <summary>Why play ended by itself; 0 when the player ended it.</summary>
    public static int quitReason
    {
        get => bag.get(30001, 0);
        set => bag.set(30001, value);
    }

    /// <summary>What is saved before the program ends: one of <see cref="QuitMode"/>.</summary>
    public static int quitMode
    {
        get => bag.get(30002, QuitMode.local);
        set => bag.set(30002, value);
    }
}

public static class LoadMode
{
    public const int none = 0, local = 1, cloud = 2, last_valid = 3;
}

public static class QuitMode
{
    /// <summary>On this machine.</summary>
    public const int local = 1;

    /// <summary>On this machine, then in the cloud.</summary>
    public const int cloud = 101;
}
