namespace Assets.Lib.treedata;

/// <summary>The numbers that mark the pieces of a saved game. They are a promise to every file ever written.</summary>
public static class ChunkTag
{
    public const int endOfChunk = 0xFFFF;
    public const int data = 0xEFFF;
    public const int childs = 0xEFFE;
    public const int @bool = 0xDFFF;
    public const int int32 = 0xDFFE;
    public const int int64 = 0xDFFD;
    public const int bigint = 0xDFFC;
    public const int @string = 0xDFFB;
    public const int timeRecorder = 0xCFFF;
    public const int timeWait = 0xCFFE;
    /// <summary>Out of the row on purpose: files hold it so.</summary>
    public const int int32Array = 0xDFEE;

    static readonly WorldValue<Dictionary<string, int>> codes = new(static () => []);

    /// <summary>The number registered under a name such as "END_OF_CHUNK".</summary>
    public static int code(string name)
    {
        if (codes.Value.Count == 0) fill();
        return codes.Value[name];
    }

    /// <summary>Adds a tag; false when its number or its name is taken.</summary>
    public static bool register(string name, int code)
    {
        if (codes.Value.ContainsValue(code))
        {
            Log.error(typeof(ChunkTag).FullName + " 중복값 오류");
            return false;
        }
        if (codes.Value.TryAdd(name, code)) return true;
        Log.error(typeof(ChunkTag).FullName + " 중복키 오류");
        return false;
    }

    public static void fill()
    {
        register("END_OF_CHUNK", endOfChunk);
        register("DATA", data);
        register("CHILDS", childs);
        register("BOOL", @bool);
        register("INT32", int32);
        register("INT64", int64);
        register("BIGINT", bigint);
        register("STRING", @string);
        register("TIME_RECORDER", timeRecorder);
        register("TIME_WAIT", timeWait);
        register("INT32_ARRAY", int32Array);
    }
}
