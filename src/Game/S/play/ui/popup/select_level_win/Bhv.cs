namespace Assets.S.play.ui.popup.select_level_win;

/// <summary>Lets the player choose a level.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/select_level_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.play", 251, "Where to farm?"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    public Bhv title(string text) => this;

    public Bhv desc(string text) => this;

    public Bhv confirmText(int textId) => this;

    public Bhv minLevel(Func<long> getter) => this;

    public Bhv maxLevel(Func<long> getter) => this;

    public Bhv curLevel(long level) => this;

    public Bhv doChangeLevel(Action<long> callback) => this;

    protected override void onClosing() => stepBack();
}
