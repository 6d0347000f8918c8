namespace Assets.Lib.text;

/// <summary>Percentages kept as whole parts of a thousand, a million or a billion, with the decimals they need.</summary>
public static class PercentFormat
{
    public static string perMille(long value) => format(value, 1);

    public static string perMille(BigInt value) => format(value, 1);

    public static string perMillion(BigInt value) => format(value, 4);

    public static string perBillion(long value) => format(value, 7);

    /// <summary>A fraction of one in a format of the platform, such as "F1".</summary>
    public static string fraction(float value, string? format) => (value * 100).ToString(format) + "%";

    static string format(long value, int places)
    {
        var divisor = powerOfTen(places);
        return join(value < 0, Math.Abs(value / divisor).ToString(), Math.Abs(value % divisor), places);
    }

    static string format(BigInt value, int places)
    {
        BigInt divisor = powerOfTen(places);
        var negative = value < 0;
        if (negative) value = -value;
        return join(negative, (value / divisor).ToString(), (value % divisor).toInt64(), places);
    }

    static string join(bool negative, string whole, long part, int places)
    {
        var sign = negative ? "-" : "";
        if (part == 0) return $"{sign}{whole}%";
        var decimals = part.ToString().PadLeft(places, '0').TrimEnd('0');
        return $"{sign}{whole}.{decimals}%";
    }

    static long powerOfTen(int places)
    {
        var power = 1L;
        for (var i = 0; i < places; i++) power *= 10;
        return power;
    }
}
