using Assets.Lib.text;

namespace Assets.S.play.ui.popup.status_win;

/// <summary>A value at the end of a dashed line from its caption. It follows the player's data while it is seen.</summary>
public abstract class StatBhv : ElementBhv
{
    const int line = 24;
    const float besideLeader = 8;

    readonly Node parts;
    readonly Label caption, value;
    readonly Widget leader;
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
                        leader = Style.rule(0, 14, width),
                        caption = Style.text("", 0, 11, 12, Ink.Soft),
                        value = Style.title("", width, 11, 15, align: TextAlign.Right, width: 360),
                    ],
                },
            ],
        }.add(this);
        Text = sentence.format();
    }

    /// <summary>The whole sentence of the table. What is seen is cut from it.</summary>
    public FormatLabel Text { get; }

    public override void updateUI()
    {
        readValue?.Invoke();
        if (!Visible) return;
        Text.updateUI();
        if (Text.Label.Text == said) return;
        said = Text.Label.Text;
        showParts();
        setHeight(line);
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

    protected Action whole(Func<int> read)
    {
        var value = Text.number("v");
        return () => value.set(read());
    }

    protected Action whole(Func<long> read)
    {
        var value = Text.number("v");
        return () => value.set(read());
    }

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
        return () => value.set(read());
    }

    /// <summary>"Attack: 156317003808 (156c)" becomes a caption and a value.</summary>
    void showParts()
    {
        var colon = said.AsSpan().IndexOfAny(':', '：');
        (caption.Text, value.Text) = (said[..Math.Max(0, colon)], said[(colon + 1)..].Trim());
        leader.X = (width + caption.PrintedWidth - value.PrintedWidth) / 2;
        leader.Width = width - caption.PrintedWidth - value.PrintedWidth - 2 * besideLeader;
    }
}
