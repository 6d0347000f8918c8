using System.Globalization;
using System.Runtime.InteropServices;

namespace Assets.Lib.core;

// Text and the other number types. Saved games hold the text in radix 36.
public readonly partial struct BigInt
{
    /// <summary>Reads an optional minus sign and digits of the radix (2 to 36) in either case; white space around them is skipped.</summary>
    public static BigInt parse(string digits, int radix = 10)
    {
        ArgumentNullException.ThrowIfNull(digits);
        var text = digits.AsSpan().Trim();
        if (text.IsEmpty) throw unreadable(digits, radix);
        var isBelowZero = text[0] == '-';
        BigInt value = 0;
        foreach (var c in isBelowZero ? text[1..] : text)
        {
            var digit = c switch
            {
                >= '0' and <= '9' => c - '0',
                >= 'A' and <= 'Z' => c - 'A' + 10,
                >= 'a' and <= 'z' => c - 'a' + 10,
                _ => int.MaxValue,
            };
            if (digit >= radix) throw unreadable(digits, radix);
            value = value * radix + digit;
        }
        return isBelowZero ? -value : value;
    }

    /// <summary>Lower-case digits. Only radix 10 shows the minus sign; in the others the caller adds it.</summary>
    public string toText(int radix = 10)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(radix, 2);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(radix, 36);
        if (radix == 10)
            return wide == null ? narrow.ToString(CultureInfo.InvariantCulture) : wide.Value.ToString(CultureInfo.InvariantCulture);
        if (isZero) return "0";
        var text = new List<char>();
        for (var rest = isNegative ? -this : this; !rest.isZero; rest /= radix)
            text.Add("0123456789abcdefghijklmnopqrstuvwxyz"[(rest % radix).toInt32()]);
        text.Reverse();
        return new(CollectionsMarshal.AsSpan(text));
    }

    public override string ToString() => toText();

    /// <summary>Fails with an overflow when the value doesn't fit.</summary>
    public int toInt32() => checked((int)toInt64());

    /// <summary>Fails with an overflow when the value doesn't fit.</summary>
    public long toInt64() => fits64 ? (long)low : throw new OverflowException($"{this} doesn't fit 64 bits.");

    /// <summary>The nearest value that fits, for numbers that nobody keeps within bounds.</summary>
    public int clampToInt32() => (int)Math.Clamp(clampToInt64(), int.MinValue, int.MaxValue);

    /// <summary>The nearest value that fits, for numbers that nobody keeps within bounds.</summary>
    public long clampToInt64() => fits64 ? (long)low : isNegative ? long.MinValue : long.MaxValue;

    /// <summary>The nearest float; infinity beyond its range.</summary>
    public float toFloat() => wide == null ? (float)narrow : (float)wide.Value;

    static ArgumentOutOfRangeException unreadable(string digits, int radix) =>
        new(nameof(digits), digits, $"Not a whole number in radix {radix}.");
}
