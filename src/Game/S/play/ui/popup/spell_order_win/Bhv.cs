namespace Assets.S.play.ui.popup.spell_order_win;

/// <summary>Puts the spells into their quick slots.</summary>
public sealed class Bhv : PlayWindow
{
    internal static Bhv layout() => WindowFrame.large(("ui.hero_spell", 20001, "Spell order"), hasTabs: false, []).add(new Bhv());

    protected override void onClosing() => stepBack();
}
