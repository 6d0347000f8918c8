namespace Assets.S.play.ui.popup.spell_order_win;

/// <summary>Puts the spells into their quick slots. Every change counts at once.</summary>
public sealed class Bhv : PlayWindow
{
    static readonly Clip select = new Clip("select", 0.16f).scale([(0, 1), (0.05f, 1.008f, Ease.Out), (0.16f, 1, Ease.InOut)]);

    internal Bhv() => WindowFrame.large(("ui.hero_spell", 20001, "Spell order"), hasTabs: false, [select], View = new view.Bhv()).add(this);

    public Node Con => ((WindowFrame)Node).Con;

    public view.Bhv View { get; }

    public Animator conAni => field ??= Con.get<Animator>()!;

    protected override void onShown() => conAni.play("show");

    protected override void onClosing() => stepBack();
}
