namespace Assets.G.ui.system.quit_confirm;

/// <summary>Asks whether to end the program where there is nothing to save.</summary>
public sealed class Bhv : SystemBhv
{
    Bhv()
    {
        var window = WindowFrame.question(
            Style.title(("ui", 301, "Leave the theatre?"), 176, 78, 18, align: TextAlign.Center, width: 304),
            No = Style.button(Card.moss, ("ui", 102, "No"), new(24, 132, 146, 44), 16),
            Yes = Style.button(Card.vermilion, ("ui", 101, "Yes"), new(182, 132, 146, 44), 16));
        window.Depth = SystemDepth.leaving;
        window.add(this);
    }

    public Button Yes { get; }

    public Button No { get; }

    [Template("g/ui_imp/system_quit_confirm/Obj")]
    static Node layout() => new Bhv();

    protected override void onCreate()
    {
        Yes.onClick(AppExit.quitApplication);
        No.onClick(hide);
    }
}
