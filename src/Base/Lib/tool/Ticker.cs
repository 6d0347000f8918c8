namespace Assets.Lib.tool;

/// <summary>
/// Raises a tick each time an interval has passed. It has no clock: its owner passes its own time steps, so that
/// slow motion and pause apply.
/// </summary>
public class Ticker(float interval = 0)
{
    /// <summary>What a very long step leaves over is worked off by later updates.</summary>
    const int MostTicksPerUpdate = 100;

    /// <summary>In the first update, and again for as long as no time has passed.</summary>
    public event Action? began;

    public event Action? ticked;

    public event Action? resetDone;

    /// <summary>Seconds per tick; 0 or less for a tick in each update.</summary>
    public float interval { get; set; } = interval;

    /// <summary>Seconds towards the next tick.</summary>
    public float elapsed { get; private set; }

    /// <summary>Ticks since the last reset.</summary>
    public int count { get; private set; }

    /// <summary>Time factor; 0 pauses. A reset puts it back to 1.</summary>
    public float speed { get; private set; } = 1;

    public void setSpeed(float factor) => speed = MathF.Max(0, factor);

    public void update(float dt)
    {
        if (count == 0 && elapsed == 0)
        {
            onBegin();
            began?.Invoke();
        }
        if (speed == 0) return;
        elapsed += speed * dt;
        if (interval <= 0)
        {
            tick();
            return;
        }
        for (var i = 0; i < MostTicksPerUpdate && elapsed >= interval; i++)
        {
            elapsed -= interval;
            tick();
        }
    }

    public void reset()
    {
        elapsed = 0;
        count = 0;
        speed = 1;
        onReset();
        resetDone?.Invoke();
    }

    protected virtual void onTick() { }

    protected virtual void onReset() { }

    protected virtual void onBegin() { }

    void tick()
    {
        if (count < int.MaxValue) count++;
        onTick();
        ticked?.Invoke();
    }
}
