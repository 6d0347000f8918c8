namespace Engine;

// The notice that memory runs short.
public sealed partial class World
{
    /// <summary>The device runs short of memory: caches should let go of what they can load again.</summary>
    public event Action? MemoryLow;

    /// <summary>Called by the program, which watches the machine, once each time.</summary>
    public void memoryLow() => MemoryLow?.Invoke();
}
