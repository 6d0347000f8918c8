namespace Assets.S.play.ui.popup.spell_order_win;

/// <summary>Puts the spells into their quick slots. Every change counts at once.</summary>
public sealed class Bhv : PlayWindow
{
    static readonly Clip select = new Clip("select", 0.16f).scale([(0, 1), (0.05f, 1.008f, Ease.Out), (0.16f, 1, Ease.InOut)]);

    public required Node Con { get; init; }

    public required view.Bhv View { get; init; }

    public Animator conAni => field ??= Con.get<Animator>()!;

    internal static Bhv layout()
    {
        view.Bhv view;
        var window = WindowFrame.large(("ui.hero_spell", 20001, "Spell order"), hasTabs: false, [select], view = spell_order_win.view.Bhv.layout());
        return window.add(new Bhv { Con = window.Con, View = view });
    }

    protected override void onShown() => conAni.play("show");

    protected override void onClosing() => stepBack();
}
