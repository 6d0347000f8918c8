namespace Assets.game.user;

/// <summary>Owns the running game's user data and drives it.</summary>
public sealed class UserDataHolder : Singleton<UserDataHolder>
{
    const int treeFailed = 570822970;

    GameUserData? held;

    public UserDataHolder()
    {
        if (!BuildMode.isShip) createUserData();
    }

    public event Action<GameUserData>? userDataCreated;

    /// <summary>Raised while the data is still whole.</summary>
    public event Action<GameUserData>? userDataReleasing;

    /// <summary>None before the loading scene has made it, and after its release.</summary>
    public static GameUserData? current => Inst.held;

    /// <summary>As <see cref="current"/>, for everything that only runs while there is a player.</summary>
    public static GameUserData user => current ?? throw new InvalidOperationException("There is no player's data now.");

    /// <summary>Replaces the data by that of a new player.</summary>
    public GameUserData createUserData()
    {
        releaseUserData();
        var made = held = new GameUserData();
        try
        {
            made.build();
            made.start();
            if (BuildMode.isShip) made.verifyDefaults();
            userDataCreated?.Invoke(made);
        }
        catch (Exception e) { Log.error(treeFailed, false, 1, e); }
        return made;
    }

    public void releaseUserData()
    {
        if (held == null) return;
        userDataReleasing?.Invoke(held);
        try { held.dispose(); }
        catch (Exception e) { Log.error(treeFailed, false, 0, e); }
        held = null;
    }

    public void fixedStep(float dt) => held?.tick(dt);

    public void frame() => held?.update();

    public void pause() => held?.pause();

    public void resume() => held?.resume();
}
