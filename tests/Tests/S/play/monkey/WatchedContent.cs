namespace Tests.S.play.monkey;

/// <summary>Notes what is asked for in vain.</summary>
sealed class WatchedContent(IContent content, HashSet<string> missing) : IContent
{
    public byte[]? bytes(string path) => note(content.bytes(path), path);

    public Sprite? sprite(string path) => note(content.sprite(path), path);

    public Sound? sound(string path) => note(content.sound(path), path);

    T? note<T>(T? found, string path) where T : class
    {
        if (found == null) missing.Add($"{typeof(T).Name} {path}");
        return found;
    }
}
