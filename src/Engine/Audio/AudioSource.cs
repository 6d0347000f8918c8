namespace Engine;

/// <summary>
/// Plays one sound. It is playing from the call of <see cref="play"/> until the clip's end, with or without a
/// device, and silent while its object is inactive. It never starts by itself.
/// </summary>
public sealed class AudioSource : Component, IDisable
{
    int handle;
    bool started;
    double endsAt;

    public Sound? Clip
    {
        get;
        set
        {
            field = value;
            if (value != null) World.Current.Audio?.prepare(value);
        }
    }

    public bool Loop { get; set; }

    /// <summary>Each play is up to this part higher or lower: the same sound a thousand times would tire.</summary>
    public float PitchSpread { get; set; }

    public bool IsPlaying => started && World.Current.Time.Total < endsAt;

    public float Volume
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (IsPlaying) World.Current.Audio?.setVolume(handle, value);
        }
    } = 1;

    /// <summary>Starts the clip from its beginning, also while it plays.</summary>
    public void play()
    {
        stop();
        if (Clip == null || !Node.ActiveInHierarchy) return;
        started = true;
        var speed = PitchSpread == 0 ? 1 : 1 + World.Current.Random.nextFloat(-PitchSpread, PitchSpread);
        endsAt = Loop ? double.PositiveInfinity : World.Current.Time.Total + Clip.Seconds / speed;
        handle = World.Current.Audio?.start(Clip, Volume, Loop, speed) ?? 0;
    }

    public void stop()
    {
        if (IsPlaying) World.Current.Audio?.stop(handle);
        started = false;
    }

    public void disable() => stop();
}
