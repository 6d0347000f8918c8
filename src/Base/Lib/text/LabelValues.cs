namespace Assets.Lib.text;

/// <summary>
/// Numbers that a label shows. With the name of a place they fill it in the label's template, and
/// <see cref="FormatLabel.updateUI"/> shows it after all of them are set.
/// </summary>
public static class LabelValues
{
    public static LongValue number(this Label label, string? format = null) => new(new LabelCore(label), format);

    public static LongValue number(this FormatLabel label, string place, string? format = null) => new(new FormatLabelCore(label, place), format);

    /// <summary>An amount that grows without an end, in its short form. Alone on a label it is mostly a price, with its digits in groups.</summary>
    public static BigIntShortValue amount(this Label label, string? format = "N0") => new(new LabelCore(label), format);

    /// <summary>The same within a text; without a format in plain digits.</summary>
    public static BigIntShortValue amount(this FormatLabel label, string place, string? format = null) => new(new FormatLabelCore(label, place), format);

    /// <summary>A big amount with all its digits.</summary>
    public static BigIntValue digits(this FormatLabel label, string place) => new(new FormatLabelCore(label, place));

    /// <summary>Thousandths with at most so many decimals.</summary>
    public static MilliValue thousandths(this Label label, int decimals) => new(new LabelCore(label), decimals);

    /// <inheritdoc cref="thousandths(Label, int)"/>
    public static MilliValue thousandths(this FormatLabel label, string place, int decimals) => new(new FormatLabelCore(label, place), decimals);

    /// <summary>Billionths, shown in percent.</summary>
    public static PerBillionValue percent(this FormatLabel label, string place) => new(new FormatLabelCore(label, place));

    public static DurationValue time(this Label label) => new(new LabelCore(label));

    public static DurationValue time(this FormatLabel label, string place) => new(new FormatLabelCore(label, place));
}
