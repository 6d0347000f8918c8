using System.Diagnostics.Tracing;
using System.Globalization;

namespace Bench;

/// <summary>
/// Plays a saved game without drawing and tells of each frame that takes much of the processor, with what it allocated most of:
/// <c>dotnet run -c Release --project bench -- frames SAVE.ccd MINUTES</c>. A place begins with some, while it is built.
/// </summary>
static class LongFrames
{
    const double mostMilliseconds = 3;

    public static int run(string save, string minutes)
    {
        using var game = new SavedGame(save);
        using var content = PackedContent.beside();
        using var allocations = new Allocations();
        using var world = game.start(content);
        var lengths = new List<double>();
        for (var end = 60 * double.Parse(minutes, CultureInfo.InvariantCulture); world.Time.Total < end;)
        {
            allocations.forget();
            var (start, bytes, collections) = (Environment.CpuUsage.TotalTime, GC.GetAllocatedBytesForCurrentThread(), GC.CollectionCount(0));
            world.stepAndFrame();
            var time = (Environment.CpuUsage.TotalTime - start).TotalMilliseconds;
            lengths.Add(time);
            if (time < mostMilliseconds) continue;
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            Console.WriteLine($"{world.Time.Total,8:N2} s {time,7:N1} ms {bytes >> 10,7} kB {GC.CollectionCount(0) - collections} collections  {allocations}");
        }
        lengths.Sort();
        Console.WriteLine($"{lengths.Count} frames: half below {lengths[lengths.Count / 2]:N3} ms, {lengths.Count(time => time >= mostMilliseconds)} from {mostMilliseconds} ms on, the longest {lengths[^1]:N1} ms");
        return 0;
    }

    /// <summary>Hears of every hundredth kilobyte or so, and what it was for.</summary>
    sealed class Allocations : EventListener
    {
        const int gcKeyword = 1;

        readonly List<string> types = [];

        public void forget()
        {
            lock (types) types.Clear();
        }

        public override string ToString()
        {
            lock (types) return string.Join(", ", types);
        }

        protected override void OnEventSourceCreated(EventSource source)
        {
            if (source.Name == "Microsoft-Windows-DotNETRuntime") EnableEvents(source, EventLevel.Verbose, (EventKeywords)gcKeyword);
        }

        protected override void OnEventWritten(EventWrittenEventArgs data)
        {
            if (data.EventName?.StartsWith("GCAllocationTick") != true || data.PayloadNames?.IndexOf("TypeName") is not (>= 0 and var at)) return;
            lock (types) types.Add((string)data.Payload![at]!);
        }
    }
}
