using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Content.Packing;

/// <summary>
/// Packed pieces by the hash of their sources and of the code that packs them, outside the work tree: a fresh
/// checkout or another branch finds what was packed before.
/// </summary>
sealed class PieceCache
{
    static readonly TimeSpan kept = TimeSpan.FromDays(30);

    readonly string folder = Path.Combine(cacheRoot(), "ashbow", "content");
    readonly Dictionary<string, byte[]> codeHashes = [];

    /// <summary>The file that holds the piece, whether or not it exists yet.</summary>
    public string fileOf(IStep step, Piece piece)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(codeOf(step));
        hash.AppendData(Encoding.UTF8.GetBytes(step.GetType().Name + "/" + piece.Name));
        foreach (var file in piece.Files)
        {
            hash.AppendData(Encoding.UTF8.GetBytes("\0" + file.Name + "\0"));
            hash.AppendData(file.bytes());
        }
        hash.AppendData(Encoding.UTF8.GetBytes(piece.Extract));
        return Path.Combine(folder, Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 16)) + ".piece");
    }

    public static PackIndex? read(string file, out long dataStart)
    {
        dataStart = 0;
        if (!File.Exists(file)) return null;
        try
        {
            using var reader = new BinaryReader(File.OpenRead(file));
            dataStart = reader.ReadInt32();
            var index = PackIndex.read(reader);
            return reader.BaseStream.Position == dataStart ? index : null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException)
        {
            // A damaged or outdated file is packed anew.
            return null;
        }
    }

    public void write(string file, PieceOutput output)
    {
        var head = new MemoryStream();
        var writer = new BinaryWriter(head);
        writer.Write(0);
        output.index.write(writer);
        head.Position = 0;
        writer.Write((int)head.Length);
        Directory.CreateDirectory(folder);
        // Other builds may write the same piece at this moment: each finishes a file of its own first.
        var own = file + "." + Environment.ProcessId;
        using (var stream = File.Create(own))
        {
            head.WriteTo(stream);
            output.data.WriteTo(stream);
        }
        File.Move(own, file, overwrite: true);
    }

    /// <summary>Forgets pieces that no build has used for long.</summary>
    public void clean()
    {
        var limit = DateTime.UtcNow - kept;
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
            if (file.LastWriteTimeUtc < limit)
                file.Delete();
    }

    /// <summary>
    /// The code that a step's pieces depend on: its own file, and what its folder shares. So nothing that several steps
    /// use may stand in the file of one. Comments don't count.
    /// </summary>
    byte[] codeOf(IStep step)
    {
        var folder = step.GetType().Namespace!.Split('.')[^1] + "/";
        var own = $"{folder}{step.GetType().Name}.cs";
        if (codeHashes.TryGetValue(own, out var known)) return known;
        var assembly = Assembly.GetExecutingAssembly();
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var name in assembly.GetManifestResourceNames().Order(StringComparer.Ordinal))
        {
            if (name != own && !name.StartsWith("Packing/") && (!name.StartsWith(folder) || name.EndsWith("Step.cs"))) continue;
            hash.AppendData(Encoding.UTF8.GetBytes(name));
            using var reader = new StreamReader(assembly.GetManifestResourceStream(name)!);
            while (reader.ReadLine()?.Trim() is { } line)
                if (!line.StartsWith("//")) hash.AppendData(Encoding.UTF8.GetBytes(line + "\n"));
        }
        return codeHashes[own] = hash.GetHashAndReset();
    }

    static string cacheRoot()
    {
        if (OperatingSystem.IsWindows()) return Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData);
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        if (OperatingSystem.IsMacOS()) return Path.Combine(home, "Library", "Caches");
        return Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } set ? set : Path.Combine(home, ".cache");
    }
}
