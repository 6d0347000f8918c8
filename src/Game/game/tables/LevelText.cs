using Assets.game.local;
using Assets.Lib.text;

namespace Assets.game.tables;

/// <summary>
/// Describes what has levels, as it is and as the next purchase would make it. Values stand in yellow, what the
/// purchase adds in cyan. The owner's function fills every place of the template each time; rates are in thousandths.
/// </summary>
public sealed class LevelText(string? template, Action<LevelText> fill)
{
    enum View { current, next, firstPurchase }

    readonly TextFormatter formatter = new(template);
    View view;
    string note = "";

    public string current { get; private set; } = "";

    public string next { get; private set; } = "";

    /// <summary>What has no level yet shows what the first purchase gives; the last level has no next one.</summary>
    public void refresh(bool isFirst, bool isLast)
    {
        current = next = build(isFirst ? View.firstPurchase : View.current);
        if (!isFirst && !isLast) next = build(View.next);
    }

    public static string highlight(string? value) => $"[ffff00]{value}[-]";

    /// <summary>What the next purchase adds.</summary>
    public static string gain(string value) => $"[00ffff](+{value})[-]";

    public void setHighlighted(string key, string? value) => formatter.setFree(key, highlight(value));

    /// <summary>Ends the description of the next level.</summary>
    public void addNote(string text)
    {
        if (view == View.next) note += $" [00ffff]({text})[-]";
    }

    // A value that no purchase changes, or one with what it will be.

    public void percent(string key, BigInt now, BigInt? then = null) => set(key, now, then, PercentFormat.perMille);

    /// <summary>For rates that grow without end.</summary>
    public void shortPercent(string key, BigInt now, BigInt? then = null) =>
        set(key, now, then, static rate => ShortNumberFormat.formatShort(rate / 10) + "%");

    public void number(string key, BigInt now, BigInt? then = null) => set(key, now, then, static value => value.ToString());

    public void amount(string key, BigInt now, BigInt then) =>
        set(key, now, then, static value => ShortNumberFormat.formatShort(value, "N0"));

    /// <summary>So many times as much.</summary>
    public void times(string key, BigInt now, BigInt? then = null) =>
        set(key, now, then, static value => LocalNumberFormat.formatCount(value.clampToInt64()));

    public void factor(string key, BigInt now, BigInt then) =>
        set(key, now, then, static rate => LocalNumberFormat.formatMilli(rate.clampToInt32()));

    /// <summary>Milliseconds, with parts of a second.</summary>
    public void seconds(string key, BigInt now, BigInt? then = null) =>
        set(key, now, then, static ms => LocalDurationFormat.formatSeconds(ms.clampToInt64()));

    /// <summary>Milliseconds, in hours, minutes and seconds.</summary>
    public void duration(string key, BigInt now, BigInt then) =>
        set(key, now, then, static ms => LocalDurationFormat.formatHms(ms.clampToInt64()));

    /// <summary>In any other form.</summary>
    public void set(string key, BigInt now, BigInt? then, Func<BigInt, string> format)
    {
        if (view == View.firstPurchase && then is { } first) setPreview(key, format(first));
        else if (view == View.next && then is { } more && more != now) setHighlightedWithGain(key, format(now), format(more - now));
        else setHighlighted(key, format(now));
    }

    void setHighlightedWithGain(string key, string value, string gain) =>
        formatter.setFree(key, highlight(value) + LevelText.gain(gain));

    void setPreview(string key, string value) => formatter.setFree(key, $"[00ffff]{value}[-]");

    string build(View view)
    {
        this.view = view;
        note = "";
        fill(this);
        return formatter.build() + note;
    }
}
