namespace Assets.Lib.time;

/// <summary>Merges the times of all sources into one server time: the greatest.</summary>
public sealed class ServerTimeHub : Singleton<ServerTimeHub>
{
    readonly List<IServerTimeSource> all = [];
    readonly MaskedLong merged = new(0);

    /// <summary>Raised with the merged time whenever a source received one.</summary>
    public event Action<long>? time;

    /// <summary>Raised when no source has a time any more.</summary>
    public event Action? lost;

    public IReadOnlyList<IServerTimeSource> sources => all;

    /// <summary>Ticks, 0 when unknown. It doesn't move between two answers.</summary>
    public long serverTime => merged.get();

    public bool anySourceFree
    {
        get
        {
            foreach (var source in all)
                if (source.canRequest) return true;
            return false;
        }
    }

    public long maxAgeMs
    {
        get
        {
            var most = 0L;
            foreach (var source in all) most = Math.Max(most, source.ageMs);
            return most;
        }
    }

    public long maxSourceTime
    {
        get
        {
            var most = 0L;
            foreach (var source in all) most = Math.Max(most, source.time);
            return most;
        }
    }

    public bool addSource(IServerTimeSource? source)
    {
        if (source == null || all.Contains(source)) return false;
        all.Add(source);
        source.timeReceived += onSourceTime;
        source.failed += onSourceFailed;
        source.requestSync();
        return true;
    }

    public bool removeSource(IServerTimeSource? source)
    {
        if (source == null || !all.Remove(source)) return false;
        source.timeReceived -= onSourceTime;
        source.failed -= onSourceFailed;
        return true;
    }

    /// <summary>Sets the merged time without telling anybody.</summary>
    public void setServerTime(long ticks) => merged.set(ticks);

    public void requestSync()
    {
        foreach (var source in all) source.requestSync();
    }

    /// <summary>True when at least one source could ask.</summary>
    public bool sendNow()
    {
        var sent = false;
        foreach (var source in all) sent |= source.sendNow();
        return sent;
    }

    void onSourceTime(IServerTimeSource source, long ticks) => refresh(false);

    void onSourceFailed(IServerTimeSource source) => refresh(true);

    void refresh(bool onlyIfNewer)
    {
        var newest = maxSourceTime;
        if (newest == 0)
        {
            merged.set(0);
            lost?.Invoke();
            return;
        }
        if (newest > serverTime) merged.set(newest);
        else if (onlyIfNewer) return;
        time?.Invoke(serverTime);
    }
}
