namespace Assets.Lib.time;

/// <summary>
/// Ticks of 100 nanoseconds and what they are in other units; reads the device clock and the server clock.
/// Integer conversions truncate.
/// </summary>
public static class TimeUnits
{
    const long ms = TimeSpan.TicksPerMillisecond;
    const long sec = TimeSpan.TicksPerSecond;
    const long min = TimeSpan.TicksPerMinute;
    const long hour = TimeSpan.TicksPerHour;
    const long day = TimeSpan.TicksPerDay;

    /// <summary>The device's local date and time. The player can move it.</summary>
    public static long nowTicks => World.Current.Clock.Local();

    /// <summary>The last server time received, 0 when none is known. It stands still between two answers.</summary>
    public static long serverNowTicks => ServerTimeHub.Inst.serverTime;

    public static long ticksToMs(long ticks) => ticks / ms;
    public static long ticksToSec(long ticks) => ticks / sec;
    public static long ticksToMin(long ticks) => ticks / min;
    public static long ticksToHour(long ticks) => ticks / hour;
    public static long ticksToDay(long ticks) => ticks / day;

    public static long msToTicks(long value) => value * ms;
    public static long secToTicks(long value) => value * sec;
    public static long secToTicks(float value) => (long)(value * sec);
    public static long minToTicks(long value) => value * min;
    public static long hourToTicks(long value) => value * hour;
    public static long dayToTicks(long value) => value * day;

    public static long secToMs(long value) => value * (sec / ms);
    public static long minToMs(long value) => value * (min / ms);
    public static long hourToMs(long value) => value * (hour / ms);
    public static long dayToMs(long value) => value * (day / ms);
    public static long msToDay(long value) => value / (day / ms);
    public static long minToSec(long value) => value * (min / sec);
    public static long hourToSec(long value) => value * (hour / sec);
    public static float msToSec(long value) => (float)(value * 0.001);

    // For values beyond 64 bits.
    public static BigInt msToTicks(BigInt value) => value * ms;
    public static BigInt secToTicks(BigInt value) => value * sec;
    public static BigInt minToTicks(BigInt value) => value * min;
    public static BigInt hourToTicks(BigInt value) => value * hour;

    /// <summary>The next whole second, as countdowns show it. Negative values stay.</summary>
    public static long roundUpToSecondMs(long value) => value % 1000 is > 0 and var rest ? value - rest + 1000 : value;
}
