using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.party_win;

/// <summary>The companions.</summary>
public sealed class Bhv : TabbedWindow
{
    Bhv()
    {
        WindowFrame.large(("ui.party", 10001, "Party"), hasTabs: true, [],
            TabCompanion = TapBhv.tab(("ui.party", 101, "Companions"), 0,
                TabCompanionSoulNoticeIcon = NoticeIcon.badge(Cost.soul, 68, -7),
                TabCompanionGemNoticeIcon = NoticeIcon.badge(Cost.gem, 84, -7)),
            Style.sheet(WindowFrame.Page),
            CompanionPage = new companion_page.Bhv()).add(this);
    }

    public TapBhv TabCompanion { get; }

    public companion_page.Bhv CompanionPage { get; }

    public NoticeIcon TabCompanionSoulNoticeIcon { get; }

    public NoticeIcon TabCompanionGemNoticeIcon { get; }

    public bool isCompanionPage => currentPage == CompanionPage;

    protected override (TapBhv, UiBhv)[] pages => [(TabCompanion, CompanionPage)];

    [Template("play/window/party_win")]
    static Node layout() => new Bhv();

    public Bhv pageCompanion() => showPage(this, CompanionPage);
}
