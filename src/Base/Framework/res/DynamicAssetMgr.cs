namespace Assets.Framework.res;

/// <summary>The pictures that somebody shows just now. Each second it lets go of those that nobody holds any more.</summary>
public sealed class DynamicAssetMgr : Singleton<DynamicAssetMgr>
{
    readonly Dictionary<string, AssetEntry> entries = [];
    readonly Ticker sweeping = new(1);

    public DynamicAssetMgr() => sweeping.ticked += sweep;

    /// <summary>With one more reference; none without a path.</summary>
    public AssetEntry? acquireEntry(string path)
    {
        if (path == "") return null;
        if (!entries.TryGetValue(path, out var entry)) entries[path] = entry = new(path);
        entry.startLoad();
        entry.addReference();
        return entry;
    }

    public void update(float dt)
    {
        foreach (var entry in entries.Values)
            if (entry.isLoading) entry.finishLoad();
        sweeping.update(dt);
    }

    /// <summary>Lets go of what nobody holds. What is still on its way stays until a later time.</summary>
    public void sweep()
    {
        foreach (var (path, entry) in entries)
        {
            if (entry.references > 0) continue;
            entry.unload();
            if (!entry.isLoading) entries.Remove(path);
        }
    }
}
