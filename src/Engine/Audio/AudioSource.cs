namespace Engine;

/// <summary>
/// Plays one sound. It is playing from the call of <see cref="play"/> until the clip's end, with or without a
/// device, and silent while its object is inactive. It never starts by itself.
/// </summary>
public sealed class AudioSource : Component, IDisable
{
    int handle;
    bool started;
    double beganAt, endsAt;
    float place;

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

    /// <summary>It remembers where it was stopped, and goes on from there. For music, which nobody wants to hear from its beginning again and again.</summary>
    public bool GoesOn { get; set; }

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

    /// <summary>Starts the clip, also while it plays.</summary>
    public void play()
    {
        stop();
        if (Clip == null || !Node.ActiveInHierarchy) return;
        started = true;
        var speed = PitchSpread == 0 ? 1 : 1 + World.Current.Random.nextFloat(-PitchSpread, PitchSpread);
        beganAt = World.Current.Time.Total - place;
        endsAt = Loop ? double.PositiveInfinity : beganAt + Clip.Seconds / speed;
        handle = World.Current.Audio?.start(Clip, Volume, Loop, speed, place) ?? 0;
    }

    public void stop()
    {
        if (IsPlaying)
        {
            World.Current.Audio?.stop(handle);
            if (GoesOn) place = (float)((World.Current.Time.Total - beganAt) % Clip!.Seconds);
        }
        started = false;
    }

    public void disable() => stop();
}
