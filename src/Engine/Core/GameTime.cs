namespace Engine;

/// <summary>Counts steps and frames. Game speed, pause and slow motion belong to the game's own time scales.</summary>
public sealed class GameTime
{
    /// <summary>The length of a fixed step in seconds.</summary>
    public const float FixedStep = 0.015f;

    /// <summary>After a long frame at most this many steps are made up for; the rest of the time is dropped.</summary>
    public const int MostStepsPerFrame = 12;

    double owed;

    /// <summary>Fixed steps since the world began.</summary>
    public int Step { get; internal set; }

    public int Frame { get; internal set; }

    /// <summary>Real seconds between the last two frames.</summary>
    public float FrameTime { get; internal set; }

    /// <summary>Seconds of all frames so far.</summary>
    public double Total { get; internal set; }

    /// <summary>How far the drawn moment lies between the last step and the one before it, 0 to 1.</summary>
    public float Mix { get; private set; } = 1;

    /// <summary>How many fixed steps are due after a frame of <paramref name="seconds"/>.</summary>
    internal int advance(double seconds)
    {
        owed = Math.Min(owed + seconds, MostStepsPerFrame * (double)FixedStep);
        var steps = (int)(owed / FixedStep);
        owed -= steps * (double)FixedStep;
        Mix = (float)(owed / FixedStep);
        return steps;
    }
}
