using Stat = Assets.S.play.ui.popup.status_win.statistics_page.element.stat.Bhv;

namespace Assets.S.play.ui.popup.status_win.statistics_page;

/// <summary>What was counted since the first day.</summary>
public sealed class Bhv : PageBhv
{
    protected override void fillPage()
    {
        addGroup<Stat>("clock", 20001, 20101, 20103, 20104, 20102);
        addGroup<Stat>("stages", 10008, 20201, 20202, 20204, 20206, 20205);
        addGroup<Stat>("gold", 10004, 20301, 20302);
        addGroup<Stat>("town", 10005, 20405, 20404, 20401, 20402, 20403);
    }
}
