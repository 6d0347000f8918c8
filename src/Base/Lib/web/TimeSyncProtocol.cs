using System.Globalization;
using Assets.Lib.time;

namespace Assets.Lib.web;

/// <summary>Fetches the server's time and keeps the last one received. The time stands still in between.</summary>
public abstract class TimeSyncProtocol : JsonApi, IServerTimeSource
{
    readonly MaskedLong received = new(0);
    bool syncRequested = true;
    float retryInterval = 5;
    float retryElapsed = 5;
    int asked;

    protected TimeSyncProtocol(WebClient client) : base(client)
    {
        setTimeoutSec(5);
        setCooldown(0.1f);
        setPage("systemtime");
    }

    public event Action<IServerTimeSource, long>? timeReceived;

    public event Action<IServerTimeSource>? failed;

    public string name => client.address;

    public long time => received.get();

    public long ageMs { get; private set; }

    public void setTime(long ticks)
    {
        ageMs = 0;
        received.set(ticks);
        timeReceived?.Invoke(this, ticks);
    }

    /// <summary>Takes over a time that the server wrote in milliseconds; false, and no change, when it is none.</summary>
    public bool setTime(string? ms)
    {
        if (!long.TryParse(ms, NumberStyles.None, CultureInfo.InvariantCulture, out var value)) return false;
        if (value > TimeUnits.ticksToMs(DateTime.MaxValue.Ticks)) return false;
        setTime(TimeUnits.msToTicks(value));
        return true;
    }

    public void fail()
    {
        received.set(0);
        failed?.Invoke(this);
    }

    public void requestSync() => syncRequested = true;

    public void cancelSync() => syncRequested = false;

    /// <summary>An answer that comes after a later question is no news any more.</summary>
    public bool sendNow()
    {
        var question = asked + 1;
        if (!get(response => { if (question == asked) onResponse(response); })) return false;
        asked = question;
        return true;
    }

    /// <summary>Seconds between two attempts while no time is known.</summary>
    public TimeSyncProtocol setRetryInterval(float seconds)
    {
        retryInterval = seconds;
        return this;
    }

    public void onResponse(ApiResponse response)
    {
        if (response.success) setTime(response.data?.ToString());
        else fail();
    }

    /// <summary>Whatever is still under way was asked before the pause and tells an old time.</summary>
    public override void onResume()
    {
        base.onResume();
        setState(WebRequestState.none);
        asked++;
        if (!sendNow()) requestSync();
    }

    protected override void onUpdate(float dt)
    {
        ageMs += (int)(dt * 1000);
        if (syncRequested && canRequest)
        {
            sendNow();
            syncRequested = false;
        }
        else if (time == 0)
        {
            retryElapsed += dt;
            if (retryElapsed < retryInterval || !canRequest) return;
            retryElapsed = 0;
            sendNow();
        }
    }

    protected override void onTimeout()
    {
        base.onTimeout();
        fail();
    }
}

/// <summary>The clock that timers trust: one for each game server.</summary>
public sealed class SystemTimeProtocol : TimeSyncProtocol
{
    public SystemTimeProtocol(WebClient client) : base(client) => ServerTimeHub.Inst.addSource(this);

    public override void dispose()
    {
        base.dispose();
        ServerTimeHub.Inst.removeSource(this);
    }
}
