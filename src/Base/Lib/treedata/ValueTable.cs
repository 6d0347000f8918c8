namespace Assets.Lib.treedata;

/// <summary>The values of one kind, in the order in which they were declared.</summary>
abstract class ValueTable
{
    public abstract bool has(int key);

    public abstract void write(BinaryWriter writer);

    /// <summary>The first of these keys that another table lacks and that isn't a legacy key, or none.</summary>
    public abstract int? findRemoved(ValueTable? live, TypedValueMap map);

    /// <summary>Moves the values of a loaded table into this one.</summary>
    public abstract void merge(ValueTable loaded);

    public abstract void clear();
}

sealed class ValueTable<T>(ValueKind<T> kind) : ValueTable where T : notnull
{
    readonly OrderedDictionary<int, T> values = [];

    public T this[int key]
    {
        get => values[key];
        set => values[key] = value;
    }

    public override bool has(int key) => values.ContainsKey(key);

    public void add(int key, T value) => values.Add(key, value);

    public void read(BinaryReader reader)
    {
        var count = reader.ReadInt32();
        for (var i = 0; i < count; i++) values.Add(reader.ReadInt32(), kind.Read(reader));
    }

    public override void write(BinaryWriter writer)
    {
        if (values.Count == 0) return;
        writer.Write(kind.Tag);
        writer.Write(values.Count);
        foreach (var (key, value) in values)
        {
            writer.Write(key);
            kind.Write(writer, value);
        }
    }

    public override int? findRemoved(ValueTable? live, TypedValueMap map)
    {
        foreach (var key in values.Keys)
            if (live?.has(key) != true && !map.isLegacy(key)) return key;
        return null;
    }

    public override void merge(ValueTable loaded)
    {
        foreach (var (key, value) in ((ValueTable<T>)loaded).values)
            if (values.TryGetValue(key, out var declared)) values[key] = kind.Merge(declared, value);
    }

    public override void clear() => values.Clear();
}
