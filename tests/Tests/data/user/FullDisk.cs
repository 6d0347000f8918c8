using Assets.Lib.file;

namespace Tests.data.user;

/// <summary>Has no room left for the file of one name, or only as long as another one is there.</summary>
sealed class FullDisk(string name, string? filler = null) : FileStore
{
    public override Stream create(string path)
    {
        check(path);
        return base.create(path);
    }

    public override void copy(string from, string to)
    {
        check(to);
        base.copy(from, to);
    }

    void check(string path)
    {
        const int noSpaceLeft = 28;
        if (Path.GetFileName(path) == name && (filler == null || StorageFiles.exists(filler))) throw new IOException("No space left on device", noSpaceLeft);
    }
}
