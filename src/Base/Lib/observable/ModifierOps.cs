namespace Assets.Lib.observable;

/// <summary>
/// What a <see cref="ValueCombiner{T}"/> can do with a value and an operand. Rates are whole numbers: 1000 per
/// mille or 1,000,000 per million are 100 %.
/// </summary>
public static class ModifierOps
{
    const int Mille = 1000;
    const int Million = 1_000_000;

    public static int replace(int v, int x) => x;

    public static int add(int v, int x) => RateMath.addCapped(v, x);

    public static BigInt add(BigInt v, BigInt x) => v + x;

    public static int scalePerMille(int v, int x) => x == Mille ? v : RateMath.mulPerMille(v, x);

    public static long scalePerMille(long v, long x) => x == Mille ? v : RateMath.mulPerMille(v, x);

    public static BigInt scalePerMille(BigInt v, BigInt x) => x == BigIntConst.Thousand ? v : RateMath.mulPerMille(v, x);

    public static int addPerMille(int v, int x) => x == 0 ? v : RateMath.addCapped(v, RateMath.mulPerMille(v, x));

    public static BigInt addPerMille(BigInt v, BigInt x) => x.isZero ? v : v + RateMath.mulPerMille(v, x);

    public static int subPerMille(int v, int x) => x == 0 ? v : v - RateMath.mulPerMille(v, x);

    public static BigInt subPerMille(BigInt v, BigInt x) => x.isZero ? v : v - RateMath.mulPerMille(v, x);

    public static int scalePerMillion(int v, int x) => x == Million ? v : RateMath.mulPerMillion(v, x);

    public static long scalePerMillion(long v, long x) => x == Million ? v : RateMath.mulPerMillion(v, x);

    public static BigInt scalePerMillion(BigInt v, BigInt x) => x == BigIntConst.Million ? v : RateMath.mulPerMillion(v, x);

    public static int addPerMillion(int v, int x) => x == 0 ? v : RateMath.addCapped(v, RateMath.mulPerMillion(v, x));

    public static BigInt addPerMillion(BigInt v, BigInt x) => x.isZero ? v : v + RateMath.mulPerMillion(v, x);

    public static int subPerMillion(int v, int x) => x == 0 ? v : v - RateMath.mulPerMillion(v, x);

    public static BigInt subPerMillion(BigInt v, BigInt x) => x.isZero ? v : v - RateMath.mulPerMillion(v, x);
}
