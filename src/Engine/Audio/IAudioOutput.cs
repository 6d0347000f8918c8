namespace Engine;

/// <summary>A packed sound or piece of music.</summary>
public sealed record Sound(string Path, float Seconds);

/// <summary>The machine's loudspeakers. Without a device the game runs on <see cref="AudioSource"/>'s own reckoning.</summary>
public interface IAudioOutput
{
    /// <summary>Loads a sound that will soon be played, so that its start takes no time.</summary>
    void prepare(Sound sound);

    /// <summary>Begins to play; answers a handle for the other calls, which ignore one whose sound has ended.</summary>
    /// <param name="sound">Short, or music.</param>
    /// <param name="volume">0 to 1.</param>
    /// <param name="loop">It plays until it is stopped.</param>
    /// <param name="speed">Faster is also higher; only for short sounds.</param>
    /// <param name="from">Seconds after its beginning; only for music.</param>
    int start(Sound sound, float volume, bool loop, float speed = 1, float from = 0);

    void setVolume(int handle, float volume);

    void stop(int handle);

    /// <summary>Everything falls silent and later goes on from the same place.</summary>
    void pause(bool paused);
}
