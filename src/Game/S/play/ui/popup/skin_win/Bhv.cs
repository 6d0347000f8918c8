namespace Assets.S.play.ui.popup.skin_win;

/// <summary>What the hero can wear.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/skin_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.hero_skin", 101, "Skins"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => closeAll();
}
