namespace Assets.S.play.ui.popup.shop_win;

/// <summary>Packages, gold, gems and souls for sale.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/shop_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.shop", 10001, "Shop"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    public Bhv pageGold(bool checkHelp = false) => this;

    public Bhv pageGem() => this;

    public Bhv pageSoul(bool checkHelp = false) => this;

    public void checkHelpTrigger() { }

    public void buildElements() { }

    protected override void onClosing() => closeAll();
}
