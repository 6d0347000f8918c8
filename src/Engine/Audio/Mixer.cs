namespace Engine;

/// <summary>
/// Mixes all that plays into one stream. The game's thread starts and stops sounds; the device's thread calls
/// <see cref="read"/>. Every change of volume is a short glide, since a jump would click.
/// </summary>
/// <param name="open">Gives a packed sound by its path.</param>
public sealed class Mixer(Func<string, Stream?> open) : IAudioOutput
{
    /// <summary>Stereo frames a second.</summary>
    public const int Rate = 44100;

    /// <summary>More at once are only noise: the oldest gives way.</summary>
    public const int MostSounds = 32;

    /// <summary>Longer ones are unpacked while they play.</summary>
    const float longestKept = 8;

    /// <summary>The part of the way to its new volume that a sound makes in a frame: two thirds in eight milliseconds.</summary>
    const float glide = 1 / (0.008f * Rate);

    const float silence = 1e-4f;

    readonly Lock gate = new();
    readonly Dictionary<string, short[]?> kept = [];
    readonly List<MixerVoice> voices = new(MostSounds * 2);
    readonly Stack<MixerVoice> spare = new();
    int lastHandle;

    /// <summary>Sounds that began since the device last asked for some. It may be gone, or asleep.</summary>
    int unheard;

    bool isPaused;
    float master = 1;

    public void prepare(Sound sound)
    {
        if (sound.Seconds <= longestKept) samplesOf(sound);
    }

    public int start(Sound sound, float volume, bool loop, float speed = 1, float from = 0)
    {
        var samples = sound.Seconds <= longestKept ? samplesOf(sound) : null;
        var stream = sound.Seconds > longestKept && open(sound.Path) is { } packed ? new QoaReader(packed) : null;
        if (samples == null && stream == null) return 0;
        if (from > 0) stream?.seek((int)(from * Rate));
        lock (gate)
        {
            makeRoom();
            var voice = spare.TryPop(out var free) ? free : new();
            voice.begin(++lastHandle, samples, stream, volume, loop, speed);
            voices.Add(voice);
            return lastHandle;
        }
    }

    public void setVolume(int handle, float volume)
    {
        lock (gate)
            if (find(handle) is { } voice) voice.Volume = volume;
    }

    public void stop(int handle)
    {
        lock (gate) find(handle)?.end();
    }

    public void pause(bool paused)
    {
        lock (gate) isPaused = paused;
    }

    /// <summary>The next stretch of sound: left and right in turn.</summary>
    public void read(Span<float> output)
    {
        output.Clear();
        lock (gate)
        {
            unheard = 0;
            var target = isPaused ? 0f : 1f;
            if (isPaused && master < silence) return;
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                if (voices[i].mix(output, glide)) continue;
                spare.Push(voices[i]);
                voices.RemoveAt(i);
            }
            for (var i = 0; i + 1 < output.Length; i += 2)
            {
                master += (target - master) * glide;
                output[i] = soften(output[i] * master);
                output[i + 1] = soften(output[i + 1] * master);
            }
        }
    }

    /// <summary>Many loud sounds together are pressed below full scale, where the device would cut them off.</summary>
    static float soften(float x)
    {
        const float knee = 0.8f;
        var size = MathF.Abs(x);
        return size <= knee ? x : MathF.CopySign(knee + (1 - knee) * MathF.Tanh((size - knee) / (1 - knee)), x);
    }

    void makeRoom()
    {
        // What nobody could hear mustn't wait for the moment when the device is back.
        if (++unheard > MostSounds) voices.RemoveAll(static voice => voice.IsEnding || !voice.Loops);
        var (playing, oldest) = (0, default(MixerVoice));
        foreach (var voice in voices)
        {
            if (voice.IsEnding) continue;
            playing++;
            if (!voice.Loops && (oldest == null || voice.Handle < oldest.Handle)) oldest = voice;
        }
        if (playing >= MostSounds) oldest?.end();
    }

    MixerVoice? find(int handle)
    {
        foreach (var voice in voices)
            if (voice.Handle == handle) return voice;
        return null;
    }

    /// <summary>Left and right in turn, also for a sound that was packed as one channel; none when it is missing.</summary>
    short[]? samplesOf(Sound sound)
    {
        if (!kept.TryGetValue(sound.Path, out var samples))
            kept[sound.Path] = samples = open(sound.Path) is { } packed ? new QoaReader(packed).readAll() : null;
        return samples;
    }
}
