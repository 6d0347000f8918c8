namespace Assets.game.tables;

/// <summary>A picture by its path, looked up when it is first shown. What stands for a thing in the game keeps one.</summary>
public sealed class SpriteAssetHandle(string path)
{
    const int missing = 711877015;

    Sprite? found;
    bool isLookedUp;

    public string path { get; } = path;

    /// <summary>None when there is no such picture; the log says so once.</summary>
    public Sprite? sprite
    {
        get
        {
            if (isLookedUp) return found;
            isLookedUp = true;
            found = World.Current.Resources.sprite(path);
            if (found == null) Log.fail(missing, false, path);
            return found;
        }
    }
}
