/*
 * Compares BigInt with the library's BigInteger, which serves as the reference for arithmetic, and
 * checks text, narrowing and memory use separately. Values enter through parse, so the arithmetic
 * test relies on reading decimal text correctly. The last test measures allocation on the current
 * thread, so the measured loop must stay free of anything else that allocates.
 */
namespace Tests.Lib.core;

public class BigIntTests
{
    /// <summary>Every operation against the library's big integer, on values around the limits of 32, 64 and 128 bits.</summary>
    [Fact]
    public void Arithmetic_is_exact_at_every_size()
    {
        var edges = new List<BigInteger> { 0, 1, 2, 7, 999, 1000, 1001 };
        foreach (var bits in (int[])[31, 32, 62, 63, 64, 65, 95, 96, 126, 127, 128, 129, 200])
            edges.AddRange([(BigInteger.One << bits) - 1, BigInteger.One << bits, (BigInteger.One << bits) + 1]);
        // The inner list is complete before AddRange starts; adding straight from a query over the
        // same list would change it while it is being read.
        edges.AddRange([.. edges.Select(e => -e)]);

        foreach (var x in edges)
        {
            var a = BigInt.parse(x.ToString());
            same(x, a);
            same(-x, -a);
            same(x + 1, ++a);
            // The increment above changed a, so it is read again from x.
            a = BigInt.parse(x.ToString());
            Assert.Equal((float)x, a.toFloat());
            // Counts on both sides of 64 test moves across word borders. Right shifts of negative
            // values round down, as in -7 >> 1 = -4.
            foreach (var count in (int[])[0, 1, 3, 63, 64, 130])
            {
                same(x >> count, a >> count);
                same(x << count, a << count);
            }
            // 92 values against each other give 8464 pairs, so each operation meets mixed signs
            // and sizes.
            foreach (var y in edges)
            {
                var b = BigInt.parse(y.ToString());
                same(x + y, a + b);
                same(x - y, a - b);
                same(x * y, a * b);
                // Negative values behave as in two's complement: 7 ^ -1 is -8.
                same(x ^ y, a ^ b);
                Assert.Equal(Math.Sign(x.CompareTo(y)), BigInt.compare(a, b));
                // Equal values must also have equal hash codes, however they were computed.
                Assert.Equal(x == y, a == b && a.GetHashCode() == b.GetHashCode());
                if (y.IsZero)
                {
                    Assert.Throws<DivideByZeroException>(() => a / b);
                    Assert.Throws<DivideByZeroException>(() => a % b);
                    continue;
                }
                // Division rounds toward zero and the remainder takes the sign of the dividend: -7
                // / 2 is -3 with remainder -1.
                same(BigInteger.Divide(x, y), a / b);
                same(BigInteger.Remainder(x, y), a % b);
            }
        }

        // The parsed form is the one of each value, so equality also shows that a result has it.
        static void same(BigInteger expected, BigInt actual)
        {
            Assert.Equal(expected.ToString(), actual.ToString());
            Assert.Equal(BigInt.parse(expected.ToString()), actual);
            Assert.Equal((expected.IsZero, expected.Sign < 0), (actual.isZero, actual.isNegative));
        }
    }

    /// <summary>
    /// Outer spaces and letter case don't matter: " -FF " is -(15 * 16 + 15) = -255. A lone minus
    /// reads as 0.
    /// </summary>
    [Theory]
    [InlineData(" -FF ", 16, "-255")]
    [InlineData("z", 36, "35")]
    [InlineData("-", 10, "0")]
    [InlineData("00012", 10, "12")]
    public void Text_reads_in_every_radix(string text, int radix, string expected) =>
        Assert.Equal(expected, BigInt.parse(text, radix).toText());

    /// <summary>
    /// The minus sign is accepted only in front, a plus not at all, and blank text is refused
    /// although a lone minus isn't.
    /// </summary>
    [Theory]
    [InlineData("g", 16)]
    [InlineData("+1", 10)]
    [InlineData("1 2", 10)]
    [InlineData("1-", 10)]
    [InlineData(" ", 10)]
    public void Other_text_is_refused(string text, int radix) =>
        Assert.Throws<ArgumentOutOfRangeException>("digits", () => BigInt.parse(text, radix));

    [Fact]
    public void Only_radix_10_shows_the_sign()
    {
        Assert.Equal(("ff", "-255", "0"), (((BigInt)(-255)).toText(16), ((BigInt)(-255)).toText(), BigIntConst.Zero.toText(2)));
        // Positive on purpose: text in radix 36 has no sign, so a negative value wouldn't come
        // back from it.
        var large = BigIntConst.Million << 150;
        Assert.Equal(large, BigInt.parse(large.toText(36), 36));
        Assert.Throws<ArgumentOutOfRangeException>("radix", () => large.toText(37));
    }

    [Fact]
    public void Narrowing_never_loses_bits()
    {
        Assert.Equal(int.MaxValue, ((BigInt)int.MaxValue).toInt32());
        Assert.Equal(long.MinValue, ((BigInt)long.MinValue).toInt64());
        // The cast binds before the addition, so the sum is made in BigInt and only the narrowing
        // can overflow.
        Assert.Throws<OverflowException>(() => ((BigInt)int.MaxValue + 1).toInt32());
        Assert.Throws<OverflowException>(() => ((BigInt)long.MaxValue + 1).toInt64());
        Assert.Throws<OverflowException>(() => (BigIntConst.One << 200).toInt64());
    }

    /// <summary>Battle computes thousands of times a second with hit points of 60 to 120 bits.</summary>
    [Fact]
    public void Up_to_127_bits_nothing_is_allocated()
    {
        // A million takes 20 bits, so the second start value has 100.
        foreach (var start in (BigInt[])[900_000, BigIntConst.Million << 80])
        {
            // An unmeasured first run takes the one-time costs, such as compiling the method, out
            // of the count.
            run(start);
            var before = GC.GetAllocatedBytesForCurrentThread();
            var end = run(start);
            Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
            Assert.True(end < start && end > 0);
        }

        static BigInt run(BigInt hp)
        {
            var damage = hp / 1000;
            // The first round from 900,000 has damage 900: 900 * 1500 / 1000 = 1350, plus 1757 /
            // 900 = 1, so 1351 is taken off.
            for (var i = 0; i < 100; i++) hp -= damage * 1500 / 1000 % hp + (hp >> 9) / (damage + i);
            return hp;
        }
    }
}
