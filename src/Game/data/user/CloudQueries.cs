using Assets.data.bridge;
using Assets.Lib.file;

namespace Assets.data.user;

/// <summary>Tells who shows the cloud save that it changed.</summary>
public sealed class CloudQueryEvents : Singleton<CloudQueryEvents>
{
    public event Action<UserDataRoot, QueryResult>? eventCloudSaved;
    public event Action<UserDataRoot, QueryResult>? eventCloudDeleted;

    internal void raiseSaved(UserDataRoot root, QueryResult result) => eventCloudSaved?.Invoke(root, result);

    internal void raiseDeleted(UserDataRoot root, QueryResult result) => eventCloudDeleted?.Invoke(root, result);
}

public sealed class CloudSaveQuery : SaveDataQuery
{
    string fileName = SaveFiles.Cloud;

    protected override DataQueryKind kind => DataQueryKind.cloud_save;

    public override int check(UserDataRoot root, CloudBridge? bridge)
    {
        var code = base.check(root, bridge);
        if (code != ResultCode.Success) return code;
        return root.isValid ? bridge!.checkSave(SaveFiles.Cloud) : DataCode.InvalidUser;
    }

    public bool start(UserDataRoot root, CloudBridge? bridge, string? file, ResultCallback? callback)
    {
        if (isRunning) return start(callback);
        fileName = string.IsNullOrEmpty(file) ? SaveFiles.Cloud : file;
        if (!start(root, bridge, callback)) return false;
        byte[]? bytes;
        try
        {
            using var memory = new CryptoFile();
            using (var writer = memory.openWriter()!) root.save(writer);
            bytes = memory.getBytes();
        }
        catch (Exception e)
        {
            noteError(e, DataCode.WriteError, fileName);
            return failCode(DataCode.WriteError);
        }
        if (bytes is not { Length: > 0 }) return failCode(DataCode.Empty);
        return bridge!.save(fileName, bytes, answer => finish(answer.code));
    }

    protected override void onEnd(QueryResult result)
    {
        base.onEnd(result);
        noteEnd(result, fileName);
        CloudQueryEvents.Inst.raiseSaved(root!, result);
    }

    protected override void onCancel() => cloudBridge?.find(fileName)?.cancelSave();
}

public sealed class CloudLoadQuery : LoadDataQuery
{
    string fileName = SaveFiles.Cloud;

    protected override DataQueryKind kind => DataQueryKind.cloud_load;

    public override int check(UserDataRoot root, CloudBridge? bridge)
    {
        var code = base.check(root, bridge);
        return code == ResultCode.Success ? bridge!.checkLoad(SaveFiles.Cloud) : code;
    }

    public bool start(UserDataRoot root, CloudBridge? bridge, string? file, ResultCallback? callback)
    {
        if (isRunning) return start(callback);
        fileName = string.IsNullOrEmpty(file) ? SaveFiles.Cloud : file;
        return start(root, bridge, callback) && bridge!.load(fileName, onAnswer);
    }

    protected override void onEnd(QueryResult result)
    {
        if (result.code is DataCode.NoData or DataCode.Empty or DataCode.NoFile) noteWarning(result.code, fileName);
        else noteEnd(result, fileName);
    }

    protected override void onCancel() => cloudBridge?.find(fileName)?.cancelLoad();

    void onAnswer(QueryResult answer)
    {
        if (!isRunning) return;                     // cancelled meanwhile: the data must not change any more
        var bytes = answer.isSuccess ? answer.Context.get<byte[]?>(CloudDataLoadQuery.DataKey, null) : null;
        var code = (answer.isSuccess, bytes) switch
        {
            (false, _) => answer.code,
            (true, null) => DataCode.NoData,
            (true, { Length: 0 }) => DataCode.Empty,
            _ => answer.code,
        };
        if (code == ResultCode.Success)
        {
            try { root!.loadBytes(bytes!); }
            catch (Exception e)
            {
                noteError(e, codeOf(e), fileName);
                finish(codeOf(e));
                return;
            }
            loadedFile = fileName;
            root!.loadSource = LoadSource.cloud;
        }
        finish(new QueryResult(this, code).put(CloudDataLoadQuery.DataKey, bytes));
    }
}

public sealed class CloudDeleteQuery : DataFileQuery
{
    protected override DataQueryKind kind => DataQueryKind.cloud_delete;

    public override int check(UserDataRoot root, CloudBridge? bridge)
    {
        var code = base.check(root, bridge);
        return code == ResultCode.Success ? bridge!.checkDelete(SaveFiles.Cloud) : code;
    }

    public new bool start(UserDataRoot root, CloudBridge? bridge, ResultCallback? callback) =>
        base.start(root, bridge, callback) && bridge!.delete(SaveFiles.Cloud, answer => finish(answer.code));

    protected override void onEnd(QueryResult result)
    {
        noteEnd(result, SaveFiles.Cloud);
        CloudQueryEvents.Inst.raiseDeleted(root!, result);
    }

    protected override void onCancel() => cloudBridge?.find(SaveFiles.Cloud)?.cancelDelete();
}
