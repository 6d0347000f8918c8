namespace Assets.Lib.time;

/// <summary>
/// Remembers when something started on two clocks: the server's, which counts, and the device's, which only
/// makes the shown time run smoothly. Saved with the player's data.
/// </summary>
public class TimeRecorder
{
    readonly TimeStamp local = new();
    readonly ServerStart server = new();
    readonly ClockResync resync = new();

    public TimeRecorder()
    {
        server.changed += onServerStartChanged;
        server.received += onServerStartReceived;
    }

    /// <summary>The start on the clock that counts, 0 when not started.</summary>
    public long startValue => TimeConfig.trustsServer ? server.value : local.get();

    /// <summary>The start on the device clock, 0 when not started.</summary>
    public long localStart => local.get();

    /// <summary>Started, but the server hasn't told the time yet.</summary>
    public bool isWaitingServer => TimeConfig.trustsServer && server.waiting;

    /// <summary>Negative after the device clock was set back.</summary>
    public long localElapsedTicks => local.get() <= 0 ? 0 : local.elapsedTicks;

    public long localElapsedMs => TimeUnits.ticksToMs(localElapsedTicks);

    /// <summary>On the clock that counts; 0 while no server time or no start is known.</summary>
    public long elapsedTicks
    {
        get
        {
            if (!TimeConfig.trustsServer) return localElapsedTicks;
            var now = TimeUnits.serverNowTicks;
            return now <= 0 || server.value <= 0 ? 0 : now - server.value;
        }
    }

    /// <summary>Starts with the server's next answer, or at once when the device clock counts.</summary>
    public void start()
    {
        if (TimeConfig.trustsServer)
        {
            server.beginWait();
            return;
        }
        local.setNow();
        server.unsubscribe();
        server.setValue(0);
        onStarted();
    }

    public virtual void reset()
    {
        local.set(0);
        server.unsubscribe();
        server.setValue(0);
    }

    /// <summary>Moves the start on both clocks; false when there is none yet.</summary>
    public bool shiftStart(long delta)
    {
        if (isWaitingServer || startValue <= 0) return false;
        if (server.value > 0 && !server.shift(delta)) return false;
        local.set(local.get() + delta);
        return true;
    }

    /// <summary>Makes the device clock show the same time elapsed as the server's; false when that can't begin.</summary>
    public bool resyncLocal()
    {
        if (TimeConfig.trustsServer) return resync.begin(local, server);
        start();
        return true;
    }

    public void copyFrom(TimeRecorder other)
    {
        local.copyFrom(other.local);
        server.copyFrom(other.server);
    }

    public virtual void write(BinaryWriter writer)
    {
        local.write(writer);
        server.write(writer);
    }

    public virtual void read(BinaryReader reader)
    {
        local.read(reader);
        server.read(reader);
    }

    protected virtual void onStarted() { }

    void onServerStartChanged(long ticks)
    {
        if (ticks == 0 && TimeConfig.trustsServer) local.set(0);
    }

    void onServerStartReceived(long ticks)
    {
        if (!TimeConfig.trustsServer) return;
        local.setNow();
        onStarted();
    }
}
