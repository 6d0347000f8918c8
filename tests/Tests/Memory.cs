namespace Tests;

static class Memory
{
    /// <summary>
    /// Bytes that this takes when it runs so many times. The runtime itself takes some now and then while it optimises;
    /// a leak of ours shows in every round, so the least counts.
    /// </summary>
    public static long takenBy(int times, Action act)
    {
        var least = long.MaxValue;
        for (var round = 0; round < 10 && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < times; i++) act();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
