namespace Assets.S.play.ui.popup.status_win.statistics_page;

/// <summary>What was counted since the first day.</summary>
public sealed class Bhv : PageBhv
{
    protected override ElementBhv titleRow(string icon) => new element.title.Bhv(icon);

    protected override ElementBhv valueRow() => new element.stat.Bhv();

    protected override void fillPage()
    {
        addGroup("clock", 20001, 20101, 20103, 20104, 20102);
        addGroup("stages", 10008, 20201, 20202, 20204, 20206, 20205);
        addGroup("gold", 10004, 20301, 20302);
        addGroup("town", 10005, 20405, 20404, 20401, 20402, 20403);
    }
}
