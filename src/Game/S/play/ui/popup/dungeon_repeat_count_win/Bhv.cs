namespace Assets.S.play.ui.popup.dungeon_repeat_count_win;

/// <summary>How often to go through a dungeon.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/dungeon_repeat_count_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.dungeon", 1, "Dungeons"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => stepBack();
}
