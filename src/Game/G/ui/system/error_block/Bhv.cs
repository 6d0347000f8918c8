using Assets.Lib.text;

namespace Assets.G.ui.system.error_block;

public enum ErrorBlockType { none, lost_server_connection, invalid_user }

/// <summary>
/// Covers the whole game while it can't go on, and counts down to its end. Whoever shows it also writes the number
/// and takes it away.
/// </summary>
public sealed class Bhv : SystemBhv
{
    const string texts = "ui.error";

    IntValue? stateValue;

    Bhv()
    {
        Label title, message;
        var window = WindowFrame.question(
            title = Style.title("", 176, 44, 18, align: TextAlign.Center, width: 304),
            message = Style.paragraph("", new(32, 66, 288, 76), 13),
            State = Style.title("", 176, 164, 15, align: TextAlign.Center, width: 304).format());
        message.Align = TextAlign.Center;
        window.Depth = SystemDepth.error;
        (Title, Message) = (title.format(), message.format());
        window.add(this);
    }

    public FormatLabel Title { get; }

    public FormatLabel Message { get; }

    /// <summary>With the place "v".</summary>
    public FormatLabel State { get; }

    public ErrorBlockType FormalType { get; private set; }

    [Template("g/ui_imp/system_error_block/Obj")]
    static Node layout() => new Bhv();

    public Bhv title(string text) => show(Title, text);

    public Bhv titleTableText(string table, int id) => show(Title, table, id);

    public Bhv message(string text) => show(Message, text);

    public Bhv messageTableText(string table, int id) => show(Message, table, id);

    public Bhv state(string text) => show(State, text);

    public Bhv stateTableText(string table, int id) => show(State, table, id);

    /// <summary>Shows one of the usual reasons. None changes nothing that is seen.</summary>
    public Bhv formalType(ErrorBlockType type)
    {
        FormalType = type;
        if (type == ErrorBlockType.none) return this;
        titleTableText(texts, 101).messageTableText(texts, type == ErrorBlockType.invalid_user ? 20001 : 10001).stateTableText(texts, 102);
        stateValue = new(new FormatLabelCore(State, "v"));
        return this;
    }

    public void updateLostServerConnection(int number) => update(ErrorBlockType.lost_server_connection, number);

    public void updateInvalidUser(int number) => update(ErrorBlockType.invalid_user, number);

    protected override void onReset()
    {
        FormalType = ErrorBlockType.none;
        stateValue = null;
        foreach (var label in (ReadOnlySpan<FormatLabel>)[Title, Message, State]) label.reset();
    }

    void update(ErrorBlockType type, int number)
    {
        if (FormalType != type || stateValue == null) return;
        stateValue.set(number);
        State.updateUI();
    }

    Bhv show(FormatLabel label, string text)
    {
        label.showText(text);
        return this;
    }

    Bhv show(FormatLabel label, string table, int id)
    {
        label.showTable(table, id);
        return this;
    }
}
