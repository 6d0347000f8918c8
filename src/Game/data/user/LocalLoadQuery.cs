using Assets.Framework.query;
using Assets.Lib.file;

namespace Assets.data.user;

/// <summary>Loads the newest file of the storage folder that is whole: the last save, the one before, then the backups.</summary>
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
        if (tryLoad(root, file) || tryLoad(root, SaveFiles.previous(file))) return succeed();
        foreach (var slot in root.localSaveQuery.backupSlots)
            if (tryLoad(root, SaveFiles.backup(file, slot.Index))) return succeed();
        return failCode(lastError);
    }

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
