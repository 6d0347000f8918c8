using System.Buffers.Binary;
using System.Text;

namespace Assets.data.table;

/// <summary>Gives a row the value of the column that it is at. Rows name their columns for the tools that list them.</summary>
public abstract class CellReader
{
    public abstract int int32(string column);

    public abstract long int64(string column);

    public abstract bool flag(string column);

    public abstract string text(string column);

    /// <summary>The next language's form of a localised text.</summary>
    public abstract (string code, string text) translation(string column);
}

/// <summary>Reads a decrypted table from front to back.</summary>
sealed class PackedCells(byte[] data) : CellReader
{
    int position;

    public int int32() => BinaryPrimitives.ReadInt32LittleEndian(take(sizeof(int)));

    public override int int32(string column) => int32();

    public override long int64(string column) => BinaryPrimitives.ReadInt64LittleEndian(take(sizeof(long)));

    public override bool flag(string column) => take(1)[0] != 0;

    public override string text(string column) => Encoding.UTF8.GetString(take(length()));

    public override (string code, string text) translation(string column) => (text(column), text(column));

    /// <summary>Seven bits a byte, the lowest first; the high bit tells that more follow.</summary>
    int length()
    {
        var length = 0;
        for (var shift = 0; shift < 35; shift += 7)
        {
            var part = take(1)[0];
            length |= (part & 0x7F) << shift;
            if (part < 0x80) return length;
        }
        throw new InvalidDataException("A text has no valid length.");
    }

    ReadOnlySpan<byte> take(int count)
    {
        if (count < 0 || count > data.Length - position) throw new EndOfStreamException("The table ends too early.");
        position += count;
        return data.AsSpan(position - count, count);
    }
}
