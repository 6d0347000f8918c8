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

    Bhv()
    {
        WindowFrame.large(("ui.bow", 10002, "Bow"), hasTabs: true, conMotions,
            TabImprove = TapBhv.tab(("ui.bow", 10003, "Improve"), 0, TabImproveNoticeIcon = NoticeIcon.badge(Cost.gold, 84, 0)),
            TabEvolve = TapBhv.tab(("ui.bow", 10011, "Evolve"), 1, TabEvolveNoticeIcon = NoticeIcon.badge(Cost.soul, 84, 0)),
            View = new view.Bhv(),
            Forge = new forge.Bhv()).add(this);
    }

    public view.Bhv View { get; }
    public forge.Bhv Forge { get; }
    public TapBhv TabImprove { get; }
    public TapBhv TabEvolve { get; }
    public NoticeIcon TabImproveNoticeIcon { get; }
    public NoticeIcon TabEvolveNoticeIcon { get; }

    public bool isImprovePage => currentPage == View.ImprovePage;

    public bool isEvolvePage => currentPage == View.EvolvePage;

    public bool isPageNone => currentPage == null;

    protected override (TapBhv, UiBhv)[] pages => [(TabImprove, View.ImprovePage), (TabEvolve, View.EvolvePage)];

    [Template("play/window/bow_win")]
    static Node layout() => new Bhv();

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
