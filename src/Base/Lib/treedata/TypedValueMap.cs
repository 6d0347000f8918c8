using Assets.Lib.time;

namespace Assets.Lib.treedata;

/// <summary>
/// The saved values of one record, found by number. Every key is declared once, with its first value; all kinds
/// share one key space.
/// </summary>
public sealed class TypedValueMap
{
    const int radix = 36;

    /// <summary>Far more than any number of the game has; the time to read one grows with the square.</summary>
    const int mostDigits = 10_000;

    readonly ValueTable?[] tables = new ValueTable?[ValueKinds.Count];
    readonly HashSet<int> declaredKeys = [];
    HashSet<int>? legacyKeys;

    public void declareBool(int key, bool value) => declare(ValueKinds.Bool, key, new(value));
    public void declareInt(int key, int value) => declare(ValueKinds.Int, key, new(value));
    public void declareLong(int key, long value) => declare(ValueKinds.Long, key, new(value));
    public void declareBigInt(int key, BigInt value) => declare(ValueKinds.Big, key, new(value));
    public void declareString(int key, string? value) => declare(ValueKinds.Text, key, value ?? "");
    public void declareTimeRecorder(int key) => declare(ValueKinds.Recorder, key, new());
    public void declareTimeWait(int key) => declare(ValueKinds.Wait, key, new());

    public void declareIntArray(int key, int length, int value)
    {
        var items = new MaskedInt[length];
        for (var i = 0; i < length; i++) items[i] = new(value);
        declare(ValueKinds.IntArray, key, items);
    }

    /// <summary>Lets files go on holding a key that the game no longer has.</summary>
    public void declareLegacy(int key)
    {
        if (declaredKeys.Contains(key)) throw new LegacyKeyException(key);
        (legacyKeys ??= []).Add(key);
    }

    public bool isLegacy(int key) => legacyKeys?.Contains(key) == true;

    public bool getBool(int key) => table(ValueKinds.Bool)[key].get();
    public int getInt(int key) => table(ValueKinds.Int)[key].get();
    public long getLong(int key) => table(ValueKinds.Long)[key].get();
    public BigInt getBigInt(int key) => table(ValueKinds.Big)[key].get() ?? 0;
    public string getString(int key) => table(ValueKinds.Text)[key];

    public void setBool(int key, bool value) => table(ValueKinds.Bool)[key].set(value);
    public void setInt(int key, int value) => table(ValueKinds.Int)[key].set(value);
    public void setLong(int key, long value) => table(ValueKinds.Long)[key].set(value);
    public void setBigInt(int key, BigInt value) => table(ValueKinds.Big)[key].set(value);

    public void setString(int key, string? value)
    {
        var texts = table(ValueKinds.Text);
        // A key that nobody declared would be saved, and the next load would refuse the file.
        if (!texts.has(key)) throw new KeyNotFoundException($"No text was declared under key {key}.");
        if (value == null) Log.warning("setString val is null");
        texts[key] = value ?? "";
    }

    /// <summary>The live object: change it in place.</summary>
    public TimeRecorder getTimeRecorder(int key) => table(ValueKinds.Recorder)[key];

    /// <summary>The live object: change it in place.</summary>
    public TimeWait getTimeWait(int key) => table(ValueKinds.Wait)[key];

    public int getIntArrayLength(int key) => table(ValueKinds.IntArray)[key].Length;
    public int getIntArrayAt(int key, int index) => table(ValueKinds.IntArray)[key][index].get();
    public void setIntArrayAt(int key, int index, int value) => table(ValueKinds.IntArray)[key][index].set(value);

    /// <summary>Fills an empty map from a stream.</summary>
    public void read(BinaryReader reader)
    {
        while (true)
            switch (reader.ReadInt32())
            {
                case ChunkTag.endOfChunk: return;
                case ChunkTag.@bool: readSection(ValueKinds.Bool, reader); break;
                case ChunkTag.int32: readSection(ValueKinds.Int, reader); break;
                case ChunkTag.int64: readSection(ValueKinds.Long, reader); break;
                case ChunkTag.bigint: readSection(ValueKinds.Big, reader); break;
                case ChunkTag.@string: readSection(ValueKinds.Text, reader); break;
                case ChunkTag.timeRecorder: readSection(ValueKinds.Recorder, reader); break;
                case ChunkTag.timeWait: readSection(ValueKinds.Wait, reader); break;
                case ChunkTag.int32Array: readSection(ValueKinds.IntArray, reader); break;
                default: throw new InvalidDataException("delimiter가 잘못되었음");
            }
    }

    public void write(BinaryWriter writer)
    {
        foreach (var values in tables) values?.write(writer);
        writer.Write(ChunkTag.endOfChunk);
    }

    /// <summary>Fails when a loaded map holds a key that is neither declared nor a legacy key. Changes nothing.</summary>
    public void checkMerge(TypedValueMap loaded)
    {
        for (var i = 0; i < tables.Length; i++)
            if (loaded.tables[i]?.findRemoved(tables[i], this) is { } key) throw new RemovedKeyException(key);
    }

    /// <summary>Takes the values of a loaded map, which is empty afterwards. A wrong key leaves both as they were.</summary>
    public void merge(TypedValueMap? loaded)
    {
        if (loaded == null) return;
        checkMerge(loaded);
        for (var i = 0; i < tables.Length; i++)
        {
            if (loaded.tables[i] is not { } values) continue;
            tables[i]?.merge(values);
            values.clear();
        }
    }

    /// <summary>Base 36 with a minus sign, as files hold it; none for none.</summary>
    public static string? bigIntToText(BigInt? value) => value switch
    {
        null => null,
        { isNegative: true } negative => "-" + (-negative).toText(radix),
        { } number => number.toText(radix),
    };

    public static BigInt? bigIntFromText(string? text)
    {
        if (text is null or "" or "-") return null;
        if (text.Length > mostDigits) throw new InvalidDataException("A number is too long.");
        var isBelowZero = text[0] == '-';
        var number = BigInt.parse(isBelowZero ? text[1..] : text, radix);
        return isBelowZero && !number.isNegative ? -number : number;
    }

    void declare<T>(ValueKind<T> kind, int key, T value) where T : notnull
    {
        if (declaredKeys.Contains(key)) throw new DuplicatedKeyException(key);
        if (isLegacy(key)) throw new LegacyKeyException(key);
        declaredKeys.Add(key);
        ((ValueTable<T>)(tables[kind.Place] ??= new ValueTable<T>(kind))).add(key, value);
    }

    ValueTable<T> table<T>(ValueKind<T> kind) where T : notnull =>
        (ValueTable<T>?)tables[kind.Place] ?? throw new KeyNotFoundException("No value of this kind was declared.");

    void readSection<T>(ValueKind<T> kind, BinaryReader reader) where T : notnull
    {
        if (tables[kind.Place] != null) throw new InvalidDataException(kind.Repeated);
        var values = new ValueTable<T>(kind);
        tables[kind.Place] = values;
        values.read(reader);
    }
}
