using Assets.data.table;

namespace Assets.game.user.attendance;

public sealed class AttendanceListData : Data
{
    public AttendanceListData() => activeId = declareInt(1);

    /// <summary>0 for none.</summary>
    public Saved<int> activeId { get; }
}

/// <summary>The calendars of gifts for coming back. They run one after another.</summary>
public sealed class AttendanceList : GameSection
{
    const int firstCalendar = 1;
    const int problem = 1607714718;

    readonly AttendanceListData record;
    readonly List<Attendance> list = [];

    public AttendanceList()
    {
        record = createData<AttendanceListData>();
        foreach (var row in GameTableRegistry.Inst.d140.rows.OrderBy(static row => row.id))
        {
            Attendance? calendar = row.id switch
            {
                firstCalendar => new GoldCalendar(row.id, list.Count),
                301 => new SoulCalendar(row.id, list.Count),
                _ => null,
            };
            if (calendar != null) list.Add(own(row.id, calendar));
            else Log.error(problem, false, 0, row.id);
        }
        setWantsUpdate(true);
    }

    /// <summary>In the order in which they run.</summary>
    public IReadOnlyList<Attendance> calendars => list;

    public Attendance? active { get; private set; }

    public Attendance? find(int id)
    {
        foreach (var calendar in list)
            if (calendar.getKey() == id) return calendar;
        return null;
    }

    public Attendance? activeOrLastComplete() => active ?? list.FindLast(static calendar => calendar.isComplete);

    /// <summary>False when it can't become the active one.</summary>
    public bool activate(Attendance? calendar)
    {
        if (calendar is not { isComplete: false, isLocked: false })
        {
            Log.error(problem, false, calendar == null ? 101 : calendar.isComplete ? 102 : 103);
            return false;
        }
        syncActive();
        if (calendar == active) return true;
        if (active != null)
        {
            Log.warning(problem, false, 111);
            return false;
        }
        record.activeId.value = calendar.getKey();
        active = calendar;
        calendar.onActivated();
        return true;
    }

    /// <summary>Goes on with the next open calendar when none is active.</summary>
    public bool advance()
    {
        syncActive();
        if (active != null) return false;
        foreach (var calendar in list)
            if (!calendar.isComplete && !calendar.isLocked && activate(calendar)) return true;
        return false;
    }

    /// <summary>Gifts of souls follow the best stage.</summary>
    public void refreshAllRewards()
    {
        foreach (var calendar in list) calendar.refreshRewards();
    }

    internal void onCalendarClaimed() => advance();

    protected override void onBuild()
    {
        base.onBuild();
        activate(find(firstCalendar));
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        advance();
    }

    protected override void onUpdate()
    {
        base.onUpdate();
        advance();
    }

    /// <summary>The file, and each claim, may leave a complete calendar active.</summary>
    void syncActive()
    {
        var stored = record.activeId.value == 0 ? null : find(record.activeId.value);
        if (stored is not { isComplete: false })
        {
            stored = null;
            record.activeId.value = 0;
        }
        if (stored == active) return;
        var old = active;
        active = stored;
        old?.onDeactivated();
        active?.onActivated();
    }
}
