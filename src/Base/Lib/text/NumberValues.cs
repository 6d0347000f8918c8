namespace Assets.Lib.text;

/// <summary>A whole number; without a format in plain digits.</summary>
public sealed class IntValue(FormatCore? core, string? format = null) : FormatValue<int>(core)
{
    protected override void show(int value) => write(value.ToString(format));
}

/// <inheritdoc cref="IntValue"/>
public sealed class LongValue(FormatCore? core, string? format = null) : FormatValue<long>(core)
{
    protected override void show(long value) => write(value.ToString(format));
}

/// <summary>A number of bytes.</summary>
public sealed class ByteSizeValue(FormatCore? core, int decimals) : FormatValue<long>(core)
{
    protected override void show(long value) => write(ByteSizeFormat.formatBytes(value, decimals));
}

/// <summary>Thousandths with at most so many decimals.</summary>
public sealed class MilliValue(FormatCore? core, int decimals) : FormatValue<long>(core)
{
    protected override void show(long value) => write(MilliFormat.formatMilli(value, decimals));
}

/// <summary>Thousandths followed by the unit of <see cref="format"/>.</summary>
public sealed class IntDisplay(FormatCore? core, string? unit = null) : FormatValue<int>(core)
{
    public MilliUnitFormat format { get; } = new() { unit = unit };

    protected override void show(int value) => write(format.formatMilliUnit(value));
}

/// <summary>A chance in billionths, shown in percent.</summary>
public sealed class PerBillionValue(FormatCore? core) : FormatValue<long>(core)
{
    public void setPerMille(int value) => set(value * 1_000_000L);

    protected override void show(long value) => write(PercentFormat.perBillion(value));
}

/// <summary>A count that ends in "99+" above its limit.</summary>
public sealed class CappedIntValue(FormatCore? core, int limit) : FormatValue<int>(core)
{
    int shown;
    bool capped;

    protected override void show(int value)
    {
        var over = value > limit;
        var number = over ? limit : value;
        if (written && over == capped && number == shown) return;
        capped = over;
        shown = number;
        write(over ? $"{number}+" : number.ToString());
    }
}
