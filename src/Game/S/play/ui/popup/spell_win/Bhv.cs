namespace Assets.S.play.ui.popup.spell_win;

/// <summary>The hero's spells and the buffs.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/spell_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.hero_spell", 9002, "Spells"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    protected override void onClosing() => closeAll();
}
