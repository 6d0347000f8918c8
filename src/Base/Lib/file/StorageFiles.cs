namespace Assets.Lib.file;

/// <summary>Files of the player's storage folder, by name.</summary>
public static class StorageFiles
{
    /// <summary>A full disk, or an account's full part of it: on Windows, then on the others.</summary>
    static readonly int[] noRoom = [unchecked((int)0x80070070), unchecked((int)0x80070027), 28, 122, 69];

    static readonly WorldValue<string> place = new(static () => playersFolder);

    static readonly WorldValue<FileStore> disk = new(static () => new());

    /// <summary>Ours in the system's folder for application data, which a new account may not have yet.</summary>
    public static string playersFolder =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Ashbow");

    /// <summary>The player's own unless the program was told another.</summary>
    public static string folder
    {
        get => place.Value;
        set => place.Value = Path.GetFullPath(value);
    }

    internal static FileStore store
    {
        get => disk.Value;
        set => disk.Value = value;
    }

    public static string storagePath(string name) => Path.Combine(folder, name);

    public static FileInfo fileInfo(string name) => new(storagePath(name));

    public static bool isFull(Exception? error) => error is IOException && noRoom.Contains(error.HResult);

    /// <summary>Names with a pattern such as "*.txt".</summary>
    public static string[] find(string pattern) =>
        Directory.Exists(folder) ? [.. Directory.EnumerateFiles(folder, pattern).Select(static path => Path.GetFileName(path))] : [];

    /// <summary>Bytes; 0 when there is no such file.</summary>
    public static long fileSize(string name) => fileInfo(name) is { Exists: true } file ? file.Length : 0;

    public static bool exists(string name) => File.Exists(storagePath(name));

    /// <summary>Does nothing when there is no such file.</summary>
    public static void deleteFile(string name, bool clearReadOnly = false)
    {
        var file = fileInfo(name);
        if (!file.Exists) return;
        if (clearReadOnly) file.IsReadOnly = false;
        store.delete(file.FullName);
    }

    /// <summary>Fails when the target exists.</summary>
    public static void moveFile(string from, string to) => store.move(storagePath(from), storagePath(to));

    /// <summary>Fails when the target exists.</summary>
    public static void copyFile(string from, string to) => store.copy(storagePath(from), storagePath(to));

    /// <summary>Moves a file into the place of another, which becomes the backup if one is named; an older backup goes.</summary>
    public static void replaceFile(string from, string to, string? backup = null)
    {
        // Windows would refuse to write over a game that was copied from a CD.
        if (OperatingSystem.IsWindows() && fileInfo(to) is { Exists: true, IsReadOnly: true } old) old.IsReadOnly = false;
        store.replace(storagePath(from), storagePath(to), backup == null ? null : storagePath(backup));
    }

    public static byte[] readAllBytes(string name) => File.ReadAllBytes(storagePath(name));

    public static void writeAllBytes(byte[] bytes, string name)
    {
        using var stream = createFile(name);
        stream.Write(bytes);
    }

    public static Stream createFile(string name) => store.create(storagePath(name));

    public static Stream openFile(string name) => File.OpenRead(storagePath(name));
}
