using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// The content that the build packs beside the program. Only the index is read at once; everything else when it
/// is asked for, from any thread. One object serves all worlds of the process.
/// </summary>
public sealed class PackedContent : IContent, IDisposable
{
    public const string IndexName = "index.bin", DataName = "data.bin";

    readonly SafeFileHandle data;
    readonly PackIndex index;
    readonly Dictionary<string, Sprite> sprites;

    public PackedContent(string folder)
    {
        using (var reader = new BinaryReader(new MemoryStream(File.ReadAllBytes(Path.Combine(folder, IndexName)))))
            index = PackIndex.read(reader);
        sprites = index.Sprites.ToDictionary(s => s.Path);
        data = File.OpenHandle(Path.Combine(folder, DataName));
    }

    /// <summary>The content beside the running program.</summary>
    public static PackedContent beside() => new(Path.Combine(AppContext.BaseDirectory, "content"));

    /// <summary>All paths of files and pictures, for checks and tools.</summary>
    public IEnumerable<string> Paths => index.Files.Keys.Concat(sprites.Keys);

    public int PageCount => index.Pages.Count;

    public byte[]? bytes(string path) => index.Files.TryGetValue(path, out var place) ? read(place) : null;

    public Stream? open(string path) => index.Files.TryGetValue(path, out var place) ? open(place) : null;

    public Sprite? sprite(string path) => sprites.GetValueOrDefault(path);

    public Sound? sound(string path) => index.Sounds.TryGetValue(path, out var seconds) ? new(path, seconds) : null;

    public PageReader? page(int number, bool takesBlocks = false, float pixelsPerUnit = float.MaxValue) =>
        (uint)number < (uint)index.Pages.Count ? new(open(index.Pages[number]), takesBlocks, pixelsPerUnit) : null;

    public void Dispose() => data.Dispose();

    FilePart open(PackIndex.Place place) => new(data, place.Offset, place.Length);

    byte[] read(PackIndex.Place place)
    {
        var bytes = new byte[place.Length];
        using var part = open(place);
        part.ReadExactly(bytes);
        return bytes;
    }
}
