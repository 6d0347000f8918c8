namespace Assets.Lib.tool;

/// <summary>Factors whose product counts: time scales, speeds, volumes.</summary>
public sealed class FactorSet : ModifierSet<float>
{
    /// <summary>1 while the set is empty.</summary>
    public float product { get; private set; } = 1;

    protected override void onAnyChange()
    {
        product = 1;
        foreach (var (_, factor) in entries) product *= factor;
    }
}

/// <summary>On while at least one source holds it.</summary>
public sealed class FlagSet : ModifierSet<bool>
{
    public bool isSet => count > 0;

    public bool isEmpty => count == 0;

    public int hold() => add(true);

    public bool release(int handle) => remove(handle);

    public bool release(ref int handle) => remove(ref handle);
}
