using System.Text;

namespace Content.Packing;

/// <summary>The folder with the sources of all content.</summary>
public sealed class Sources(string root)
{
    /// <summary>All files with this ending below a folder, in the order of their names.</summary>
    public IReadOnlyList<SourceFile> below(string folder, string ending)
    {
        var top = Path.Combine(root, folder);
        if (!Directory.Exists(top)) return [];
        return [.. Directory.EnumerateFiles(top, "*" + ending, SearchOption.AllDirectories)
            .Select(f => new SourceFile(f, Path.GetRelativePath(top, f).Replace('\\', '/')[..^ending.Length]))
            .OrderBy(f => f.Name, StringComparer.Ordinal)];
    }

    /// <summary>One file by its path below the sources, or none.</summary>
    public SourceFile? find(string path)
    {
        var full = Path.Combine(root, path);
        return File.Exists(full) ? new(full, path) : null;
    }
}

/// <summary>A source file.</summary>
/// <param name="FullPath">As the build shows it in errors.</param>
/// <param name="Name">Path below the folder in which it was looked for, with "/" and without its ending.</param>
public sealed record SourceFile(string FullPath, string Name)
{
    readonly Lazy<byte[]> content = new(() => File.ReadAllBytes(FullPath));

    public byte[] bytes() => content.Value;

    public string text() => new UTF8Encoding(false).GetString(content.Value).TrimStart('\uFEFF');
}
