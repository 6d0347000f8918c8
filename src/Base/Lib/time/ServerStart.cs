namespace Assets.Lib.time;

/// <summary>A start point on the server clock. It may have to wait for the server's next answer.</summary>
public sealed class ServerStart
{
    readonly MaskedLong start = new(0);

    /// <summary>Raised with the new value when <see cref="setValue"/> changed it.</summary>
    public event Action<long>? changed;

    /// <summary>Raised when the awaited server time arrived.</summary>
    public event Action<long>? received;

    /// <summary>Ticks, 0 when there is none.</summary>
    public long value => start.get();

    public bool waiting { get; private set; }

    /// <summary>Takes the next server time as the start and asks the server for one.</summary>
    public void beginWait()
    {
        subscribe();
        var hub = ServerTimeHub.Inst;
        if (!hub.anySourceFree) hub.requestSync();
        else if (!hub.sendNow()) setValue(0);
    }

    public void subscribe()
    {
        if (waiting) return;
        ServerTimeHub.Inst.time += onHubTime;
        waiting = true;
    }

    public void unsubscribe()
    {
        if (!waiting) return;
        ServerTimeHub.Inst.time -= onHubTime;
        waiting = false;
    }

    public void setValue(long ticks)
    {
        if (ticks == value) return;
        start.set(ticks);
        changed?.Invoke(ticks);
    }

    public bool shift(long delta)
    {
        if (waiting || value <= 0) return false;
        start.set(value + delta);
        return true;
    }

    public void copyFrom(ServerStart other) => start.set(other.value);

    public void write(BinaryWriter writer) => writer.Write(value);

    public void read(BinaryReader reader) => start.set(reader.ReadInt64());

    void onHubTime(long ticks)
    {
        if (!waiting) return;             // an earlier listener of the same answer ended the wait
        setValue(ticks);
        unsubscribe();
        received?.Invoke(ticks);
    }
}
