namespace Assets.Lib.text;

/// <summary>A duration in milliseconds, in any of the styles. Its <see cref="format"/> begins without unit words.</summary>
public sealed class DurationValue(FormatCore? core) : FormatValue(core)
{
    public DurationFormat format { get; } = new();

    /// <summary>The last duration set, in milliseconds.</summary>
    public long value { get; private set; }

    public DurationStyle style { get; private set; }

    /// <summary>True when duration or style changed.</summary>
    public bool set(long ms, DurationStyle style = DurationStyle.Compact)
    {
        if (written && ms == value && style == this.style) return false;
        value = ms;
        this.style = style;
        if (format.format(style, ms) is { } text) write(text);
        return true;
    }

    /// <summary>The compact style for a duration in seconds.</summary>
    public bool setSeconds(float seconds) => set((long)(seconds * 1000));
}
