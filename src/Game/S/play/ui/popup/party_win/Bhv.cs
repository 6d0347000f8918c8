namespace Assets.S.play.ui.popup.party_win;

/// <summary>The companions.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/party_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.party", 10001, "Party"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => closeAll();
}
