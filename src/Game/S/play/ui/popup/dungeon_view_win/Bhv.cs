namespace Assets.S.play.ui.popup.dungeon_view_win;

/// <summary>One dungeon: what waits there and the way in.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/dungeon_view_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.dungeon", 1, "Dungeons"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => stepBack();
}
