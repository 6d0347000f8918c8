namespace Engine;

/// <summary>A packed sound or piece of music.</summary>
public sealed record Sound(string Path, float Seconds);

/// <summary>The machine's loudspeakers. Without a device the game runs on <see cref="AudioSource"/>'s own reckoning.</summary>
public interface IAudioOutput
{
    /// <summary>Begins to play; answers a handle for the other calls.</summary>
    int start(Sound sound, float volume, bool loop);

    void setVolume(int handle, float volume);

    void stop(int handle);
}

/// <summary>
/// Plays one sound. It is playing from the call of <see cref="play"/> until the clip's end, with or without a
/// device, and silent while its object is inactive. It never starts by itself.
/// </summary>
public sealed class AudioSource : Component, IDisable, IFrame
{
    int handle;
    float volume = 1;
    double endsAt;

    public override Phase Phase => Phase.Widget;

    public Sound? Clip { get; set; }

    public bool Loop { get; set; }

    public bool IsPlaying { get; private set; }

    public float Volume
    {
        get => volume;
        set
        {
            if (volume == value) return;
            volume = value;
            if (IsPlaying) World.Current.Audio?.setVolume(handle, value);
        }
    }

    /// <summary>Starts the clip from its beginning, also while it plays.</summary>
    public void play()
    {
        stop();
        if (Clip == null || !Node.ActiveInHierarchy) return;
        IsPlaying = true;
        endsAt = World.Current.Time.Total + Clip.Seconds;
        handle = World.Current.Audio?.start(Clip, volume, Loop) ?? 0;
    }

    public void stop()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        World.Current.Audio?.stop(handle);
    }

    public void disable() => stop();

    public void frame(float dt)
    {
        if (IsPlaying && !Loop && World.Current.Time.Total >= endsAt) IsPlaying = false;
    }
}
