namespace Engine;

// A notice that some systems give before they end programs.
public sealed partial class World
{
    /// <summary>The device runs short of memory: caches should let go of what they can load again.</summary>
    public event Action? MemoryLow;

    /// <summary>Called by the program when its system gives the notice.</summary>
    public void memoryLow() => MemoryLow?.Invoke();
}
