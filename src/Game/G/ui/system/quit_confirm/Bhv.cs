namespace Assets.G.ui.system.quit_confirm;

/// <summary>Asks whether to end the program where there is nothing to save.</summary>
public sealed class Bhv : SystemBhv
{
    public required Button Yes { get; init; }

    public required Button No { get; init; }

    [Template("g/ui_imp/system_quit_confirm/Obj")]
    static Node layout()
    {
        Button yes, no;
        var window = WindowFrame.question(
            Style.title(("ui", 301, "Leave the theatre?"), 176, 78, 18, align: TextAlign.Center, width: 304),
            no = Style.button(Card.moss, ("ui", 102, "No"), new(24, 132, 146, 44), 16),
            yes = Style.button(Card.vermilion, ("ui", 101, "Yes"), new(182, 132, 146, 44), 16));
        window.Depth = SystemDepth.leaving;
        window.add(new Bhv { Yes = yes, No = no });
        return window;
    }

    protected override void onCreate()
    {
        Yes.onClick(AppExit.quitApplication);
        No.onClick(hide);
    }
}
