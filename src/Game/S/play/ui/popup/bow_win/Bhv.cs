namespace Assets.S.play.ui.popup.bow_win;

/// <summary>The forge, where the bow is improved and evolves.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/bow_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.bow", 10002, "Bow"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    public Bhv playShowAni() => this;

    protected override void onClosing() => closeAll();
}
