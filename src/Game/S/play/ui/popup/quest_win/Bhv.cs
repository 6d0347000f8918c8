namespace Assets.S.play.ui.popup.quest_win;

/// <summary>Quests and their rewards.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/quest_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.quest", 1, "Quests"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => closeAll();
}
