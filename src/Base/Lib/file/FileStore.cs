namespace Assets.Lib.file;

/// <summary>The operations that change files, with full paths. Tests replace them by ones that fail.</summary>
public class FileStore
{
    /// <summary>Creates or empties a file. What was written is on the disk, not only in its cache, when the stream is closed.</summary>
    public virtual Stream create(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, 1 << 16, FileOptions.WriteThrough);
    }

    public virtual void delete(string path) => File.Delete(path);

    public virtual void move(string from, string to) => File.Move(from, to);

    public virtual void copy(string from, string to) => File.Copy(from, to);

    /// <summary>
    /// Puts a file in the place of another, which becomes the backup if one is named. At every moment one of the
    /// two stands there.
    /// </summary>
    public virtual void replace(string from, string to, string? backup) =>
        File.Replace(from, to, backup, ignoreMetadataErrors: true);
}
