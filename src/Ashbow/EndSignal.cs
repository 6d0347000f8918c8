using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Ashbow;

/// <summary>
/// Hears when the system wants the program to end: the player logs out or shuts down, or presses Ctrl+C in the
/// terminal. The loops look here, so that the world saves between two steps.
/// </summary>
sealed class EndSignal : IDisposable
{
    /// <summary>A game that doesn't end in this time hangs. A disk that has to wake up first takes half of it.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    /// <summary>A closing terminal sends the same wish several times over.</summary>
    static readonly TimeSpan echo = TimeSpan.FromSeconds(0.5);

    readonly Stopwatch sinceFirst = new();
    readonly ManualResetEventSlim ended = new();
    readonly PosixSignalRegistration[] registrations;

    public EndSignal() =>
        registrations = [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, onSignal))];

    /// <summary>Lets the world save and end if a signal came.</summary>
    public void heed(World world)
    {
        if (sinceFirst.IsRunning && !world.IsEnding) world.terminate();
    }

    public void Dispose()
    {
        ended.Set();
        foreach (var registration in registrations) registration.Dispose();
    }

    /// <summary>
    /// Runs on a thread of its own, which waits here because some systems end the program when it returns. A later
    /// signal isn't held back and ends the program at once.
    /// </summary>
    void onSignal(PosixSignalContext context)
    {
        context.Cancel = sinceFirst.Elapsed < echo;
        if (sinceFirst.IsRunning) return;
        sinceFirst.Start();
        if (!ended.Wait(patience)) Process.GetCurrentProcess().Kill();
    }
}
