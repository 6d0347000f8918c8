namespace Assets.S.play.ui.popup.arrow_win;

/// <summary>Arrows: levels, enchants, legendary levels and the firing order.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/arrow_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.arrow", 1011, "Arrows"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => closeAll();
}
