namespace Assets.Framework.res;

/// <summary>A picture by its path. What stands for a thing in the game keeps one; who shows it holds it as long.</summary>
public sealed class SpriteAssetHandle(string path)
{
    AssetEntry? entry;

    public string path { get; } = path;

    public bool isAcquired { get; private set; }

    public bool isLoaded => entry is { isLoaded: true };

    public bool isLoading => entry is { isLoading: true };

    /// <summary>None until it is loaded, and when there is no such picture.</summary>
    public Sprite? sprite => entry?.sprite;

    /// <summary>False when it is held already.</summary>
    public bool acquire()
    {
        if (isAcquired) return false;
        isAcquired = true;
        entry = DynamicAssetMgr.Inst.acquireEntry(path);
        return true;
    }

    /// <summary>False when nobody holds it.</summary>
    public bool release()
    {
        if (!isAcquired) return false;
        isAcquired = false;
        entry?.removeReference();
        entry = null;
        return true;
    }
}
