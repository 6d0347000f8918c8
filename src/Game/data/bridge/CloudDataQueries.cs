namespace Assets.data.bridge;

public abstract class CloudDataQuery : CheckedQuery
{
    protected CloudDataObj? file { get; private set; }

    /// <summary>1 when any query of the file may start.</summary>
    public static int check(CloudDataObj file)
    {
        var auth = file.liveOwner.authBridge;
        return !file.isInitialized || !auth.bridge.isInitialized ? BridgeCode.NotInitialized
            : !auth.isSignedIn ? BridgeCode.NotSignedIn
            : file.isBusy ? BridgeCode.FileBusy
            : ResultCode.Success;
    }

    protected bool query(CloudDataObj file, ResultCallback? callback, int checkCode)
    {
        if (!start(callback, checkCode)) return false;
        this.file = file;
        return perform();
    }

    protected abstract bool perform();

    protected override void cleanup() => file = null;
}

public abstract class CloudDataSaveQuery : CloudDataQuery
{
    protected byte[]? data { get; private set; }

    public static int check(CloudDataObj file, byte[]? data) =>
        check(file) is not ResultCode.Success and var code ? code
        : data is { Length: > 0 } ? ResultCode.Success : BridgeCode.BadInput;

    public bool query(CloudDataObj file, byte[]? data, ResultCallback? callback)
    {
        if (isRunning) return start(callback);      // refused; the running one keeps its data
        this.data = data;
        return query(file, callback, check(file, data));
    }

    protected override void cleanup()
    {
        base.cleanup();
        data = null;
    }
}

public abstract class CloudDataLoadQuery : CloudDataQuery
{
    /// <summary>Where a successful result has the bytes.</summary>
    public const string DataKey = "data";

    public static new int check(CloudDataObj file) =>
        CloudDataQuery.check(file) is not ResultCode.Success and var code ? code
        : file.liveOwner.isAnyLoading ? BridgeCode.OtherFileLoading : ResultCode.Success;

    public bool query(CloudDataObj file, ResultCallback? callback) => query(file, callback, check(file));

    protected static void putLoadedData(QueryResult result, byte[]? bytes) => result.put(DataKey, bytes);
}

public abstract class CloudDataDeleteQuery : CloudDataQuery
{
    public bool query(CloudDataObj file, ResultCallback? callback) => query(file, callback, check(file));

    protected override void onEnd(QueryResult result)
    {
        if (result.isSuccess) file!.lastModified = default;
    }
}
