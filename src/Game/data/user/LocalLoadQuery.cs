using Assets.Lib.file;

namespace Assets.data.user;

/// <summary>
/// Loads the last save or, when it can't be read, the newest whole copy: the save before it or one of the backups. A
/// run that leaves its root half loaded can be repeated with a new one and goes on with the next copy.
/// </summary>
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
        foreach (var copy in SaveFiles.copiesOf(file, root.localSaveQuery.backupSlots.Count).Prepend(file))
        {
            if (tryLoad(root, copy)) return succeed();
            if (root.isHalfLoaded) SaveFiles.rememberMisfit(copy);
            // An older copy must neither mix with what was half loaded nor take the place of a newer game's.
            if (root.isHalfLoaded || lastError == DataCode.NewerVersion) break;
        }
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
        if (SaveFiles.isMisfit(name))
        {
            lastError = DataCode.ReadError;
            return false;
        }
        try { root.loadFile(name); }
        catch (Exception e)
        {
            lastError = codeOf(e);
            noteError(e, lastError, name);
            noteFailure(lastError, name);
            return false;
        }
        noteSuccess(ResultCode.Success, name);
        loadedFile = name;
        root.loadSource = LoadSource.local;
        return true;
    }
}
