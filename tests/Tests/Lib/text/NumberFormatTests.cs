using Assets.Lib.text;

namespace Tests.Lib.text;

public class NumberFormatTests
{
    [Theory]
    [InlineData("0", "0")]
    [InlineData("99999", "99999")]
    [InlineData("100000", "100a")]
    [InlineData("12345678", "12345a")]
    [InlineData("99999999", "99999a")]
    [InlineData("100000000", "100b")]
    [InlineData("123456789", "123b")]
    [InlineData("-150000", "-150a")]
    [InlineData("99999999999999999999999999999999999999999999999999999999999999999999999999999999", "99999y")]
    [InlineData("100000000000000000000000000000000000000000000000000000000000000000000000000000000", "1.000e80")]
    [InlineData("-123456789012345678901234567890123456789012345678901234567890123456789012345678901234567890", "-1.234e89")]
    public void Big_amounts_are_short(string digits, string expected) =>
        Assert.Equal(expected, ShortNumberFormat.formatShort(BigInt.parse(digits)));

    [Fact]
    public void Groups_are_set_on_demand()
    {
        Assert.Equal("1,234", ShortNumberFormat.formatShort(1234, "N0"));
        Assert.Equal("-12,345a", ShortNumberFormat.formatShort(-12345678, "N0"));
    }

    [Theory]
    [InlineData(-5, 0, "-5b")]
    [InlineData(1023, 3, "1023b")]
    [InlineData(1024, 0, "1kb")]
    [InlineData(1536, 3, "1.5kb")]
    [InlineData((1 << 20) - 1, 3, "1023.999kb")]
    [InlineData(1 << 20, 3, "1mb")]
    [InlineData(1L << 30, 1, "1gb")]
    [InlineData(1L << 40, 1, "1tb")]
    [InlineData(1L << 50, 1, "1024tb")]
    public void Sizes_choose_their_unit(long bytes, int decimals, string expected) =>
        Assert.Equal(expected, ByteSizeFormat.formatBytes(bytes, decimals));

    [Theory]
    [InlineData(1234, 3, "1.234")]
    [InlineData(1230, 3, "1.23")]
    [InlineData(1200, 3, "1.2")]
    [InlineData(2000, 3, "2")]
    [InlineData(1005, 1, "1")]
    [InlineData(1500, 1, "1.5")]
    [InlineData(1005, 3, "1.005")]
    public void Thousandths_show_the_decimals_they_need(long value, int decimals, string expected) =>
        Assert.Equal(expected, MilliFormat.formatMilli(value, decimals));

    [Fact]
    public void A_bonus_is_shown_as_a_factor()
    {
        Assert.Equal("1.5x", MilliUnitFormat.formatFactor(500, "x"));
        Assert.Equal("1.25x", MilliUnitFormat.formatFactorPerMillion(250_000, "x"));
        Assert.Equal("1.01", MilliUnitFormat.formatMilliUnit(1010, null));
    }

    [Fact]
    public void Percentages_have_no_needless_decimals()
    {
        Assert.Equal(["12.5%", "12%", "0%", "-0.5%"], new long[] { 125, 120, 0, -5 }.Select(PercentFormat.perMille));
        Assert.Equal("1000000000000000000000.1%", PercentFormat.perMille(BigInt.parse("10000000000000000000001")));
        Assert.Equal(["1.05%", "1.0005%", "1.2345%", "2%"],
            new BigInt[] { 10500, 10005, 12345, 20000 }.Select(PercentFormat.perMillion));
        Assert.Equal(["12.5%", "0.0000001%", "100%"], new[] { 125_000_000, 1, 1_000_000_000L }.Select(PercentFormat.perBillion));
        Assert.Equal("12.5%", PercentFormat.fraction(0.125f, "F1"));
    }
}
