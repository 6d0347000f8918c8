namespace Assets.S.play.ui.popup.dungeon_list_win;

/// <summary>The dungeons.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/dungeon_list_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.dungeon", 1, "Dungeons"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => closeAll();
}
