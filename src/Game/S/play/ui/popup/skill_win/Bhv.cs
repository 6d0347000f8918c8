namespace Assets.S.play.ui.popup.skill_win;

/// <summary>Skills, archery and relics.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/skill_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.skill", 2, "Skills"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => closeAll();
}
