namespace Assets.Lib.text;

/// <summary>Big amounts in three to five digits and a letter for each power of a thousand: 12345678 reads 12345a.</summary>
public static class ShortNumberFormat
{
    const int units = 26;

    /// <summary>From here on the amount has no letter left and is written with an exponent.</summary>
    static readonly BigInt scientificFrom;

    // Each unit begins at a hundred of its own, so that no text gets shorter than three digits.
    static readonly BigInt[] thresholds = new BigInt[units];
    static readonly BigInt[] divisors = new BigInt[units];

    static ShortNumberFormat()
    {
        BigInt divisor = 1;
        for (var k = 0; k < units; k++, divisor *= 1000)
        {
            divisors[k] = divisor;
            thresholds[k] = divisor * 100;
        }
        scientificFrom = divisor * 100;
    }

    /// <summary>Truncates, never rounds. The format is one of the platform's, such as "N0"; none gives plain digits.</summary>
    public static string formatShort(BigInt value, string? format = null)
    {
        var negative = value < 0;
        if (negative) value = -value;
        var text = value >= scientificFrom ? scientific(value.ToString()) : withLetter(value, format);
        return negative ? "-" + text : text;
    }

    static string withLetter(BigInt value, string? format)
    {
        var k = 0;
        while (k + 1 < units && value >= thresholds[k + 1]) k++;
        if (k == 0) return value.toInt64().ToString(format);
        return (value / divisors[k]).toInt64().ToString(format) + (char)('a' + k - 1);
    }

    static string scientific(string digits) => $"{digits[0]}.{digits.AsSpan(1, 3)}e{digits.Length - 1}";
}
