namespace Bench;

/// <summary>Something whose speed matters. What it needs is made in its constructor, outside the measured time.</summary>
abstract class Benchmark
{
    public abstract string Name { get; }

    /// <summary>The work, done once.</summary>
    public abstract void run();
}
