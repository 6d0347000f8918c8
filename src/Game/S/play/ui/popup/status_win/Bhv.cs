using Assets.G.ui.tool.bhv;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.status_win;

/// <summary>What the hero can do, and what the player has done.</summary>
public sealed class Bhv : TabbedWindow
{
    Bhv() => WindowFrame.large(("ui.status", 101, "Status"), hasTabs: true, [],
        TabStatus = TapBhv.tab(("ui.status", 101, "Status"), 0),
        TabStatistics = TapBhv.tab(("ui.status", 102, "Records"), 1),
        Style.sheet(WindowFrame.Page),
        Style.view("dusk", new(24, 96, 152, 360), 1.2f, left: 240, lower: 412, light: new(-20, 10), Puppet.hero(70, 303)),
        Style.tag(new(36, 414, 128, 30), Style.title(("ui.status", 10006, "The archer"), 64, 14, 14, Ink.Bone, TextAlign.Center, 116)),
        ShowHelpConfirm.letters(156, 116),
        Style.hollow(new(184, 96, 574, 360)),
        StatusPage = new status_page.Bhv(),
        StatisticsPage = new statistics_page.Bhv()).add(this);

    public TapBhv TabStatus { get; }
    public TapBhv TabStatistics { get; }

    public status_page.Bhv StatusPage { get; }
    public statistics_page.Bhv StatisticsPage { get; }

    protected override (TapBhv, UiBhv)[] pages => [(TabStatus, StatusPage), (TabStatistics, StatisticsPage)];

    [Template("play/window/status_win")]
    static Node layout() => new Bhv();

    public Bhv pageStatus() => showPage(this, StatusPage);

    public Bhv pageStatistics() => showPage(this, StatisticsPage);
}
