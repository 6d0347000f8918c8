namespace Assets.Lib.core;

/// <summary>
/// An immutable whole number of any size: gold, damage, health and all else that outgrows 64 bits.
/// Division truncates toward zero. Up to 127 bits no operation allocates.
/// </summary>
public readonly partial struct BigInt : IEquatable<BigInt>, IComparable<BigInt>
{
    // What lies strictly between -2^127 and 2^127 stands in high and low, everything else in wide, so each
    // value has one form, and negating the short form never overflows.
    readonly long high;
    readonly ulong low;
    readonly Wide? wide;

    BigInt(long high, ulong low)
    {
        this.high = high;
        this.low = low;
    }

    BigInt(BigInteger value) => wide = new(value);

    public static implicit operator BigInt(long value) => new(value >> 63, (ulong)value);

    public bool isZero => high == 0 && low == 0 && wide == null;

    public bool isNegative => wide == null ? high < 0 : wide.Value.Sign < 0;

    bool fits64 => high == (long)low >> 63 && wide == null;

    Int128 narrow => new((ulong)high, low);

    BigInteger whole => wide == null ? narrow : wide.Value;

    /// <summary>Bits of the magnitude; only for the short form.</summary>
    int bits => 128 - (int)Int128.LeadingZeroCount(Int128.Abs(narrow));

    public static bool isPositive(BigInt value) => !isZeroOrNegative(value);

    public static bool isZeroOrNegative(BigInt value) => value.isNegative || value.isZero;

    public static BigInt operator +(BigInt a, BigInt b)
    {
        if (a.wide == null && b.wide == null)
        {
            var low = a.low + b.low;
            var high = a.high + b.high + (low < a.low ? 1 : 0);
            if (((a.high ^ high) & (b.high ^ high)) >= 0) return of(high, low);
        }
        return of(a.whole + b.whole);
    }

    public static BigInt operator -(BigInt a, BigInt b) => a + -b;

    public static BigInt operator -(BigInt a) =>
        a.wide == null ? new(~a.high + (a.low == 0 ? 1 : 0), ~a.low + 1) : of(-a.wide.Value);

    public static BigInt operator ++(BigInt a) => a + 1;

    public static BigInt operator *(BigInt a, BigInt b)
    {
        if (a.fits64 && b.fits64)
        {
            var high = Math.BigMul((long)a.low, (long)b.low, out var low);
            return new(high, (ulong)low);
        }
        return a.wide == null && b.wide == null && a.bits + b.bits <= 127 ? of(a.narrow * b.narrow) : of(a.whole * b.whole);
    }

    public static BigInt operator /(BigInt a, BigInt b)
    {
        if (b.fits64 && a.wide == null)
        {
            var divisor = (long)b.low;
            if (a.fits64 && divisor != -1) return (long)a.low / divisor;
            if (divisor is > 0 and <= uint.MaxValue) return a.isNegative ? -divide(-a, (uint)divisor) : divide(a, (uint)divisor);
        }
        return a.wide == null && b.wide == null ? of(a.narrow / b.narrow) : of(BigInteger.Divide(a.whole, b.whole));
    }

    /// <summary>The remainder has the sign of the dividend.</summary>
    public static BigInt operator %(BigInt a, BigInt b) => a - b * (a / b);

    /// <summary>Exclusive or of the two's complement forms.</summary>
    public static BigInt operator ^(BigInt a, BigInt b) =>
        a.wide == null && b.wide == null ? of(a.high ^ b.high, a.low ^ b.low) : of(a.whole ^ b.whole);

    public static BigInt operator <<(BigInt a, int count) =>
        a.wide == null && count >= 0 && a.bits + count <= 127 ? of(a.narrow << count) : of(a.whole << count);

    /// <summary>Rounds down.</summary>
    public static BigInt operator >>(BigInt a, int count) =>
        a.wide == null && count is >= 0 and < 128 ? of(a.narrow >> count) : of(a.whole >> count);

    public static bool operator ==(BigInt a, BigInt b) => a.Equals(b);

    public static bool operator !=(BigInt a, BigInt b) => !a.Equals(b);

    public static bool operator <(BigInt a, BigInt b) => compare(a, b) < 0;

    public static bool operator >(BigInt a, BigInt b) => compare(a, b) > 0;

    public static bool operator <=(BigInt a, BigInt b) => compare(a, b) <= 0;

    public static bool operator >=(BigInt a, BigInt b) => compare(a, b) >= 0;

    /// <summary>1 when a is greater, 0 when both are equal, else -1.</summary>
    public static int compare(BigInt a, BigInt b)
    {
        if (a.wide != null || b.wide != null) return Math.Sign(a.whole.CompareTo(b.whole));
        return a.high != b.high ? a.high > b.high ? 1 : -1 : a.low.CompareTo(b.low);
    }

    public int CompareTo(BigInt other) => compare(this, other);

    public bool Equals(BigInt other) =>
        high == other.high && low == other.low && (wide == other.wide || wide?.Value == other.wide?.Value);

    public override bool Equals(object? obj) => obj is BigInt other && Equals(other);

    public override int GetHashCode() => HashCode.Combine(high, low, wide?.Value);

    /// <summary>Long division by a short divisor, of which the game has many (1000 above all).</summary>
    static BigInt divide(BigInt a, uint divisor)
    {
        var (top, rest) = Math.DivRem((ulong)a.high, divisor);
        (var middle, rest) = Math.DivRem(rest << 32 | a.low >> 32, divisor);
        return new((long)top, middle << 32 | (rest << 32 | (uint)a.low) / divisor);
    }

    static BigInt of(long high, ulong low) =>
        high == long.MinValue && low == 0 ? new((BigInteger)Int128.MinValue) : new(high, low);

    static BigInt of(Int128 value) => of((long)(value >> 64), (ulong)value);

    static BigInt of(BigInteger value) => value.GetBitLength() <= 127 ? of((Int128)value) : new(value);

    sealed class Wide(BigInteger value)
    {
        public readonly BigInteger Value = value;
    }
}

public delegate void BigIntCallback(BigInt value);
