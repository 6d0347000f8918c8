using System.Buffers.Binary;

namespace Engine;

/// <summary>Unpacks a sound frame by frame, always to left and right in turn.</summary>
public sealed class QoaReader
{
    /// <summary>Most samples of a channel in one frame.</summary>
    public const int FrameLength = 5120;

    const int start = 8;

    readonly byte[] data;
    int at = start;

    public QoaReader(byte[] data)
    {
        if (data.Length < start + Qoa.HeaderSize || !data.AsSpan(0, 4).SequenceEqual("qoaf"u8)) throw new InvalidDataException("not a packed sound");
        this.data = data;
        Length = BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(4));
        Channels = data[start];
        Rate = (int)(BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(start)) & 0xFFFFFF);
        if (Channels is not (1 or 2)) throw new InvalidDataException("the sound has too many channels");
    }

    /// <summary>Samples of each channel.</summary>
    public int Length { get; }

    public int Channels { get; }

    /// <summary>Samples a second.</summary>
    public int Rate { get; }

    public void rewind() => at = start;

    /// <summary>Goes to the frame that holds this sample of a channel.</summary>
    public void seek(int sample)
    {
        rewind();
        for (; at + Qoa.HeaderSize <= data.Length; sample -= FrameLength)
        {
            var head = BinaryPrimitives.ReadUInt64BigEndian(data.AsSpan(at));
            if (sample < (int)(head >> 16 & 0xFFFF)) return;
            at += (int)(head & 0xFFFF);
        }
        rewind();
    }

    /// <summary>The next frame; answers how many numbers it wrote, 0 at the end. The target holds two full channels.</summary>
    public int read(Span<short> into)
    {
        if (at + Qoa.HeaderSize > data.Length) return 0;
        var head = BinaryPrimitives.ReadUInt64BigEndian(data.AsSpan(at));
        var count = (int)(head >> 16 & 0xFFFF);
        var slices = (count + Qoa.SliceLength - 1) / Qoa.SliceLength;
        var size = Qoa.HeaderSize + Channels * (16 + slices * 8);
        if ((int)(head >> 56) != Channels || count > FrameLength || at + size > data.Length) throw new InvalidDataException("the packed sound is damaged");
        for (var c = 0; c < Channels; c++)
        {
            var state = new Qoa.Predictor();
            state.read(data.AsSpan(at + Qoa.HeaderSize + c * 16));
            var slice = at + Qoa.HeaderSize + Channels * 16 + c * 8;
            for (var i = 0; i < count; slice += Channels * 8)
            {
                var bits = BinaryPrimitives.ReadUInt64BigEndian(data.AsSpan(slice));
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
        at += size;
        return count * 2;
    }

    /// <summary>The whole sound.</summary>
    public short[] readAll()
    {
        var all = new short[Length * 2];
        var frame = new short[FrameLength * 2];
        rewind();
        for (int done = 0, n; done < all.Length && (n = read(frame)) > 0; done += n) frame.AsSpan(0, Math.Min(n, all.Length - done)).CopyTo(all.AsSpan(done));
        return all;
    }
}
