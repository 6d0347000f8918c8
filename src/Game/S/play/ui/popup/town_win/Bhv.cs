namespace Assets.S.play.ui.popup.town_win;

/// <summary>Taxes, defence and souls of the town.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/town_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.town", 1001, "Town"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => closeAll();
}
