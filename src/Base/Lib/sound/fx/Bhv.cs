namespace Assets.Lib.sound.fx;

/// <summary>An effect sound. Its group reads these settings from the template.</summary>
public sealed class Bhv : SoundBhv
{
    public string GroupName { get; init; } = "";

    /// <summary>Several can be heard at once; otherwise each play breaks off the last.</summary>
    public bool UsePool { get; init; }

    /// <summary>Objects that the pool begins with.</summary>
    public int ReserveCount { get; init; } = 1;

    /// <summary>Least seconds between two plays.</summary>
    public float IntervalTime { get; init; }
}
