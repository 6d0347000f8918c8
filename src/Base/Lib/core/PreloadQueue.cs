namespace Assets.Lib.core;

/// <summary>
/// Names of definitions that play will need. A loading screen rewinds the queue, loads one name a frame until it is
/// done, and shows how far it is.
/// </summary>
public static class PreloadQueue<T> where T : NamedRes, new()
{
    static readonly WorldValue<Queue> queue = new(static () => new());

    public static int count => queue.Value.Keys.Count;

    /// <summary>How many names were handled, also those that failed.</summary>
    public static int loaded => queue.Value.Cursor;

    public static bool isDone => loaded == count;

    /// <summary>A name that is listed stays where it is.</summary>
    public static void add(string key)
    {
        if (!queue.Value.Keys.Contains(key)) queue.Value.Keys.Add(key);
    }

    /// <summary>False when no name is left. A broken definition is logged and counts as handled.</summary>
    public static bool loadNext()
    {
        if (isDone) return false;
        var key = queue.Value.Keys[queue.Value.Cursor++];
        try { NamedResCache<T>.get(key); }
        catch (Exception e) { Log.error($"{typeof(T).Name} '{key}': {e}"); }
        return true;
    }

    public static void rewind() => queue.Value.Cursor = 0;

    sealed class Queue
    {
        public readonly List<string> Keys = [];
        public int Cursor;
    }
}
