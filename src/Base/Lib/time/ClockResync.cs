namespace Assets.Lib.time;

/// <summary>
/// Sets a start on the device clock anew from a fresh server time, so that both clocks show the same time
/// elapsed. Needed after the player moved the device clock.
/// </summary>
public sealed class ClockResync
{
    readonly ServerStart own = new();
    TimeStamp? target;
    ServerStart? source;
    long expectedStart;

    public ClockResync() => own.received += onTime;

    public bool isRunning => own.waiting;

    public bool begin(TimeStamp target, ServerStart source)
    {
        if (own.waiting || source.waiting || source.value <= 0) return false;
        this.target = target;
        this.source = source;
        expectedStart = source.value;
        own.beginWait();
        return true;
    }

    void onTime(long ticks)
    {
        // Meanwhile the owner may have started again; its new start is right already.
        if (target == null || source is not { waiting: false, value: > 0 } || source.value != expectedStart) return;
        target.set(TimeUnits.nowTicks - (own.value - source.value));
        target = null;
        source = null;
        expectedStart = 0;
    }
}
