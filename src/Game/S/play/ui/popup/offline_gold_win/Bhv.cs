namespace Assets.S.play.ui.popup.offline_gold_win;

/// <summary>Gold that was earned while the game was closed.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/offline_gold_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.offline_gold", 1, "Welcome back!"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => closeAll();
}
