namespace Assets.Lib.text;

/// <summary>A big amount in its short form.</summary>
public sealed class BigIntShortValue(FormatCore? core, string? format = null) : FormatValue<BigInt>(core)
{
    protected override void show(BigInt value) => write(ShortNumberFormat.formatShort(value, format));
}

/// <summary>A big amount with all its digits.</summary>
public sealed class BigIntValue(FormatCore? core) : FormatValue<BigInt>(core)
{
    protected override void show(BigInt value) => write(value.ToString());
}

/// <summary>A big amount in thousandths of which only the whole units are shown.</summary>
public sealed class BigIntMilliValue(FormatCore? core, string? format = null) : FormatValue<BigInt>(core)
{
    BigInt shown;

    protected override void show(BigInt value)
    {
        var whole = value / BigIntConst.Thousand;
        if (written && whole == shown) return;
        shown = whole;
        write(ShortNumberFormat.formatShort(whole, format));
    }
}

/// <summary>How <see cref="BigIntFullShortValue"/> sets its two forms.</summary>
public enum ArrangeFormat
{
    /// <summary>123456 (123a)</summary>
    with_space_and_parenthesis = 0,
}

/// <summary>All digits of a big amount, and its short form beside them as soon as the two differ.</summary>
public sealed class BigIntFullShortValue : FormatValue<BigInt>
{
    readonly TextFormatter arranged;
    readonly BigIntShortValue shortForm;

    public BigIntFullShortValue(FormatCore? core, string? format = null, ArrangeFormat arrangeFormat = default) : base(core)
    {
        arranged = new(arrangeFormat switch
        {
            ArrangeFormat.with_space_and_parenthesis => "{b} ({a})",
            _ => throw new ArgumentOutOfRangeException(nameof(arrangeFormat)),
        });
        shortForm = new(new FormatterCore(arranged, "a"), format);
    }

    protected override void show(BigInt value)
    {
        var digits = value.ToString();
        if (value < BigIntConst.HundredThousand)
        {
            write(digits);
            return;
        }
        shortForm.set(value);
        arranged.setFree("b", digits);
        write(arranged.build());
    }
}
