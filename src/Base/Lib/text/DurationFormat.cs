using System.Text;

namespace Assets.Lib.text;

/// <summary>The forms of a duration; U marks those that use the unit words.</summary>
public enum DurationStyle
{
    /// <summary>1h 2m 5s (U)</summary>
    Hms = 1,
    /// <summary>1.05s (U)</summary>
    Seconds = 2,
    /// <summary>1:02:05, rounded up to whole seconds</summary>
    ClockCeil = 3,
    /// <summary>62:05, rounded up to whole seconds</summary>
    MinSecCeil = 4,
    /// <summary>1:02:05 without the parts that are zero, so 1:05 can mean an hour and five seconds</summary>
    Clock = 5,
    /// <summary><see cref="Clock"/>, rounded up to whole seconds</summary>
    ClockRounded = 6,
    /// <summary>The largest sensible unit (U): 1h, 12m, 2m 5s, 5s, 1.5s</summary>
    Coarse = 7,
    /// <summary>The same without unit words: 1h, 12m, 2:05, 5, 1.5</summary>
    Compact = 8,
    /// <summary>1d 1h 2m 5s (U)</summary>
    Dhms = 9,
}

/// <summary>Durations in milliseconds as text. The unit words follow the player's language; none leaves bare numbers.</summary>
public sealed class DurationFormat
{
    const long second = 1000;
    const long minute = 60 * second;
    const long hour = 60 * minute;
    const long day = 24 * hour;

    /// <summary>Below this a remaining time shows tenths; above it the second that is running counts.</summary>
    const long tenthsBelow = 2 * second;

    const long secondsBelow = 10 * minute;

    public string? dayUnit { get; set; }
    public string? hourUnit { get; set; }
    public string? minuteUnit { get; set; }
    public string? secondUnit { get; set; }

    /// <summary>None for a style that doesn't exist.</summary>
    public string? format(DurationStyle style, long ms) => style switch
    {
        DurationStyle.Hms => formatHms(ms),
        DurationStyle.Seconds => formatSeconds(ms),
        DurationStyle.ClockCeil => formatClockCeil(ms),
        DurationStyle.MinSecCeil => formatMinSecCeil(ms),
        DurationStyle.Clock => formatClock(ms),
        DurationStyle.ClockRounded => formatClockRounded(ms),
        DurationStyle.Coarse => formatCoarse(ms),
        DurationStyle.Compact => formatCompact(ms),
        DurationStyle.Dhms => formatDhms(ms),
        _ => null,
    };

    public string formatHms(long ms)
    {
        if (ms < second) return $"{ms / second % 60}{secondUnit}";
        var text = new StringBuilder();
        addPart(text, ms / hour, hourUnit);
        addPart(text, ms / minute % 60, minuteUnit);
        addPart(text, ms / second % 60, secondUnit);
        return text.ToString();
    }

    public string formatDhms(long ms)
    {
        if (ms < second) return formatHms(ms);
        var text = new StringBuilder();
        addPart(text, ms / day, dayUnit);
        addPart(text, ms / hour % 24, hourUnit);
        addPart(text, ms / minute % 60, minuteUnit);
        addPart(text, ms / second % 60, secondUnit);
        return text.ToString();
    }

    public string formatSeconds(long ms)
    {
        var part = ms % second;
        return part > 0
            ? $"{ms / second}.{part.ToString("D3").TrimEnd('0')}{secondUnit}"
            : $"{ms / second}{secondUnit}";
    }

    public string formatClockCeil(long ms)
    {
        var t = ceilSeconds(ms);
        return $"{t / 3600}:{t / 60 % 60:D2}:{t % 60:D2}";
    }

    public string formatMinSecCeil(long ms)
    {
        var t = ceilSeconds(ms);
        return $"{t / 60}:{t % 60:D2}";
    }

    public string formatClock(long ms)
    {
        var text = new StringBuilder();
        addClockPart(text, ms / hour);
        addClockPart(text, ms / minute % 60);
        addClockPart(text, ms / second % 60);
        return text.ToString();
    }

    public string formatClockRounded(long ms) => formatClock(ceilSeconds(ms) * second);

    public string formatCoarse(long ms)
    {
        if (ms >= hour) return $"{ms / hour}{hourUnit}";
        if (ms >= secondsBelow) return $"{ms / minute}{minuteUnit}";
        if (ms < tenthsBelow) return $"{ms * 0.001f:F1}{secondUnit}";
        var t = ms / second + 1;
        if (ms < minute) return $"{t}{secondUnit}";
        return t % 60 == 0 ? $"{t / 60}{minuteUnit}" : $"{t / 60}{minuteUnit} {t % 60}{secondUnit}";
    }

    public string formatCompact(long ms)
    {
        if (ms >= hour) return $"{ms / hour}h";
        if (ms >= secondsBelow) return $"{ms / minute}m";
        if (ms < tenthsBelow) return (ms * 0.001f).ToString("F1");
        var t = ms / second + 1;
        return ms < minute ? t.ToString() : $"{t / 60}:{t % 60:D2}";
    }

    static long ceilSeconds(long ms) => ms / second + (ms % second > 0 ? 1 : 0);

    static void addPart(StringBuilder text, long number, string? unit)
    {
        if (number <= 0) return;
        if (text.Length > 0) text.Append(' ');
        text.Append(number).Append(unit);
    }

    static void addClockPart(StringBuilder text, long number)
    {
        if (number <= 0) return;
        if (text.Length > 0) text.Append($":{number:D2}");
        else text.Append(number);
    }
}
