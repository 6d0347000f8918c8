namespace Assets.Lib.sound;

/// <summary>A volume in a tree: its own factors times the levels above it. All sounds below hear of a change at once.</summary>
public sealed class VolumeNode
{
    readonly List<VolumeNode> parents = [];

    public VolumeNode() => factors.anyChange += recompute;

    public event Action? changed;

    public FactorSet factors { get; } = new();

    /// <summary>What is heard, 0 to 1.</summary>
    public float level { get; private set; } = 1;

    public void addParent(VolumeNode parent)
    {
        parents.Add(parent);
        parent.changed += recompute;
        recompute();
    }

    void recompute()
    {
        var old = level;
        level = Math.Clamp(factors.product, 0, 1);
        foreach (var parent in parents) level *= parent.level;
        if (level != old) changed?.Invoke();
    }
}
