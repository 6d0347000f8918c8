using Assets.Lib.text;

namespace Assets.S.play.ui.popup.status_win;

/// <summary>
/// A value with its caption, and all digits below a short form. It follows the player's data while it is seen. Two of
/// them stand side by side, unless one needs the whole width.
/// </summary>
public abstract class StatBhv : ElementBhv
{
    const int line = 24;
    const float column = 262, rightColumn = 284, gap = 10;

    /// <summary>From so many digits on the short form says more.</summary>
    const int manyDigits = 7;

    readonly Node parts;
    readonly Label caption, value, digits;
    string said = "";
    Action? readValue;

    protected StatBhv()
    {
        Label sentence;
        new Widget
        {
            Width = width, Pivot = new(0, 1),
            Children =
            [
                sentence = new() { Active = false },
                parts = new()
                {
                    Children =
                    [
                        caption = Style.text("", 0, 11, 12, Ink.Soft),
                        value = Style.title("", column, 11, 15, align: TextAlign.Right, width: column),
                        digits = new() { Size = 10, Color = Ink.Soft, Align = TextAlign.Right, Pivot = new(0, 1) },
                    ],
                },
            ],
        }.add(this);
        Text = sentence.format();
    }

    /// <summary>The whole sentence of the table. What is seen is cut from it.</summary>
    public FormatLabel Text { get; }

    /// <summary>It can't share its line.</summary>
    internal bool IsWide { get; private set; }

    internal int OwnHeight => line + (digits.Active ? (int)digits.PrintedHeight : 0);

    public override void updateUI()
    {
        readValue?.Invoke();
        if (!Visible) return;
        Text.updateUI();
        if (Text.Label.Text == said) return;
        said = Text.Label.Text;
        showParts();
        PageBhv!.needArrange();
    }

    /// <summary>Stands in one of the columns, or across both.</summary>
    internal void stand(bool isRight)
    {
        var space = IsWide ? width : column;
        Node.X = isRight ? rightColumn : 0;
        // The left one counts as flat, but the page leaves a space below it.
        parts.Y = isRight ? PageBhv.spaceAfterValue : 0;
        value.Box = value.Box with { Width = space };
        digits.Box = new(0, line - 3, space, 0);
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    protected override void applyElement()
    {
        Text.showTable(table, TextID);
        readValue = valueOf(TextID);
        updateUI();
    }

    protected override void onVisibleChanged() => parts.Active = Visible;

    /// <summary>Brings the text's value up to date; none for a text without one.</summary>
    protected abstract Action? valueOf(int textId);

    // How values are written.

    /// <summary>All digits.</summary>
    protected Action digitsOf(Func<BigInt> read, string name = "v")
    {
        var value = Text.digits(name);
        return () => value.set(read());
    }

    /// <summary>All digits, and the short form beside large numbers.</summary>
    protected Action exact(Func<BigInt> read)
    {
        var value = new BigIntFullShortValue(new FormatLabelCore(Text, "v"), "N0");
        return () => value.set(read());
    }

    protected Action perMille(Func<int> read)
    {
        var value = Text.percent("v");
        return () => value.setPerMille(read());
    }

    protected Action perBillion(Func<long> read)
    {
        var value = Text.percent("v");
        return () => value.set(PercentFormat.readable(read()));
    }

    /// <summary>"Attack: 156317003808 (156c)" becomes a caption, a value and its digits in groups.</summary>
    void showParts()
    {
        var colon = said.AsSpan().IndexOfAny(':', '：');
        caption.Text = said[..Math.Max(0, colon)];
        var (shown, all) = shorten(said[(colon + 1)..].Trim());
        (value.Text, digits.Text, digits.Active) = (shown, ShortNumberFormat.group(all), all != "");
        digits.Width = 0;
        IsWide = caption.PrintedWidth + gap + value.PrintedWidth > column || digits.PrintedWidth > column;
    }

    static (string Shown, string Digits) shorten(string value)
    {
        var first = value.AsSpan().IndexOfAnyInRange('0', '9');
        if (first < 0) return (value, "");
        var last = first;
        while (last < value.Length && char.IsAsciiDigit(value[last])) last++;
        var all = value[first..last];
        if (value.AsSpan(last).StartsWith(" (") && value.IndexOf(')', last) is > 0 and var end) return (value[..first] + value[(last + 2)..end] + value[(end + 1)..], all);
        if (all.Length < manyDigits || last < value.Length && value[last] == '.') return (value[..first] + ShortNumberFormat.group(all) + value[last..], "");
        return (value[..first] + ShortNumberFormat.formatShort(BigInt.parse(all), "N0") + value[last..], all);
    }
}
