namespace Assets.S.play.ui.popup.companion_view_win;

/// <summary>One companion: level, traits and equipment.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/companion_view_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.companion", 101, "Companion"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => stepBack();
}
