namespace Assets.Lib.time;

/// <summary>Something that fetches the time from a server.</summary>
public interface IServerTimeSource
{
    /// <summary>Raised with each time that arrives.</summary>
    event Action<IServerTimeSource, long>? timeReceived;

    event Action<IServerTimeSource>? failed;

    string name { get; }

    /// <summary>The last time received in ticks, 0 when there is none.</summary>
    long time { get; }

    /// <summary>Milliseconds since <see cref="time"/> was last set.</summary>
    long ageMs { get; }

    /// <summary>Whether a request could leave now.</summary>
    bool canRequest { get; }

    /// <summary>Asks for a new time as soon as possible.</summary>
    void requestSync();

    /// <summary>Asks now; false when no request could leave.</summary>
    bool sendNow();
}
