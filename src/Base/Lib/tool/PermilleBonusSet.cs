namespace Assets.Lib.tool;

/// <summary>Bonuses or reductions in thousandths that apply one after another.</summary>
public sealed class PermilleBonusSet : ModifierSet<int>
{
    /// <summary>Two bonuses of 100 turn 1000 into 1210.</summary>
    public BigInt applyBonus(BigInt value)
    {
        foreach (var (_, bonus) in entries) value += value * bonus / 1000;
        return value;
    }

    /// <summary>Two reductions of 500 turn 1000 into 250; one of 1000 or more leaves 0.</summary>
    public BigInt applyReduction(BigInt value)
    {
        foreach (var (_, reduction) in entries)
        {
            if (reduction > 999) return 0;
            if (reduction > 0) value = value * (1000 - reduction) / 1000;
        }
        return value;
    }

    public int applyReduction(int value) => applyReduction((BigInt)value).clampToInt32();
}
