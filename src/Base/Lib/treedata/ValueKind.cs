using Assets.Lib.time;

namespace Assets.Lib.treedata;

/// <summary>
/// One kind of saved value: how it is stored, and what becomes of the declared value when a loaded one arrives.
/// </summary>
sealed record ValueKind<T>(
    int Place,
    int Tag,
    string Repeated,
    Func<BinaryReader, T> Read,
    Action<BinaryWriter, T> Write,
    Func<T, T, T> Merge) where T : notnull;

/// <summary>The kinds in the order in which they are written.</summary>
static class ValueKinds
{
    public const int Count = 8;

    public static readonly ValueKind<MaskedBool> Bool = new(0, ChunkTag.@bool, "bool delimiter 중복",
        static r => new(r.ReadBoolean()), static (w, v) => w.Write(v.get()), takeLoaded);

    public static readonly ValueKind<MaskedInt> Int = new(1, ChunkTag.int32, "int32 delimiter 중복",
        static r => new(r.ReadInt32()), static (w, v) => w.Write(v.get()), takeLoaded);

    public static readonly ValueKind<MaskedLong> Long = new(2, ChunkTag.int64, "int64 delimiter 중복",
        static r => new(r.ReadInt64()), static (w, v) => w.Write(v.get()), takeLoaded);

    public static readonly ValueKind<MaskedBigInt> Big = new(3, ChunkTag.bigint, "bigint delimiter 중복",
        static r => new(TypedValueMap.bigIntFromText(r.ReadString())),
        static (w, v) => w.Write(TypedValueMap.bigIntToText(v.get()) ?? ""), takeLoaded);

    public static readonly ValueKind<string> Text = new(4, ChunkTag.@string, "string delimiter 중복",
        static r => r.ReadString(), static (w, v) => w.Write(v), takeLoaded);

    // Sections keep the timer objects that they declared, so those stay and take the loaded state over.
    public static readonly ValueKind<TimeRecorder> Recorder = new(5, ChunkTag.timeRecorder, "time_recorders delimiter 중복",
        static r => { var v = new TimeRecorder(); v.read(r); return v; }, static (w, v) => v.write(w),
        static (declared, loaded) => { declared.reset(); declared.copyFrom(loaded); return declared; });

    public static readonly ValueKind<TimeWait> Wait = new(6, ChunkTag.timeWait, "time_waits delimiter 중복",
        static r => { var v = new TimeWait(); v.read(r); return v; }, static (w, v) => v.write(w),
        static (declared, loaded) => { declared.reset(); declared.takeOver(loaded); return declared; });

    public static readonly ValueKind<MaskedInt[]> IntArray = new(7, ChunkTag.int32Array, "int32 array delimiter 중복",
        readArray,
        static (w, v) =>
        {
            w.Write(v.Length);
            foreach (var item in v) w.Write(item.get());
        },
        static (declared, loaded) =>
        {
            // The game's length holds; a file of another version may have more or fewer.
            loaded.AsSpan(0, Math.Min(declared.Length, loaded.Length)).CopyTo(declared);
            return declared;
        });

    static T takeLoaded<T>(T declared, T loaded) => loaded;

    static MaskedInt[] readArray(BinaryReader reader)
    {
        var length = reader.ReadInt32();
        if (length < 0) throw new OverflowException("An array has a negative length.");
        var items = new List<MaskedInt>();      // grows with the stream: a damaged length must not take the memory
        for (var i = 0; i < length; i++) items.Add(new(reader.ReadInt32()));
        return [.. items];
    }
}
