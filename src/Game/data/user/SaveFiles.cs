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

    const string ReplacedTemp = "rplcd.tmp";

    const int mostReplaced = 3;

    // Files that failed to load. This version of the game may be at fault, so no save may take their place.
    static readonly WorldValue<HashSet<string>> unreadable = new(static () => []);

    static readonly WorldValue<HashSet<(string Name, DateTime Written)>> misfits = new(static () => []);

    /// <summary>The save before the last.</summary>
    public static string previous(string name) => "o" + name;

    public static string backup(string name, int index) => $"{name}.b{index}";

    public static void remember(string name, bool loaded)
    {
        if (loaded) unreadable.Value.Remove(name);
        else unreadable.Value.Add(name);
    }

    /// <summary>The file reads well, but its content can't be taken over and would spoil the next tree as well.</summary>
    public static void rememberMisfit(string name) => misfits.Value.Add(stateOf(name));

    public static bool isMisfit(string name) => misfits.Value.Contains(stateOf(name));

    /// <summary>Frees a name for a new file: one that failed to load is kept under another name, and so is a folder.</summary>
    public static void setAside(string name)
    {
        var path = StorageFiles.storagePath(name);
        var isFolder = Directory.Exists(path);
        if (!isFolder && !unreadable.Value.Contains(name)) return;
        var number = 0;
        while (Path.Exists($"{path}.damaged{number}")) number++;
        if (isFolder) Directory.Move(path, $"{path}.damaged{number}");
        else if (StorageFiles.exists(name)) StorageFiles.moveFile(name, $"{name}.damaged{number}");
        unreadable.Value.Remove(name);
    }

    /// <summary>Games whose place on this machine another one has taken, the one that was played last first.</summary>
    public static IReadOnlyList<FileInfo> replacedGames() =>
        [.. Enumerable.Range(0, mostReplaced + 1).Select(static number => StorageFiles.fileInfo(replaced(number)))
            .Where(static file => file.Exists).OrderByDescending(static file => file.LastWriteTimeUtc)];

    /// <summary>
    /// Before a game from elsewhere takes the place of this one, which the backups would forget within the hour. Only
    /// the last few stay. False when the disk refuses.
    /// </summary>
    public static bool keepReplaced() => attempt(static () =>
    {
        copyAside();
        foreach (var old in replacedGames().Skip(mostReplaced)) StorageFiles.deleteFile(old.Name);
    });

    /// <summary>A replaced game and the one on this machine change places. False when the disk refuses.</summary>
    public static bool bringBack(string name) => attempt(() =>
    {
        copyAside();
        commit(name, Local, previous(Local));
    });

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

    static string replaced(int number) => $"{Local}.replaced{number}";

    /// <summary>Half a copy never gets a name under which it is offered. A game that can't be read is set aside when its place is taken.</summary>
    static void copyAside()
    {
        if (StorageFiles.fileSize(Local) == 0 || unreadable.Value.Contains(Local)) return;
        StorageFiles.deleteFile(ReplacedTemp);
        StorageFiles.copyFile(Local, ReplacedTemp);
        var number = 0;
        while (StorageFiles.exists(replaced(number))) number++;
        StorageFiles.moveFile(ReplacedTemp, replaced(number));
    }

    static bool attempt(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.error($"{Local}: {e.Message}");
            return false;
        }
    }

    static (string, DateTime) stateOf(string name) => (name, StorageFiles.fileInfo(name).LastWriteTimeUtc);
}
