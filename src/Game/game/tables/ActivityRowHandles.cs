using Assets.data.table;

namespace Assets.game.tables;

/// <summary>A calendar of daily gifts.</summary>
public sealed class AttendanceRowHandle() : RowHandle<AttendanceRow>(1678054892)
{
    public AttendanceRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<AttendanceRow> table => tables.d140;
}

/// <summary>A quest.</summary>
public sealed class QuestRowHandle() : TextRowHandle<QuestRow, DescRow>(71566016)
{
    public QuestRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<QuestRow> table => tables.d130;

    protected override KeyedTable<DescRow> texts => tables.textRegistry.t110;
}

/// <summary>A tutorial.</summary>
public sealed class TutorialRowHandle() : RowHandle<TutorialStepRow>(365810888)
{
    public TutorialRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<TutorialStepRow> table => tables.d190;
}

/// <summary>A dungeon.</summary>
public sealed class DungeonRowHandle() : TextRowHandle<DungeonRow, NameDescRow>(1254681699)
{
    const int noLeaderboard = 2;

    public DungeonRowHandle(int id) : this() => bindById(id);

    /// <summary>None for a dungeon without a leaderboard.</summary>
    public LeaderboardRow? leaderboardRow { get; private set; }

    protected override NamedTable<DungeonRow> table => tables.d111;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t240;

    protected override void clear()
    {
        base.clear();
        leaderboardRow = null;
    }

    protected override void onBound(DungeonRow row)
    {
        base.onBound(row);
        if (row.leaderboardId < 1) return;
        leaderboardRow = tables.d170.findById(row.leaderboardId);
        if (leaderboardRow == null) report(noLeaderboard, row.id, row.leaderboardId);
    }
}

/// <summary>A prize of the roulette.</summary>
public sealed class ResourceRowHandle() : TextRowHandle<DungeonTierRow, TextRow>(2017265970)
{
    public ResourceRowHandle(int id) : this() => bindById(id);

    /// <summary>Also without a text: then the row's name is shown.</summary>
    public override bool isValid => row != null;

    protected override NamedTable<DungeonTierRow> table => tables.d112;

    protected override KeyedTable<TextRow> texts => tables.textRegistry.t241;

    protected override int? textIdOf(DungeonTierRow row) => row.textId > 0 ? row.textId : null;
}

/// <summary>A leaderboard of the game platform.</summary>
public sealed class LeaderboardRowHandle() : TextRowHandle<LeaderboardRow, NameRow>(1430334904)
{
    public LeaderboardRowHandle(int id) : this() => bindById(id);

    public override bool isValid => row != null;

    protected override NamedTable<LeaderboardRow> table => tables.d170;

    protected override KeyedTable<NameRow> texts => tables.textRegistry.t200;

    /// <summary>By the name that the platform gave the leaderboard.</summary>
    public void bindByPlatformKey(string key) => bind(tables.d170.findByPlatformId(key));
}
