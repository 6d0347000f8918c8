using Assets.game.core;

namespace Assets.G.ui.system.error_msg_box;

/// <summary>Tells what went wrong, in as many lines as it takes.</summary>
public class Bhv : SystemBhv, IErrorWindow
{
    protected Bhv()
    {
        ScrollView view;
        var window = WindowFrame.small(("ui", 20001, "Something went wrong"), new(194, 100, 412, 284), [],
        [
            Style.hollow(new(222, 144, 342, 142)),
            view = Style.list(new(226, 148, 334, 134)),
            Style.scrollbar(view, new(568, 144, 10, 142)),
            Confirm = Style.button(Card.moss, ("ui", 201, "OK"), new(327, 302, 146, 44), 16),
        ]);
        Message = view.addChild(Style.paragraph("", new(8, 6, 318, 0))).format();
        window.addChild(Style.blackout()).sealedBy(() => window.Close!.Node);
        window.Depth = SystemDepth.error;
        window.add(this);
    }

    public Button Close => ((WindowFrame)Node).Close!;

    public FormatLabel Message { get; }

    public Button Confirm { get; }

    [Template("g/ui_imp/system_error_msg_box/Obj")]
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

    void IErrorWindow.setMessage(string text) => message(text);

    protected override void onCreate()
    {
        Confirm.onClick(hide);
        Close.onClick(hide);
    }

    protected override void onReset() => Message.reset();
}
