namespace Assets.S.play.ui.popup.status_win.status_page;

/// <summary>The hero's numbers of this moment.</summary>
public sealed class Bhv : PageBhv
{
    protected override ElementBhv titleRow(string icon) => new element.title.Bhv(icon);

    protected override ElementBhv valueRow() => new element.stat.Bhv();

    protected override void fillPage()
    {
        addGroup("bow", 10003, 10301, 10302, 10303);
        addGroup("dps", 10002, 10202, 10203, 10204, 10205);
        addGroup("gold", 10004, 10402, 10404, 10401, 10403, 10405, 10406);
        addGroup("stages", 10008, 10801, 10802, 10803, 10804);
        addGroup("town", 10005, 10502, 10504, 10501, 10506, 10503, 10507, 10505);
        addGroup("boss", 10007, 10701, 10702, 10703, 10704, 10705, 10706, 10707, 10708);
    }
}
