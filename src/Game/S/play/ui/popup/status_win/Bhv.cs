using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.status_win;

/// <summary>What the hero can do, and what the player has done.</summary>
public sealed class Bhv : TabbedWindow
{
    public required TapBhv TabStatus { get; init; }
    public required TapBhv TabStatistics { get; init; }

    public required status_page.Bhv StatusPage { get; init; }
    public required statistics_page.Bhv StatisticsPage { get; init; }

    protected override (TapBhv, UiBhv)[] pages => [(TabStatus, StatusPage), (TabStatistics, StatisticsPage)];

    [Template("play/window/status_win")]
    static Node layout()
    {
        TapBhv status, statistics;
        var statusPage = new status_page.Bhv();
        var statisticsPage = new statistics_page.Bhv();
        var window = WindowFrame.large(("ui.status", 101, "Status"), hasTabs: true, [],
            status = TapBhv.tab(("ui.status", 101, "Status"), 0),
            statistics = TapBhv.tab(("ui.status", 102, "Records"), 1),
            Style.sheet(new(16, 88, 768, 376)),
            Style.hollow(new(24, 96, 734, 360)),
            PageBhv.layout(statusPage),
            PageBhv.layout(statisticsPage));
        window.add(new Bhv { TabStatus = status, TabStatistics = statistics, StatusPage = statusPage, StatisticsPage = statisticsPage });
        return window;
    }

    public Bhv pageStatus() => showPage(this, StatusPage);

    public Bhv pageStatistics() => showPage(this, StatisticsPage);
}
