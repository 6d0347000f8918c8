namespace Assets.Lib.time;

/// <summary>Whose clock decides when a wait is over.</summary>
public enum TimeSource { game_server = 1, client = 2 }

/// <summary>The clock that waits trust. The game always runs with the server's.</summary>
public static class TimeConfig
{
    static readonly WorldValue<TimeSource> current = new(static () => TimeSource.game_server);

    public static TimeSource source
    {
        get => current.Value;
        set => current.Value = value;
    }

    internal static bool trustsServer => source == TimeSource.game_server;
}
