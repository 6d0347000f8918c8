/*
 * Scales numbers by a rate and adds or multiplies them with a ceiling. The mul methods multiply
 * before they divide, since dividing first would lose the fraction. Their int versions work in
 * long and end in toInt, which saturates; the long versions need value times rate to fit a long,
 * and BigInt has no such limit.
 */
namespace Assets.Lib.tool;

/// <summary>Arithmetic with rates in parts of a fixed unit: 1000 thousandths are the whole. Divisions truncate toward zero.</summary>
public static partial class RateMath
{
    const long billion = 1_000_000_000;
    const int million = 1_000_000;
    const int thousand = 1000;
    const int hundred = 100;

    /// <summary>
    /// Two ints always fit a long product: 2,000,000,000 at a rate of 1,500,000,000 makes
    /// 3,000,000,000, which toInt cuts to 2147483647.
    /// </summary>
    public static int mulPerBillion(int value, int rate) => toInt((long)value * rate / billion);
    public static long mulPerBillion(long value, int rate) => value * rate / billion;
    public static long mulPerBillion(long value, long rate) => value * rate / billion;
    public static BigInt mulPerBillion(BigInt value, BigInt rate) => value * rate / billion;

    public static int mulPerMillion(int value, int rate) => toInt((long)value * rate / million);
    public static long mulPerMillion(long value, int rate) => value * rate / million;
    public static long mulPerMillion(long value, long rate) => value * rate / million;
    public static BigInt mulPerMillion(BigInt value, BigInt rate) => value * rate / million;

    public static int mulPerMille(int value, int rate) => toInt((long)value * rate / thousand);
    public static long mulPerMille(long value, int rate) => value * rate / thousand;
    public static long mulPerMille(long value, long rate) => value * rate / thousand;
    /// <summary>
    /// Keeps the fraction: 5 at 250 gives about 1.25, where the integer versions give 1.
    /// </summary>
    public static float mulPerMille(float value, int rate) => rate * value * 0.001f;
    public static BigInt mulPerMille(BigInt value, BigInt rate) => value * rate / thousand;

    public static int mulPercent(int value, int rate) => toInt((long)value * rate / hundred);
    public static long mulPercent(long value, int rate) => value * rate / hundred;
    public static BigInt mulPercent(BigInt value, BigInt rate) => value * rate / hundred;

    /// <summary>Stops at the largest int32. Sums with a negative number are as they are.</summary>
    public static int addCapped(int a, int b) => a >= 0 && b >= 0 && a > int.MaxValue - b ? int.MaxValue : a + b;

    /// <summary>
    /// Compares with the room left below the limit, because a + b itself could already have
    /// wrapped.
    /// </summary>
    public static long addCapped(long a, long b) => a >= 0 && b >= 0 && a > long.MaxValue - b ? long.MaxValue : a + b;

    public static int addCapped(int a, long b) => addCapped(a, toInt(b));

    /// <summary>Stops at the largest int32. Products with a negative number are as they are.</summary>
    public static int mulCapped(int a, int b) => a > 0 && b > 0 && int.MaxValue / a < b ? int.MaxValue : a * b;

    /// <summary>
    /// Dividing the limit avoids the overflow it tests for, and a &gt; 0 also keeps the divisor
    /// from being zero.
    /// </summary>
    public static long mulCapped(long a, long b) => a > 0 && b > 0 && long.MaxValue / a < b ? long.MaxValue : a * b;

    public static int mulCapped(int a, long b) => mulCapped(a, toInt(b));

    /// <summary>The upper limit wins when the limits cross.</summary>
    public static float clamp(float value, float min, float max) => Math.Min(Math.Max(value, min), max);

    public static void swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    /// <summary>
    /// Equal indexes change nothing, which RollTable.partition relies on when the last candidate
    /// drops out.
    /// </summary>
    public static void swap<T>(IList<T> list, int i, int j) => (list[i], list[j]) = (list[j], list[i]);

    /// <summary>
    /// Clamps before the cast, which alone could turn 3,000,000,000 into -1294967296.
    /// </summary>
    static int toInt(long value) => (int)Math.Clamp(value, int.MinValue, int.MaxValue);
}
