using System.Diagnostics;

namespace Bench;

/// <summary>Measures one benchmark: warm-up, then the median of several runs, and the bytes that one call allocates.</summary>
static class Runner
{
    const int Runs = 15;
    const double SecondsPerRun = 0.02;

    public static Result measure(Benchmark benchmark)
    {
        var calls = warmUp(benchmark);
        var times = new double[Runs];
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Runs; i++) times[i] = seconds(benchmark, calls);
        var bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Array.Sort(times);
        return new(benchmark.Name, times[Runs / 2] / calls * 1e9, (double)bytes / Runs / calls);
    }

    /// <summary>Runs until the compiler has done its best, and answers how many calls fill a run.</summary>
    static int warmUp(Benchmark benchmark)
    {
        var calls = 1;
        for (var total = 0.0; total < 0.3;)
        {
            var time = seconds(benchmark, calls);
            total += time;
            if (time < SecondsPerRun) calls *= 2;
            // Optimised code replaces the first version in the background.
            Thread.Sleep(1);
        }
        return calls;
    }

    static double seconds(Benchmark benchmark, int calls)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < calls; i++) benchmark.run();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}

/// <summary>What one call costs.</summary>
readonly record struct Result(string Name, double Nanoseconds, double Bytes)
{
    public override string ToString() => $"{Name,-40}{Nanoseconds,12:N1} ns{Bytes,10:N0} B";
}
