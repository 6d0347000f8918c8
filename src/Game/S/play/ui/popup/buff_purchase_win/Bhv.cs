namespace Assets.S.play.ui.popup.buff_purchase_win;

/// <summary>Offers a buff for some time.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/buff_purchase_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.buff", 10001, "Start a buff"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    /// <summary>Shows the buff with this id.</summary>
    public Bhv buffObj(int buffId) => this;

    protected override void onClosing() => stepBack();
}
