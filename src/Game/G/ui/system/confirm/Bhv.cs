namespace Assets.G.ui.system.confirm;

/// <summary>Tells the player something. What happens on the button, its caller says.</summary>
public sealed class Bhv : SystemBhv
{
    Action? confirmed;

    Bhv()
    {
        Label message;
        WindowFrame.question(
            message = Style.heading("", new(32, 28, 288, 96), 16),
            Confirm = Style.button(Card.moss, ("ui", 201, "OK"), new(103, 132, 146, 44), 16)).add(this);
        message.Style = FontStyle.Bold;
        Message = message.format();
    }

    public FormatLabel Message { get; }

    public Button Confirm { get; }

    [Template("g/ui_imp/system_confirm/Obj")]
    static Node layout() => new Bhv();

    public Bhv message(string text)
    {
        Message.showText(text);
        return this;
    }

    public Bhv messageTableText(string table, int id)
    {
        Message.showTable(table, id);
        return this;
    }

    public Bhv onConfirm(Action callback)
    {
        confirmed = callback;
        return this;
    }

    protected override void onCreate() => Confirm.onClick(() =>
    {
        confirmed?.Invoke();
        hide();
    });

    protected override void onReset()
    {
        Message.reset();
        confirmed = null;
    }
}
