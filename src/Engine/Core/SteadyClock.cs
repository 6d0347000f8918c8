using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The system's count of time since the machine started. Unlike the runtime's own it goes on while the machine
/// sleeps, so that what takes hours is done after a night with a closed lid.
/// </summary>
static partial class SteadyClock
{
    // Numbers of the clocks that count sleep; each system has its own.
    const int linuxBootTime = 7, macMonotonic = 6;

    public static long ticks()
    {
        if (OperatingSystem.IsWindows()) return (long)GetTickCount64() * TimeSpan.TicksPerMillisecond;
        var clock = OperatingSystem.IsMacOS() ? macMonotonic : linuxBootTime;
        if (clock_gettime(clock, out var time) != 0) throw new PlatformNotSupportedException("The system has no steady clock.");
        return time.Seconds * TimeSpan.TicksPerSecond + time.Nanoseconds / TimeSpan.NanosecondsPerTick;
    }

    [LibraryImport("kernel32")]
    private static partial ulong GetTickCount64();

    [LibraryImport("libc")]
    private static partial int clock_gettime(int clock, out Moment time);

    readonly struct Moment
    {
        public readonly nint Seconds, Nanoseconds;
    }
}
