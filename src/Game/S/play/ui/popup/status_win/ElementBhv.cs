using Assets.Lib.text;

namespace Assets.S.play.ui.popup.status_win;

/// <summary>A row of a page. Its text of the status table also says which value it shows, which it follows while it is seen.</summary>
public abstract class ElementBhv : UiBhv
{
    readonly RowFace face;
    Action? readValue;

    protected ElementBhv(RowFace face)
    {
        this.face = face;
        face.add(this);
    }

    /// <summary>None until the row is added.</summary>
    public PageBhv? PageBhv { get; private set; }

    public int TextID { get; private set; } = 10002;

    public int Height { get; private set; }

    /// <summary>Whether the row takes part in the page.</summary>
    public bool Visible { get; private set; } = true;

    /// <summary>The whole sentence of the table, with its value.</summary>
    public FormatLabel Text => face.Text;

    public bool build(PageBhv page, int textId)
    {
        PageBhv = page;
        TextID = textId;
        applyElement();
        return true;
    }

    public void setHeight(int height)
    {
        if (PageBhv == null || height == Height) return;
        Height = height;
        PageBhv.needArrange();
    }

    public void setVisible(bool visible)
    {
        if (PageBhv == null || visible == Visible) return;
        Visible = visible;
        face.Con.Active = visible;
        PageBhv.needArrange();
    }

    public override void updateUI()
    {
        readValue?.Invoke();
        if (!Visible) return;
        Text.updateUI();
        face.fit();
        setHeight((int)face.Height);
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    /// <summary>Brings the text's value up to date; none for a text without one.</summary>
    protected virtual Action? valueOf(int textId) => null;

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

    void applyElement()
    {
        Text.showTable("ui.status", TextID);
        readValue = valueOf(TextID);
        updateUI();
    }
}
