namespace Assets.S.play.ui.popup.status_win;

/// <summary>What the hero can do, and what the player has done.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/status_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.status", 101, "Status"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    public Bhv pageStatus() => this;

    protected override void onClosing() => closeAll();
}
