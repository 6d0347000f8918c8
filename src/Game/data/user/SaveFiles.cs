using Assets.Lib.file;

namespace Assets.data.user;

/// <summary>Names of the saved games, in the storage folder and in the cloud.</summary>
static class SaveFiles
{
    public const string Local = "ud.ccd";
    public const string LocalTemp = "sving.tmp";
    public const string LastValid = "lvd.ccd";
    public const string LastValidTemp = "lvd.tmp";
    public const string Cloud = "cld.ccd";

    // Files that failed to load. This version of the game may be at fault, so no save may take their place.
    static readonly WorldValue<HashSet<string>> unreadable = new(static () => []);

    static readonly WorldValue<HashSet<(string Name, DateTime Written)>> misfits = new(static () => []);

    /// <summary>The save before the last.</summary>
    public static string previous(string name) => "o" + name;

    public static string backup(string name, int index) => $"{name}.b{index}";

    /// <summary>
    /// The save before the last and the backups, the newest first. A copied or renamed file keeps the time at which it was
    /// saved. One that is later than the last save comes last: the clock was wrong at one of the two.
    /// </summary>
    public static IEnumerable<string> copiesOf(string name, int backups)
    {
        // If it is missing, the save before it tells whether the clock was ahead then.
        var last = StorageFiles.exists(name) ? savedAt(name) : new(Math.Max(World.Current.Clock.Utc(), savedAt(previous(name)).Ticks));
        return Enumerable.Range(0, backups).Select(index => backup(name, index)).Prepend(previous(name))
            .OrderByDescending(copy => savedAt(copy) is var saved && saved <= last ? saved : default);
    }

    public static bool isUnreadable(string name) => unreadable.Value.Contains(name);

    public static void remember(string name, bool loaded)
    {
        if (loaded) unreadable.Value.Remove(name);
        else unreadable.Value.Add(name);
    }

    /// <summary>The file reads well, but its content can't be taken over and would spoil the next tree as well.</summary>
    public static void rememberMisfit(string name) => misfits.Value.Add((name, savedAt(name)));

    public static bool isMisfit(string name) => misfits.Value.Contains((name, savedAt(name)));

    /// <summary>Frees a name for a new file: one that failed to load is kept under another name, and so is a folder.</summary>
    public static void setAside(string name)
    {
        var path = StorageFiles.storagePath(name);
        var isFolder = Directory.Exists(path);
        if (!isFolder && !isUnreadable(name)) return;
        var number = 0;
        while (Path.Exists($"{path}.damaged{number}")) number++;
        if (isFolder) Directory.Move(path, $"{path}.damaged{number}");
        else if (StorageFiles.exists(name)) StorageFiles.moveFile(name, $"{name}.damaged{number}");
        unreadable.Value.Remove(name);
    }

    /// <summary>Frees a name, for a file that is written anew.</summary>
    public static void clear(string name)
    {
        setAside(name);
        StorageFiles.deleteFile(name);
    }

    /// <summary>
    /// Gives a finished temporary file its name. At every moment the old or the new file stands under it. An
    /// empty or unreadable old file never becomes the backup, which may be the only whole one.
    /// </summary>
    public static void commit(string temp, string name, string? backup = null)
    {
        setAside(name);
        if (backup != null) setAside(backup);
        if (StorageFiles.fileSize(name) > 0) StorageFiles.replaceFile(temp, name, backup);
        else
        {
            StorageFiles.deleteFile(name);
            StorageFiles.moveFile(temp, name);
        }
    }

    static DateTime savedAt(string name) => StorageFiles.fileInfo(name).LastWriteTimeUtc;
}
