using Assets.Lib.file;

namespace Assets.data.user;

/// <summary>Keeps a copy of the data that loaded last, for the case that all others become unreadable.</summary>
public sealed class LastValidWriteQuery : DataFileQuery
{
    protected override DataQueryKind kind => DataQueryKind.last_valid_write;

    /// <summary>The bytes are a saved game as it was read, encrypted.</summary>
    public bool start(UserDataRoot root, byte[]? bytes, ResultCallback? callback) =>
        start(root, callback) && write(bytes);

    public bool startFromFile(UserDataRoot root, string name, ResultCallback? callback)
    {
        if (!start(root, callback)) return false;
        byte[]? bytes;
        try { bytes = StorageFiles.exists(name) ? StorageFiles.readAllBytes(name) : null; }
        catch (Exception e)
        {
            noteError(e, DataCode.CopyError, name);
            return failCode(DataCode.CopyError);
        }
        return write(bytes);
    }

    protected override void onEnd(QueryResult result) => noteEnd(result, SaveFiles.LastValid);

    bool write(byte[]? bytes)
    {
        if (bytes is not { Length: > 0 }) return failCode(DataCode.NoData);
        try
        {
            SaveFiles.clear(SaveFiles.LastValidTemp);
            StorageFiles.writeAllBytes(bytes, SaveFiles.LastValidTemp);
            SaveFiles.commit(SaveFiles.LastValidTemp, SaveFiles.LastValid);
        }
        catch (Exception e)
        {
            noteError(e, DataCode.CopyError, SaveFiles.LastValid);
            return failCode(DataCode.CopyError);
        }
        return succeed();
    }
}

public sealed class LastValidLoadQuery : LoadDataQuery
{
    /// <summary>Tells whether there is a copy and how old it is.</summary>
    public static FileInfo lastValidFile => StorageFiles.fileInfo(SaveFiles.LastValid);

    protected override DataQueryKind kind => DataQueryKind.last_valid_load;

    public override int check(UserDataRoot root) => lastValidFile switch
    {
        { Exists: false } => DataCode.NoFile,
        { Length: 0 } => DataCode.Empty,
        _ => base.check(root),
    };

    public new bool start(UserDataRoot root, ResultCallback? callback)
    {
        if (!base.start(root, callback)) return false;
        try { root.loadFile(SaveFiles.LastValid); }
        catch (Exception e)
        {
            noteError(e, codeOf(e), SaveFiles.LastValid);
            return failCode(codeOf(e));
        }
        loadedFile = SaveFiles.LastValid;
        root.loadSource = LoadSource.last_valid;
        return succeed();
    }

    protected override void onEnd(QueryResult result)
    {
        if (result.code is DataCode.NoFile or DataCode.Empty) noteWarning(result.code, SaveFiles.LastValid);
        else noteEnd(result, SaveFiles.LastValid);
    }
}
