using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// The content that the build packs beside the program. Only the index is read at once; everything else when it
/// is asked for, from any thread. One object serves all worlds of the process.
/// </summary>
public sealed class PackedContent : IContent, IDisposable
{
    public const string IndexName = "index.bin", DataName = "data.bin";

    readonly string dataFile;
    readonly SafeFileHandle data;
    readonly PackIndex index;
    readonly Dictionary<string, Sprite> sprites;

    public PackedContent(string folder)
    {
        using (var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(Path.Combine(folder, IndexName)))))
            index = PackIndex.read(reader);
        sprites = index.Sprites.ToDictionary(s => s.Path);
        dataFile = Path.Combine(folder, DataName);
        data = File.OpenHandle(dataFile);
    }

    /// <summary>The content beside the running program.</summary>
    public static PackedContent beside() => new(Path.Combine(AppContext.BaseDirectory, "content"));

    /// <summary>All paths of files and pictures, for checks and tools.</summary>
    public IEnumerable<string> Paths => index.Files.Keys.Concat(sprites.Keys);

    public int PageCount => index.Pages.Count;

    public byte[]? bytes(string path) => index.Files.TryGetValue(path, out var place) ? read(place) : null;

    public Sprite? sprite(string path) => sprites.GetValueOrDefault(path);

    public Sound? sound(string path) => index.Sounds.TryGetValue(path, out var seconds) ? new(path, seconds) : null;

    public PageReader? page(int number, bool takesBlocks = false, float pixelsPerUnit = float.MaxValue)
    {
        if ((uint)number >= (uint)index.Pages.Count) return null;
        var stream = new FileStream(dataFile, FileMode.Open, FileAccess.Read, FileShare.Read, 1 << 15);
        stream.Position = index.Pages[number].Offset;
        return new(stream, takesBlocks, pixelsPerUnit);
    }

    public void Dispose() => data.Dispose();

    byte[] read(PackIndex.Place place)
    {
        var bytes = new byte[place.Length];
        for (var done = 0; done < bytes.Length;)
        {
            var n = RandomAccess.Read(data, bytes.AsSpan(done), place.Offset + done);
            if (n == 0) throw new EndOfStreamException("the packed content is cut short");
            done += n;
        }
        return bytes;
    }
}
