using Assets.Lib.file;
using Assets.Lib.time;

namespace Assets.data.user;

/// <summary>One backup of the local save, made again when it is old enough.</summary>
sealed class BackupSlot(int index, long delay_ticks)
{
    /// <summary>On the clock that no setting moves.</summary>
    long? made;

    public int Index => index;

    /// <summary>
    /// Ticks of play since the backup was made; the greatest where there is none. Nothing happens while the game is
    /// closed, so one of an earlier start is as old as it was at the last save then. A later one than that is no help
    /// either and counts as very old.
    /// </summary>
    public ulong ageOf(string name, DateTime lastSave)
    {
        var now = World.Current.Clock.Steady();
        made ??= StorageFiles.fileInfo(name) is { Exists: true } file ? now - (lastSave - file.LastWriteTimeUtc).Ticks : null;
        return made is { } time ? unchecked((ulong)(now - time)) : ulong.MaxValue;
    }

    public bool isDue(ulong age) => age >= (ulong)delay_ticks;

    public void markMade() => made = World.Current.Clock.Steady();
}

/// <summary>
/// Saves into the storage folder. The new file is whole on the disk before it takes the place of the last, which
/// stays beside it; then come backups of widely different ages.
/// </summary>
public sealed class LocalSaveQuery : SaveDataQuery
{
    const int mostBackupsPerSave = 3;

    readonly List<BackupSlot> slots = [];
    string targetFile = SaveFiles.Local;

    protected override DataQueryKind kind => DataQueryKind.local_save;

    internal IReadOnlyList<BackupSlot> backupSlots => slots;

    /// <summary>Adds a backup that is renewed after so many seconds at the earliest.</summary>
    public LocalSaveQuery addBackupSlot(int seconds)
    {
        slots.Add(new(slots.Count, TimeUnits.secToTicks(seconds)));
        return this;
    }

    /// <summary>Empty names stand for the usual ones.</summary>
    public bool start(UserDataRoot root, string? target, string? temp, ResultCallback? callback)
    {
        if (isRunning) return start(callback);
        targetFile = string.IsNullOrEmpty(target) ? SaveFiles.Local : target;
        if (string.IsNullOrEmpty(temp)) temp = SaveFiles.LocalTemp;
        return start(root, callback) && finishCodeOf(save(root, temp));
    }

    protected override void onEnd(QueryResult result)
    {
        base.onEnd(result);
        noteEnd(result, targetFile);
    }

    bool finishCodeOf(int code) => code == ResultCode.Success ? succeed() : failCode(code);

    int save(UserDataRoot root, string temp, bool mayMakeRoom = true)
    {
        try
        {
            SaveFiles.clear(temp);
            using var file = new CryptoFile();
            using var writer = file.openWriter(temp)!;
            root.save(writer);
        }
        catch (Exception e)
        {
            if (mayMakeRoom && StorageFiles.isFull(e) && makeRoom()) return save(root, temp, mayMakeRoom: false);
            noteError(e, DataCode.WriteError, temp);
            return DataCode.WriteError;
        }
        if (StorageFiles.fileSize(temp) == 0) return DataCode.Empty;
        try { SaveFiles.commit(temp, targetFile, SaveFiles.previous(targetFile)); }
        catch (Exception e)
        {
            noteError(e, DataCode.ReplaceError, targetFile);
            return DataCode.ReplaceError;
        }
        if (StorageFiles.fileSize(targetFile) == 0) return DataCode.Empty;
        makeBackups(temp);
        return ResultCode.Success;
    }

    /// <summary>What was played since is worth more than the youngest backup, which is made again when there is room.</summary>
    bool makeRoom()
    {
        if (slots.Select(slot => SaveFiles.backup(targetFile, slot.Index)).FirstOrDefault(StorageFiles.exists) is not { } youngest) return false;
        try { StorageFiles.deleteFile(youngest); }
        catch (Exception e)
        {
            noteError(e, DataCode.BackupError, youngest);
            return false;
        }
        return true;
    }

    /// <summary>
    /// The oldest first, or the one that goes back furthest would never have its turn. Each is whole before it takes the
    /// place of the last.
    /// </summary>
    void makeBackups(string temp)
    {
        var lastSave = StorageFiles.fileInfo(SaveFiles.previous(targetFile)).LastWriteTimeUtc;
        var due = from slot in slots
            let name = SaveFiles.backup(targetFile, slot.Index)
            let age = slot.ageOf(name, lastSave)
            where slot.isDue(age)
            orderby age descending
            select (slot, name);
        var made = 0;
        foreach (var (slot, name) in due)
        {
            try
            {
                SaveFiles.clear(temp);
                StorageFiles.copyFile(targetFile, temp);
                SaveFiles.commit(temp, name);
                slot.markMade();
                if (++made == mostBackupsPerSave) return;
            }
            catch (Exception e) { noteError(e, DataCode.BackupError, name); }
        }
    }
}
