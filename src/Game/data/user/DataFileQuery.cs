using Assets.data.bridge;

namespace Assets.data.user;

/// <summary>Which of the save and load queries reports something.</summary>
public enum DataQueryKind
{
    none = 0,
    local_save = 101,
    local_load = 102,
    last_valid_write = 201,
    last_valid_load = 202,
    cloud_save = 301,
    cloud_load = 302,
    cloud_delete = 303,
}

/// <summary>How saving and loading can end, beside the codes of every query and those of the platform.</summary>
public static class DataCode
{
    public const int CopyError = 301;
    public const int LoadedAlready = 302;
    public const int NoData = 303;
    public const int Empty = 304;
    public const int InvalidUser = 307;
    public const int WriteError = 312;
    public const int ReadError = 313;
    public const int ReplaceError = 314;
    public const int BackupError = 315;
    public const int NewerVersion = 316;
    public const int NoFile = 401;
    public const int NoBridge = 501;
    public const int Locked = 10011;
}

/// <summary>Moves the player's data between the game and one of its places. The root hears of all that happens.</summary>
public abstract class DataFileQuery : CheckedQuery
{
    protected DataFileQuery() => this.keepResult(true);

    protected abstract DataQueryKind kind { get; }

    protected UserDataRoot? root { get; private set; }

    protected CloudBridge? cloudBridge { get; private set; }

    /// <summary>1 when the query may start.</summary>
    public virtual int check(UserDataRoot root) => ResultCode.Success;

    public virtual int check(UserDataRoot root, CloudBridge? bridge) => bridge == null ? DataCode.NoBridge : check(root);

    protected bool start(UserDataRoot root, ResultCallback? callback)
    {
        if (isRunning) return start(callback);      // refused; the running one keeps its root
        this.root = root;
        return start(callback, check(root));
    }

    protected bool start(UserDataRoot root, CloudBridge? bridge, ResultCallback? callback)
    {
        if (isRunning) return start(callback);
        this.root = root;
        cloudBridge = bridge;
        return start(callback, check(root, bridge));
    }

    protected override void cleanup()
    {
        root = null;
        cloudBridge = null;
    }

    protected void noteSuccess(int code, string file)
    {
        root?.onQuerySuccess(kind, code, file);
        notice1(code);
    }

    protected void noteWarning(int code, string file)
    {
        root?.onQueryWarning(kind, code, file);
        notice2(code);
    }

    protected void noteFailure(int code, string file)
    {
        root?.onQueryFailure(kind, code, file);
        notice3(code);
    }

    protected void noteError(Exception error, int code, string file)
    {
        root?.onQueryError(kind, error, code, file);
        noticeError(error, code);
    }

    protected void noteEnd(QueryResult result, string file)
    {
        if (result.isSuccess) noteSuccess(result.code, file);
        else noteFailure(result.code, file);
    }
}

public abstract class LoadDataQuery : DataFileQuery
{
    protected static int codeOf(Exception error) => error is NewerSaveException ? DataCode.NewerVersion : DataCode.ReadError;

    /// <summary>The file that the data came from.</summary>
    public string? loadedFile { get; protected set; }

    public override int check(UserDataRoot root) => root.loadSource switch
    {
        LoadSource.none => ResultCode.Success,
        LoadSource.@new => DataCode.Locked,
        _ => DataCode.LoadedAlready,
    };

    protected override void onRun() => loadedFile = null;
}

public abstract class SaveDataQuery : DataFileQuery
{
    /// <summary>Successful saves of this query.</summary>
    public int successCount { get; private set; }

    public override int check(UserDataRoot root) => root.saveLocked ? DataCode.Locked : ResultCode.Success;

    protected override void onEnd(QueryResult result)
    {
        if (result.isSuccess && successCount < int.MaxValue) successCount++;
    }
}
