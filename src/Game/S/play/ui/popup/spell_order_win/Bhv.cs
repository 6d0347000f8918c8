namespace Assets.S.play.ui.popup.spell_order_win;

/// <summary>Puts the spells into their quick slots. Every change counts at once.</summary>
public sealed class Bhv : PlayWindow
{
    internal Bhv() => WindowFrame.large(("ui.hero_spell", 20001, "Spell order"), hasTabs: false, [Motion.nudge("select")], View = new view.Bhv()).add(this);

    public view.Bhv View { get; }

    protected override void onShown() => conAni.play("show");

    protected override void onClosing() => stepBack();
}
