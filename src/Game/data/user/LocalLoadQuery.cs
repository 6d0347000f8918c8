using Assets.Lib.file;

namespace Assets.data.user;

/// <summary>Loads the last save or, when it can't be read, the newest whole copy: the save before it or one of the backups.</summary>
public sealed class LocalLoadQuery : LoadDataQuery
{
    int lastError;

    protected override DataQueryKind kind => DataQueryKind.local_load;

    /// <summary>No name stands for the usual one.</summary>
    public bool start(UserDataRoot root, string? file, ResultCallback? callback)
    {
        if (!start(root, callback)) return false;
        if (string.IsNullOrEmpty(file)) file = SaveFiles.Local;
        lastError = 0;
        return tryLoad(root, file) || copiesOf(root, file).Any(copy => tryLoad(root, copy)) ? succeed() : failCode(lastError);
    }

    /// <summary>The newest first. A copied or renamed file keeps the time at which it was saved.</summary>
    static IEnumerable<string> copiesOf(UserDataRoot root, string file) =>
        root.localSaveQuery.backupSlots.Select(slot => SaveFiles.backup(file, slot.Index)).Prepend(SaveFiles.previous(file))
            .OrderByDescending(copy => StorageFiles.fileInfo(copy).LastWriteTimeUtc);

    bool tryLoad(UserDataRoot root, string name)
    {
        if (!StorageFiles.exists(name))
        {
            noteWarning(DataCode.NoFile, name);
            if (lastError == 0) lastError = DataCode.NoFile;
            return false;
        }
        if (StorageFiles.fileSize(name) == 0)
        {
            noteFailure(DataCode.Empty, name);
            if (lastError != DataCode.ReadError) lastError = DataCode.Empty;
            return false;
        }
        try { root.loadFile(name); }
        catch (Exception e)
        {
            noteError(e, DataCode.ReadError, name);
            noteFailure(DataCode.ReadError, name);
            lastError = DataCode.ReadError;
            return false;
        }
        noteSuccess(ResultCode.Success, name);
        loadedFile = name;
        root.loadSource = LoadSource.local;
        return true;
    }
}
