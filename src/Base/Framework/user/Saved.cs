namespace Assets.Framework.user;

/// <summary>A value that is saved. Its record declares it once, with its key, and nobody else needs to know that.</summary>
public sealed class Saved<T>(int key, T first, Func<int, T> read, Action<int, T> write)
{
    public T first { get; } = first;

    public T value
    {
        get => read(key);
        set => write(key, value);
    }
}

/// <summary>A row of numbers that is saved under one key.</summary>
public sealed class SavedInts(Data record, int key)
{
    public int length => record.getIntArrayLength(key);

    public int this[int index]
    {
        get => record.getIntArrayAt(key, index);
        set => record.setIntArrayAt(key, index, value);
    }
}
