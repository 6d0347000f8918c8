/*
 * Writes and reads the index of a pack as a bare run of binary values: the version, then pages,
 * files, sounds and sprites, each list behind its count. Nothing in the stream names a field or
 * gives its length, so write and read must go through the same fields in the same order and
 * widths. Sprites nest, as each carries its frames, and are handled recursively on both sides.
 */
using System.Numerics;

namespace Engine;

/// <summary>What a pack of content holds and where in its data file it lies. The packer writes it, the game reads it.</summary>
public sealed class PackIndex
{
    /// <summary>
    /// Any change to the order or width of the written fields needs a new number, or read would
    /// take old bytes for other fields.
    /// </summary>
    const int version = 3;

    /// <summary>A stretch of the data file.</summary>
    public readonly record struct Place(long Offset, int Length);

    /// <summary>
    /// A page's number is its position here, so the order must survive writing and reading.
    /// </summary>
    public List<Place> Pages { get; } = [];

    /// <summary>
    /// A path stands here once; read uses Add, which throws when the stream repeats one.
    /// </summary>
    public Dictionary<string, Place> Files { get; } = [];

    /// <summary>Seconds of each sound; its samples are the file of the same path.</summary>
    public Dictionary<string, float> Sounds { get; } = [];

    public List<Sprite> Sprites { get; } = [];

    public void write(BinaryWriter to)
    {
        to.Write(version);
        to.Write(Pages.Count);
        foreach (var page in Pages) write(to, page);
        to.Write(Files.Count);
        foreach (var (path, place) in Files)
        {
            to.Write(path);
            write(to, place);
        }
        to.Write(Sounds.Count);
        foreach (var (path, seconds) in Sounds)
        {
            to.Write(path);
            to.Write(seconds);
        }
        write(to, Sprites);
    }

    /// <summary>
    /// Builds a new index and leaves the reader open for its owner to close.
    /// </summary>
    public static PackIndex read(BinaryReader from)
    {
        // Checked before anything else, since the counts that follow mean nothing in another
        // layout.
        if (from.ReadInt32() != version) throw new InvalidDataException("the packed content belongs to another version of the game");
        var index = new PackIndex();
        for (var n = from.ReadInt32(); n > 0; n--) index.Pages.Add(readPlace(from));
        // Arguments are evaluated from left to right, so the path is read before its place, as it
        // was written.
        for (var n = from.ReadInt32(); n > 0; n--) index.Files.Add(from.ReadString(), readPlace(from));
        for (var n = from.ReadInt32(); n > 0; n--) index.Sounds.Add(from.ReadString(), from.ReadSingle());
        index.Sprites.AddRange(readSprites(from));
        return index;
    }

    static void write(BinaryWriter to, Place place)
    {
        to.Write(place.Offset);
        to.Write(place.Length);
    }

    static Place readPlace(BinaryReader from) => new(from.ReadInt64(), from.ReadInt32());

    /// <summary>
    /// Puts each sprite's frames right behind its own fields, depth first. A sprite without frames
    /// writes a count of 0, which ends the recursion.
    /// </summary>
    static void write(BinaryWriter to, IReadOnlyList<Sprite> sprites)
    {
        to.Write(sprites.Count);
        foreach (var s in sprites)
        {
            to.Write(s.Path);
            to.Write(s.Page);
            foreach (var f in (ReadOnlySpan<float>)[
                s.Region.X, s.Region.Y, s.Region.Width, s.Region.Height, s.Size.X, s.Size.Y, s.Offset.X, s.Offset.Y, s.Density,
                s.Border.Left, s.Border.Top, s.Border.Right, s.Border.Bottom, s.Overhang.Left, s.Overhang.Top, s.Overhang.Right, s.Overhang.Bottom,
                s.Pivot.X, s.Pivot.Y, s.PixelsPerUnit])
                to.Write(f);
            // One byte only, so the values of the enum must stay below 256.
            to.Write((byte)s.Middle);
            write(to, s.Frames);
        }
    }

    static Sprite[] readSprites(BinaryReader from)
    {
        var count = from.ReadInt32();
        if (count == 0) return [];
        var sprites = new Sprite[count];
        for (var i = 0; i < count; i++)
        {
            // Initialisers run in the order of the text, so these lines are the file layout: two
            // leading fields, twenty floats, one byte, then the frames. Sorting them differently
            // would break reading.
            sprites[i] = new()
            {
                Path = from.ReadString(),
                Page = from.ReadInt32(),
                Region = new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle()),
                Size = readVector(from),
                Offset = readVector(from),
                Density = from.ReadSingle(),
                Border = readBorders(from),
                Overhang = readBorders(from),
                Pivot = readVector(from),
                PixelsPerUnit = from.ReadSingle(),
                Middle = (SpriteMiddle)from.ReadByte(),
                Frames = readSprites(from),
            };
        }
        return sprites;
    }

    /// <summary>
    /// Left, top, right, bottom, as write puts them out.
    /// </summary>
    static Borders readBorders(BinaryReader from) => new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle());

    static Vector2 readVector(BinaryReader from) => new(from.ReadSingle(), from.ReadSingle());
}
