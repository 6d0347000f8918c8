namespace Assets.Lib.core;

/// <summary>A definition that is loaded by name and shared through a <see cref="NamedResCache{T}"/>.</summary>
public abstract class NamedRes
{
    /// <summary>False when there is no such definition.</summary>
    public abstract bool load(string key);

    /// <summary>Drops what the object holds. May run twice.</summary>
    public abstract void release();
}

/// <summary>A cache of any kind of definition, as the <see cref="CacheRegistry"/> lists them.</summary>
public abstract class ResCacheBase
{
    public abstract void releaseAll();
}

/// <summary>The caches that are alive.</summary>
public sealed class CacheRegistry : Singleton<CacheRegistry>
{
    readonly List<ResCacheBase> live = [];

    public IReadOnlyList<ResCacheBase> caches => live;

    internal void add(ResCacheBase cache) => live.Add(cache);

    internal void remove(ResCacheBase cache) => live.Remove(cache);
}

/// <summary>The loaded definitions of one class: each name is loaded once and shared.</summary>
public static class NamedResCache<T> where T : NamedRes, new()
{
    static readonly WorldValue<Cache?> instance = new();

    /// <summary>None when it can't be loaded. Then every call tries anew, so don't ask in each frame.</summary>
    public static T? get(string key)
    {
        var entries = (instance.Value ??= new()).Entries;
        if (entries.TryGetValue(key, out var held)) return held;
        var made = new T();
        if (!made.load(key)) return null;
        entries[key] = made;
        return made;
    }

    public static bool remove(string key)
    {
        if (instance.Value is not { } cache || !cache.Entries.Remove(key, out var held)) return false;
        held.release();
        return true;
    }

    /// <summary>Removes the object under whichever name and clears the caller's reference.</summary>
    public static bool remove(ref T? item)
    {
        if (item == null || instance.Value is not { } cache) return false;
        foreach (var (key, held) in cache.Entries)
        {
            if (held != item) continue;
            item = null;
            return remove(key);
        }
        return false;
    }

    public static void releaseAll() => instance.Value?.releaseAll();

    /// <summary>Releases all and ends the cache; the next <see cref="get"/> begins a new one.</summary>
    public static void destroy()
    {
        if (instance.Value is not { } cache) return;
        cache.releaseAll();
        CacheRegistry.Inst.remove(cache);
        instance.Value = null;
    }

    sealed class Cache : ResCacheBase
    {
        public readonly Dictionary<string, T> Entries = [];

        public Cache() => CacheRegistry.Inst.add(this);

        public override void releaseAll()
        {
            foreach (var held in Entries.Values) held.release();
            Entries.Clear();
        }
    }
}
