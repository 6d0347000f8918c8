using Assets.Lib.text;

namespace Assets.S.play.ui.popup.status_win;

/// <summary>A value with its caption. It follows the player's data while it is seen.</summary>
public abstract class StatBhv : ElementBhv
{
    Action? readValue;

    public FormatLabel Text { get; private set; } = null!;

    internal static T layout<T>() where T : StatBhv, new()
    {
        var text = Style.paragraph("", new(0, 0, width, 0), 14, Ink.Soft);
        return new Widget { Width = width, Pivot = new(0, 1), Children = [text] }.add(new T { Text = text.format() });
    }

    public override void updateUI()
    {
        readValue?.Invoke();
        if (!Visible) return;
        Text.updateUI();
        setHeight((int)Text.Label.PrintedHeight);
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    protected override void applyElement()
    {
        Text.showTable(table, TextID);
        readValue = valueOf(TextID);
        updateUI();
    }

    protected override void onVisibleChanged() => Text.Node.Active = Visible;

    /// <summary>Brings the text's value up to date; none for a text without one.</summary>
    protected abstract Action? valueOf(int textId);

    // How values are written.

    protected Action whole(Func<int> read)
    {
        var value = new IntValue(place("v"));
        return () => value.set(read());
    }

    protected Action whole(Func<long> read)
    {
        var value = new LongValue(place("v"));
        return () => value.set(read());
    }

    /// <summary>All digits.</summary>
    protected Action digits(Func<BigInt> read, string name = "v")
    {
        var value = new BigIntValue(place(name));
        return () => value.set(read());
    }

    /// <summary>All digits, and the short form beside large numbers.</summary>
    protected Action exact(Func<BigInt> read)
    {
        var value = new BigIntFullShortValue(place("v"), "N0");
        return () => value.set(read());
    }

    protected Action perMille(Func<int> read)
    {
        var value = new PerBillionValue(place("v"));
        return () => value.setPerMille(read());
    }

    protected Action perBillion(Func<long> read)
    {
        var value = new PerBillionValue(place("v"));
        return () => value.set(read());
    }

    protected FormatCore place(string name) => new StrongCore(Text, name);

    /// <summary>Writes the value darker than its caption.</summary>
    sealed class StrongCore(FormatLabel label, string name) : FormatCore
    {
        protected override bool apply(string text)
        {
            label.assignFree(name, $"[2B2230]{text}[-]");
            return true;
        }
    }
}
