using System.Buffers.Binary;
using System.Security.Cryptography;
using Assets.Lib.treedata;

namespace Assets.data.user;

/// <summary>
/// What surrounds the tree in a saved game: the version before it; after it a block that a reader checks, a block
/// that it skips, and a checksum. Files without the checksum are read as well.
/// </summary>
static class SaveFrame
{
    const int blockLength = 32;
    const int checksumBytes = 32;

    /// <summary>The first number of a damaged file is hardly ever so near to ours.</summary>
    const uint versionsToCome = 100_000;

    public static void write(BinaryWriter output, uint version, Action<BinaryWriter> writeTree)
    {
        // In memory first: the checksum needs the whole, and an error in a section writes nothing at all.
        var content = new MemoryStream();
        var writer = new BinaryWriter(content);
        writer.Write(version);
        writeTree(writer);
        for (var i = 0; i < blockLength; i++) writer.Write(checkValue(i));
        for (var i = 1; i <= blockLength; i++) writer.Write(i);
        var bytes = content.ToArray();
        output.Write(bytes);
        output.Write(SHA256.HashData(bytes));
    }

    public static Root read(BinaryReader input, uint known)
    {
        var content = new MemoryStream();
        input.BaseStream.CopyTo(content);
        var version = BinaryPrimitives.ReadUInt32LittleEndian(content.GetBuffer().AsSpan(0, (int)Math.Min(content.Length, sizeof(uint))));
        if (version > known && version - known < versionsToCome) throw new NewerSaveException(version);
        content.Position = 0;
        var reader = new BinaryReader(content);
        var root = new Root(reader);
        for (var i = 0; i < blockLength; i++)
            if (reader.ReadInt32() != checkValue(i)) throw new InvalidDataException("dummy data is wrong");

        // The cipher adds less than a checksum's length, so what is as long is one.
        var end = (int)content.Position + blockLength * sizeof(int);
        var bytes = content.GetBuffer().AsSpan(0, (int)content.Length);
        if (bytes.Length >= end + checksumBytes &&
            !SHA256.HashData(bytes[..end]).AsSpan().SequenceEqual(bytes.Slice(end, checksumBytes)))
            throw new InvalidDataException("The checksum is wrong.");
        return root;
    }

    static int checkValue(int place) => int.MaxValue - place;
}
