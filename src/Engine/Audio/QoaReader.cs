using System.Buffers.Binary;

namespace Engine;

/// <summary>Unpacks a sound frame by frame, always to left and right in turn, and reads no further ahead.</summary>
public sealed class QoaReader
{
    /// <summary>Most samples of a channel in one frame.</summary>
    public const int FrameLength = 5120;

    const int start = 8;

    readonly Stream file;
    readonly byte[] frame;

    public QoaReader(Stream file)
    {
        this.file = file;
        Span<byte> head = stackalloc byte[start + Qoa.HeaderSize];
        if (file.ReadAtLeast(head, head.Length, throwOnEndOfStream: false) < head.Length || !head.StartsWith("qoaf"u8)) throw new InvalidDataException("not a packed sound");
        Length = BinaryPrimitives.ReadInt32BigEndian(head[4..]);
        Channels = head[start];
        Rate = (int)(BinaryPrimitives.ReadUInt32BigEndian(head[start..]) & 0xFFFFFF);
        if (Channels is not (1 or 2)) throw new InvalidDataException("the sound has too many channels");
        frame = new byte[sizeOf(FrameLength)];
        rewind();
    }

    /// <summary>Samples of each channel.</summary>
    public int Length { get; }

    public int Channels { get; }

    /// <summary>Samples a second.</summary>
    public int Rate { get; }

    public void rewind() => file.Position = start;

    /// <summary>Goes to the frame that holds this sample of a channel; behind the end, to the beginning.</summary>
    public void seek(int sample) => file.Position = start + (sample < Length ? (long)(sample / FrameLength) * frame.Length : 0);

    /// <summary>The next frame; answers how many numbers it wrote, 0 at the end. The target holds two full channels.</summary>
    public int read(Span<short> into)
    {
        var there = file.ReadAtLeast(frame, frame.Length, throwOnEndOfStream: false);
        if (there == 0) return 0;
        var head = BinaryPrimitives.ReadUInt64BigEndian(frame);
        var count = (int)(head >> 16 & 0xFFFF);
        if ((int)(head >> 56) != Channels || count > FrameLength || there < sizeOf(count)) throw new InvalidDataException("the packed sound is damaged");
        for (var c = 0; c < Channels; c++)
        {
            var state = new Qoa.Predictor();
            state.read(frame.AsSpan(Qoa.HeaderSize + c * 16));
            var slice = Qoa.HeaderSize + Channels * 16 + c * 8;
            for (var i = 0; i < count; slice += Channels * 8)
            {
                var bits = BinaryPrimitives.ReadUInt64BigEndian(frame.AsSpan(slice));
                var errors = Qoa.Errors.AsSpan((int)(bits >> 60) * 8, 8);
                for (var end = Math.Min(i + Qoa.SliceLength, count); i < end; i++, bits <<= 3)
                {
                    var error = errors[(int)(bits >> 57 & 7)];
                    var heard = Math.Clamp(state.next + error, short.MinValue, short.MaxValue);
                    state.learn(heard, error);
                    into[i * 2 + c] = (short)heard;
                }
            }
        }
        if (Channels == 1)
            for (var i = 0; i < count; i++) into[i * 2 + 1] = into[i * 2];
        return count * 2;
    }

    /// <summary>The whole sound.</summary>
    public short[] readAll()
    {
        var all = new short[Length * 2];
        var piece = new short[FrameLength * 2];
        rewind();
        for (int done = 0, n; done < all.Length && (n = read(piece)) > 0; done += n) piece.AsSpan(0, Math.Min(n, all.Length - done)).CopyTo(all.AsSpan(done));
        return all;
    }

    /// <summary>Bytes of a frame with so many samples of each channel.</summary>
    int sizeOf(int samples) => Qoa.HeaderSize + Channels * (16 + (samples + Qoa.SliceLength - 1) / Qoa.SliceLength * 8);
}
