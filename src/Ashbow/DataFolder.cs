using Assets.Lib.file;

namespace Ashbow;

/// <summary>
/// The folder for saves and settings. One running game holds it: a second would save its own progress over that of
/// the first.
/// </summary>
sealed class DataFolder : IDisposable
{
    readonly FileStream? hold;

    /// <summary>None stands for the player's own folder.</summary>
    public DataFolder(string? chosen)
    {
        FullPath = chosen == null ? StorageFiles.playersFolder : Path.GetFullPath(chosen);
        hold = take(Path.Combine(FullPath, "running.lock"));
    }

    public string FullPath { get; }

    /// <summary>The file stays: only the hold on it counts, which the system ends even after a crash.</summary>
    public void Dispose() => hold?.Dispose();

    /// <summary>None where nothing can be written: there is nothing to protect, and play tells of the failing saves.</summary>
    static FileStream? take(string file)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var hold = new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            showToAll(hold);
            return hold;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return File.Exists(file) ? takeUnwritable(file) : null; }
    }

    /// <summary>Another account sees the hold only if it can read the file. On Windows the folder's rights see to that.</summary>
    static void showToAll(FileStream file)
    {
        if (OperatingSystem.IsWindows()) return;
        try { File.SetUnixFileMode(file.SafeFileHandle, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.GroupRead | UnixFileMode.OtherRead); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }       // only its owner can
    }

    /// <summary>A disk that can't be written refuses too, and so does a file of another account; both still let it be read.</summary>
    static FileStream? takeUnwritable(string file)
    {
        try { return new(file, FileMode.Open, FileAccess.Read, FileShare.None); }
        catch (UnauthorizedAccessException) { return null; }
        catch (IOException) { throw new AlreadyRunningException(); }
    }
}

/// <summary>Another running game holds the folder.</summary>
sealed class AlreadyRunningException() : Exception("Ashbow is already running.");
