using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.party_win;

/// <summary>The companions.</summary>
public sealed class Bhv : TabbedWindow
{
    public required TapBhv TabCompanion { get; init; }

    public required companion_page.Bhv CompanionPage { get; init; }

    public required NoticeIcon TabCompanionSoulNoticeIcon { get; init; }

    public required NoticeIcon TabCompanionGemNoticeIcon { get; init; }

    public bool isCompanionPage => currentPage == CompanionPage;

    protected override (TapBhv, UiBhv)[] pages => [(TabCompanion, CompanionPage)];

    [Template("play/window/party_win")]
    static Node layout()
    {
        TapBhv companions;
        NoticeIcon souls, gems;
        companion_page.Bhv page;
        var window = WindowFrame.large(("ui.party", 10001, "Party"), hasTabs: true, [],
            companions = TapBhv.tab(("ui.party", 101, "Companions"), 0, souls = NoticeIcon.badge(Cost.soul, 68, -7), gems = NoticeIcon.badge(Cost.gem, 84, -7)),
            Style.sheet(new(16, 88, 768, 376)),
            page = new companion_page.Bhv());
        window.add(new Bhv
        {
            TabCompanion = companions, CompanionPage = page, TabCompanionSoulNoticeIcon = souls, TabCompanionGemNoticeIcon = gems,
        });
        return window;
    }

    public Bhv pageCompanion() => showPage(this, CompanionPage);
}
