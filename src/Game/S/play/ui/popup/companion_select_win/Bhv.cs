namespace Assets.S.play.ui.popup.companion_select_win;

/// <summary>Who comes along.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/companion_select_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.party", 101, "Companions"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => stepBack();
}
