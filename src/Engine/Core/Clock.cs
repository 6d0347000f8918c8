namespace Engine;

/// <summary>The device's clock, replaceable so that tests choose the time. Ticks are 100 nanoseconds.</summary>
public sealed class Clock
{
#pragma warning disable RS0030 // The one place that reads the real clock.
    /// <summary>Local time; the player can move it.</summary>
    public Func<long> Local { get; set; } = () => DateTime.Now.Ticks;

    public Func<long> Utc { get; set; } = () => DateTime.UtcNow.Ticks;

    /// <summary>Time since some fixed moment, sleep of the machine included; no setting moves it.</summary>
    public Func<long> Steady { get; set; } = SteadyClock.ticks;
#pragma warning restore RS0030
}
