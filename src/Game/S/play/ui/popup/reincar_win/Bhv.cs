namespace Assets.S.play.ui.popup.reincar_win;

/// <summary>Begins the hero's life anew, for souls.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/reincar_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.reincar", 101, "Reincarnation"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => closeAll();
}
