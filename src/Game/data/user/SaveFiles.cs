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

    /// <summary>The save before the last.</summary>
    public static string previous(string name) => "o" + name;

    public static string backup(string name, int index) => $"{name}.b{index}";

    public static void remember(string name, bool loaded)
    {
        if (loaded) unreadable.Value.Remove(name);
        else unreadable.Value.Add(name);
    }

    /// <summary>Frees a name for a new file: one that failed to load is kept under another name.</summary>
    public static void setAside(string name)
    {
        if (!unreadable.Value.Contains(name)) return;
        if (StorageFiles.exists(name))
        {
            var number = 0;
            while (StorageFiles.exists($"{name}.damaged{number}")) number++;
            StorageFiles.moveFile(name, $"{name}.damaged{number}");
        }
        unreadable.Value.Remove(name);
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
}
