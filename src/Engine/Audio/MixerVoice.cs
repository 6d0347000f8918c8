namespace Engine;

/// <summary>One sound that plays: kept samples, or a stream that is unpacked piece by piece.</summary>
sealed class MixerVoice
{
    /// <summary>Music fades so many times more slowly than an effect.</summary>
    const float musicBreath = 12;

    short[] piece = [];
    short[]? streamed;
    QoaReader? stream;
    int at, length;
    float gain, speed, between;

    public int Handle { get; private set; }

    public bool Loops { get; private set; }

    public float Volume { get; set; }

    public bool IsEnding { get; private set; }

    public void begin(int handle, short[]? samples, QoaReader? source, float volume, bool loops, float playSpeed)
    {
        (Handle, Loops, Volume, IsEnding) = (handle, loops, volume, false);
        stream = source;
        piece = samples ?? (streamed ??= new short[QoaReader.FrameLength * 2]);
        length = samples?.Length ?? 0;
        (at, between, speed) = (0, 0, source == null ? playSpeed : 1);
        // A short sound needs its sharp beginning; music comes out of its own middle.
        gain = loops ? 0 : volume;
    }

    /// <summary>Fades out quickly; music takes a breath, so that no tune is chopped when its scene ends.</summary>
    public void end()
    {
        IsEnding = true;
        Volume = 0;
    }

    /// <summary>Adds the next stretch; false when the sound has ended.</summary>
    public bool mix(Span<float> output, float glide)
    {
        const float scale = 1f / 32768;
        if (IsEnding && Loops) glide /= musicBreath;
        for (var i = 0; i + 1 < output.Length; i += 2)
        {
            if (at >= length && !goOn()) return false;
            gain += (Volume - gain) * glide;
            var next = at + 2 < length ? at + 2 : at;
            output[i] += (piece[at] + (piece[next] - piece[at]) * between) * scale * gain;
            output[i + 1] += (piece[at + 1] + (piece[next + 1] - piece[at + 1]) * between) * scale * gain;
            between += speed;
            var steps = (int)between;
            between -= steps;
            at += steps * 2;
        }
        return !IsEnding || gain > 1e-4f;
    }

    bool goOn()
    {
        at = 0;
        if (stream == null) return Loops && length > 0;
        length = stream.read(piece);
        if (length > 0) return true;
        if (!Loops) return false;
        stream.rewind();
        length = stream.read(piece);
        return length > 0;
    }
}
