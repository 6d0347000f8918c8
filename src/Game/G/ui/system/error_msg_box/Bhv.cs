using Assets.game.core;

namespace Assets.G.ui.system.error_msg_box;

/// <summary>Tells what went wrong, in as many lines as it takes.</summary>
public class Bhv : SystemBhv, IErrorWindow
{
    public required Button Close { get; init; }

    public required FormatLabel Message { get; init; }

    public required Button Confirm { get; init; }

    [Template("g/ui_imp/system_error_msg_box/Obj")]
    static Node layout()
    {
        var window = frame(out var message, out var confirm);
        window.add(new Bhv { Close = window.Close!, Message = message.format(), Confirm = confirm });
        return window;
    }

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

    protected static WindowFrame frame(out Label message, out Button confirm)
    {
        ScrollView view;
        var window = WindowFrame.small(("ui", 20001, "Something went wrong"), new(194, 100, 412, 284), [],
        [
            Style.hollow(new(222, 144, 342, 142)),
            view = Style.list(new(226, 148, 334, 134)),
            Style.scrollbar(view, new(568, 144, 10, 142)),
            confirm = Style.button(Card.moss, ("ui", 201, "OK"), new(327, 302, 146, 44), 16),
        ]);
        message = view.addChild(Style.paragraph("", new(8, 6, 318, 0)));
        window.addChild(Style.blackout());
        window.Depth = SystemDepth.error;
        return window;
    }

    protected override void onCreate()
    {
        Confirm.onClick(hide);
        Close.onClick(hide);
    }

    protected override void onReset() => Message.reset();
}
