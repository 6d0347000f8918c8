using Assets.Lib.time;

namespace Tests.Lib.time;

/// <summary>A time server whose answers the test gives by hand, together with the two clocks.</summary>
sealed class TimeServer : IServerTimeSource
{
    static readonly long start = new DateTime(2026, 3, 1, 12, 0, 0).Ticks;

    /// <summary>What the device's clock shows ahead of the real time.</summary>
    public long DeviceAhead;
    long passed;
    long answeredAt;

    public TimeServer()
    {
        World.Current.Clock.Local = () => start + TimeSpan.TicksPerHour * 9 + passed + DeviceAhead;
        ServerTimeHub.Inst.addSource(this);
    }

    public event Action<IServerTimeSource, long>? timeReceived;
    public event Action<IServerTimeSource>? failed;

    public int Requests { get; private set; }

    public string name => "test";
    public long time { get; set; }
    public long ageMs => TimeUnits.ticksToMs(passed - answeredAt);
    public bool canRequest { get; set; } = true;

    public void requestSync() => Requests++;

    public bool sendNow()
    {
        Requests++;
        return true;
    }

    /// <summary>Lets time pass, then the server answers.</summary>
    public void pass(TimeSpan span, bool answers = true)
    {
        passed += span.Ticks;
        if (answers) answer(start + passed);
    }

    public void answer(long ticks)
    {
        time = ticks;
        answeredAt = passed;
        timeReceived?.Invoke(this, ticks);
    }

    public void fail()
    {
        time = 0;
        failed?.Invoke(this);
    }
}
