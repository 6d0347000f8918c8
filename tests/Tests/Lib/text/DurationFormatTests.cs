using Assets.Lib.text;

namespace Tests.Lib.text;

public class DurationFormatTests
{
    [Theory]
    [InlineData(DurationStyle.Hms, 3_725_000, "1H 2M 5S")]
    [InlineData(DurationStyle.Hms, 3_605_000, "1H 5S")]
    [InlineData(DurationStyle.Hms, 3_600_000, "1H")]
    [InlineData(DurationStyle.Hms, 999, "0S")]
    [InlineData(DurationStyle.Hms, -5_000, "-5S")]
    [InlineData(DurationStyle.Dhms, 90_061_000, "1D 1H 1M 1S")]
    [InlineData(DurationStyle.Dhms, 86_400_000, "1D")]
    [InlineData(DurationStyle.Dhms, 500, "0S")]
    [InlineData(DurationStyle.Seconds, 1_500, "1.5S")]
    [InlineData(DurationStyle.Seconds, 1_050, "1.05S")]
    [InlineData(DurationStyle.Seconds, 1_005, "1.005S")]
    [InlineData(DurationStyle.Seconds, 2_000, "2S")]
    [InlineData(DurationStyle.ClockCeil, 59_001, "0:01:00")]
    [InlineData(DurationStyle.MinSecCeil, 3_600_000, "60:00")]
    [InlineData(DurationStyle.Clock, 3_600_000, "1")]
    [InlineData(DurationStyle.Clock, 3_605_000, "1:05")]
    [InlineData(DurationStyle.Clock, 125_000, "2:05")]
    [InlineData(DurationStyle.Clock, 0, "")]
    [InlineData(DurationStyle.ClockRounded, 4_001, "5")]
    [InlineData(DurationStyle.Coarse, 7_300_000, "2H")]
    [InlineData(DurationStyle.Coarse, 600_000, "10M")]
    [InlineData(DurationStyle.Coarse, 119_500, "2M")]
    [InlineData(DurationStyle.Coarse, 61_000, "1M 2S")]
    [InlineData(DurationStyle.Coarse, 5_000, "6S")]
    [InlineData(DurationStyle.Coarse, 1_500, "1.5S")]
    [InlineData(DurationStyle.Compact, 7_200_000, "2h")]
    [InlineData(DurationStyle.Compact, 660_000, "11m")]
    [InlineData(DurationStyle.Compact, 119_500, "2:00")]
    [InlineData(DurationStyle.Compact, 61_000, "1:02")]
    [InlineData(DurationStyle.Compact, 5_000, "6")]
    [InlineData(DurationStyle.Compact, 1_999, "2.0")]
    [InlineData((DurationStyle)10, 1_000, null)]
    public void A_duration_reads(DurationStyle style, long ms, string? expected)
    {
        var format = new DurationFormat { dayUnit = "D", hourUnit = "H", minuteUnit = "M", secondUnit = "S" };
        Assert.Equal(expected, format.format(style, ms));
    }
}
