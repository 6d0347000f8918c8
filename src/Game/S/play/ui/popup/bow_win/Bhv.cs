using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.bow_win;

/// <summary>The forge, where the bow is improved and evolves.</summary>
public sealed class Bhv : TabbedWindow
{
    static readonly Clip[] conMotions =
    [
        new Clip("idle", 1),
        new Clip("impSuccess", 0.24f).scale([(0, 1), (0.06f, 1.012f, Ease.Out), (0.24f, 1, Ease.InOut)]),
    ];

    public required view.Bhv View { get; init; }
    public required forge.Bhv Forge { get; init; }
    public required TapBhv TabImprove { get; init; }
    public required TapBhv TabEvolve { get; init; }
    public required NoticeIcon TabImproveNoticeIcon { get; init; }
    public required NoticeIcon TabEvolveNoticeIcon { get; init; }

    public bool isImprovePage => currentPage == View.ImprovePage;

    public bool isEvolvePage => currentPage == View.EvolvePage;

    public bool isPageNone => currentPage == null;

    protected override (TapBhv, UiBhv)[] pages => [(TabImprove, View.ImprovePage), (TabEvolve, View.EvolvePage)];

    [Template("play/window/bow_win")]
    static Node layout()
    {
        TapBhv improve, evolve;
        NoticeIcon canImprove, canEvolve;
        view.Bhv view;
        forge.Bhv forge;
        var window = WindowFrame.large(("ui.bow", 10002, "Bow"), hasTabs: true, conMotions,
            improve = TapBhv.tab(("ui.bow", 10003, "Improve"), 0, canImprove = NoticeIcon.badge(Cost.gold, 84, 0)),
            evolve = TapBhv.tab(("ui.bow", 10011, "Evolve"), 1, canEvolve = NoticeIcon.badge(Cost.soul, 84, 0)),
            view = bow_win.view.Bhv.layout(),
            forge = bow_win.forge.Bhv.layout());
        window.add(new Bhv
        {
            View = view, Forge = forge, TabImprove = improve, TabEvolve = evolve,
            TabImproveNoticeIcon = canImprove, TabEvolveNoticeIcon = canEvolve,
        });
        return window;
    }

    public Bhv playShowAni()
    {
        conAni.play("show");
        return this;
    }

    public Bhv pageImprove() => showPage(this, View.ImprovePage);

    public Bhv pageEvolve() => showPage(this, View.EvolvePage);

    protected override void onShown()
    {
        base.onShown();
        // Whoever opens it says whether it snaps into place.
        conAni.play("idle");
    }
}
