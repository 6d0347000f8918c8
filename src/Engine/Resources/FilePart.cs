using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>
/// Reads a part of a file that stays open, so that an update that replaces the file under a running game changes
/// nothing. Several threads may each read their own part.
/// </summary>
sealed class FilePart(SafeFileHandle file, long start, int length) : Stream
{
    int done;

    public override bool CanRead => true;

    public override bool CanSeek => true;

    public override bool CanWrite => false;

    public override long Length => length;

    public override long Position { get => done; set => done = (int)Math.Clamp(value, 0, length); }

    public override int Read(Span<byte> buffer)
    {
        var read = RandomAccess.Read(file, buffer[..Math.Min(buffer.Length, length - done)], start + done);
        done += read;
        return read;
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    public override void Flush() { }

    public override long Seek(long offset, SeekOrigin origin) => Position = offset + origin switch
    {
        SeekOrigin.Begin => 0,
        SeekOrigin.Current => done,
        _ => length,
    };

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();
}
