namespace Assets.Lib.tool;

/// <summary>
/// Values that pieces of code hand to each other without knowing each other, under a name or a number.
/// A value comes back only as the type that was put in: what was an int64 can't be read as an int32.
/// </summary>
public sealed class ContextBag
{
    Dictionary<string, object?>? named;
    Dictionary<int, object?>? numbered;

    public void set(string key, object? value) => (named ??= [])[key] = value;

    public void set(int key, object? value) => (numbered ??= [])[key] = value;

    /// <summary>The value stays in the bag.</summary>
    public T? get<T>(string key, T? fallback) => read(named, key, fallback);

    public T? get<T>(int key, T? fallback) => read(numbered, key, fallback);

    /// <summary>The value leaves the bag.</summary>
    public T? take<T>(string key, T? fallback) => remove(named, key, fallback);

    public T? take<T>(int key, T? fallback) => remove(numbered, key, fallback);

    public object? take(string key, object? fallback) => remove(named, key, fallback);

    public object? take(int key, object? fallback) => remove(numbered, key, fallback);

    static T? read<TKey, T>(Dictionary<TKey, object?>? map, TKey key, T? fallback) where TKey : notnull =>
        map != null && map.TryGetValue(key, out var value) ? (T?)value : fallback;

    static T? remove<TKey, T>(Dictionary<TKey, object?>? map, TKey key, T? fallback) where TKey : notnull =>
        map != null && map.Remove(key, out var value) ? (T?)value : fallback;
}
