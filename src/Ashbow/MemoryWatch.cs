namespace Ashbow;

/// <summary>Tells the world when the machine runs short of memory, and no second time while that lasts.</summary>
sealed class MemoryWatch(World world)
{
    const double secondsBetweenLooks = 10;

    /// <summary>So much less than the limit is room again. At the limit itself it may come and go all the time.</summary>
    const double enough = 0.9;

    double nextLook;
    bool isLow;

    /// <summary>Costs nothing: the runtime measures with each of its collections, every few minutes.</summary>
    public void look(double now)
    {
        if (now < nextLook) return;
        nextLook = now + secondsBetweenLooks;
        var memory = GC.GetGCMemoryInfo();
        var wasLow = isLow;
        isLow = memory.MemoryLoadBytes > memory.HighMemoryLoadThresholdBytes * (wasLow ? enough : 1);
        if (isLow && !wasLow) world.memoryLow();
    }
}
