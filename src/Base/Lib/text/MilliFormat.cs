namespace Assets.Lib.text;

/// <summary>Values kept in thousandths, with as many decimals as they need: 1230 reads 1.23.</summary>
public static class MilliFormat
{
    /// <summary>A digit behind the last allowed decimal is passed over: 1005 with one decimal reads 1.</summary>
    public static string formatMilli(long value, int maxDecimals)
    {
        if (value % 10 > 0 && maxDecimals >= 3) return (value * 0.001f).ToString("F3");
        if (value / 10 % 10 > 0 && maxDecimals >= 2) return (value * 0.001f).ToString("F2");
        if (value / 100 % 10 > 0 && maxDecimals >= 1) return (value * 0.001f).ToString("F1");
        return (value / 1000).ToString();
    }
}

/// <summary>Values in thousandths followed by a unit; an object of it keeps the unit.</summary>
public sealed class MilliUnitFormat
{
    public string? unit { get; set; }

    public string formatMilliUnit(int value) => formatMilliUnit(value, unit);

    public static string formatMilliUnit(int value, string? unit) => format(value, unit);

    /// <summary>A bonus as the factor that it makes: 500 reads 1.5.</summary>
    public static string formatFactor(int value, string? unit) => format(value + 1000L, unit);

    /// <summary>The same for a bonus in millionths.</summary>
    public static string formatFactorPerMillion(int value, string? unit) => format((value + 1_000_000L) / 1000, unit);

    static string format(long value, string? unit) => MilliFormat.formatMilli(value, 3) + unit;
}
