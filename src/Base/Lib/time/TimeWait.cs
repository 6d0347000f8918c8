namespace Assets.Lib.time;

/// <summary>
/// A countdown in real time that goes on while the program is closed. Only the server's clock ends it, so
/// moving the device clock doesn't help. Its owner must call <see cref="check"/> in every update.
/// </summary>
public sealed class TimeWait : TimeRecorder
{
    /// <summary>A device clock that shows less than this counts as run out.</summary>
    const long almostOver = 10 * TimeSpan.TicksPerMillisecond;
    const long clearlyEarly = 10 * TimeSpan.TicksPerSecond;
    const long freshMs = 5000;

    readonly MaskedLong length = new(0);

    /// <summary>Ticks, 0 when nothing was started.</summary>
    public long duration => length.get();

    public bool isStarted => duration > 0 && (isWaitingServer || startValue > 0);

    public bool isRunning => duration > 0 && (isWaitingServer || (startValue > 0 && elapsedTicks < duration));

    public bool isFinished => duration > 0 && !isWaitingServer && startValue > 0 && elapsedTicks >= duration;

    /// <summary>On the clock that counts.</summary>
    public long remainingTicks => startValue == 0 ? duration : Math.Max(0, duration - elapsedTicks);

    /// <summary>On the device clock: for showing only.</summary>
    public long remainingLocalTicks => localStart == 0 ? duration : Math.Max(0, duration - localElapsedTicks);

    public long remainingLocalMs => TimeUnits.ticksToMs(remainingLocalTicks);

    public long localEndTicks => localStart == 0 ? 0 : localStart + duration;

    public bool startWait(long duration, bool resetFirst)
    {
        if (duration <= 0) return false;
        if (resetFirst) reset();
        length.set(duration);
        start();
        return true;
    }

    public bool changeDuration(long duration)
    {
        if (!isStarted || duration == this.duration) return false;
        length.set(duration);
        return check();
    }

    /// <summary>
    /// Finds moved clocks and asks for a fresh server time when the wait seems to be over. False when the wait
    /// isn't running or still has no start.
    /// </summary>
    public bool check()
    {
        if (isWaitingServer || !isRunning) return false;
        if (duration < remainingTicks)
        {
            Log.warning("rt>wt");
            start();
        }
        else if (localElapsedTicks < 0) resyncLocal();
        else if (TimeConfig.trustsServer && remainingLocalTicks < almostOver)
        {
            var hub = ServerTimeHub.Inst;
            var deviceRunsAhead = hub.serverTime > 0 && hub.maxAgeMs <= freshMs &&
                                  remainingLocalTicks == 0 && remainingTicks >= clearlyEarly;
            if (deviceRunsAhead) resyncLocal();
            else hub.requestSync();
        }
        return true;
    }

    public override void reset()
    {
        base.reset();
        length.set(0);
    }

    public override void write(BinaryWriter writer)
    {
        base.write(writer);
        writer.Write(duration);
    }

    public override void read(BinaryReader reader)
    {
        base.read(reader);
        length.set(reader.ReadInt64());
    }

    /// <summary>Becomes the same wait as another, its duration included.</summary>
    internal void takeOver(TimeWait other)
    {
        copyFrom(other);
        length.set(other.duration);
    }
}
