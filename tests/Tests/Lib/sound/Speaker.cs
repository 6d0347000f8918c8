namespace Tests.Lib.sound;

/// <summary>Loudspeakers that write down what they are told.</summary>
sealed class Speaker : IAudioOutput
{
    /// <summary>The volume of each sound that was started and not stopped, by its handle.</summary>
    public Dictionary<int, float> Volumes { get; } = [];

    public int Started { get; private set; }

    /// <summary>Where the last one began, in seconds.</summary>
    public float From { get; private set; }

    public void prepare(Sound sound) { }

    public int start(Sound sound, float volume, bool loop, float speed = 1, float from = 0)
    {
        Volumes[++Started] = volume;
        From = from;
        return Started;
    }

    public void setVolume(int handle, float volume) => Volumes[handle] = volume;

    public void stop(int handle) => Volumes.Remove(handle);

    public bool IsPaused { get; private set; }

    public void pause(bool paused) => IsPaused = paused;
}
