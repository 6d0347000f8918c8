using Assets.data.table;
using Assets.game.user;

namespace Assets.game.stage;

/// <summary>The dungeons, one for each row of their table.</summary>
public sealed class DungeonListSection : GameSection
{
    /// <summary>From the first entry until all tickets are back.</summary>
    internal static readonly TimeSpan Recharge = TimeSpan.FromHours(18);

    readonly List<DungeonSection> list = [];

    public DungeonListSection()
    {
        foreach (var row in GameTableRegistry.Inst.d111.rows)
        {
            if (create(row.id) is { } dungeon) list.Add(own(row.id, dungeon));
            else Log.error(1939600782, false, 0, row.id);
        }
    }

    public IReadOnlyList<DungeonSection> dungeons => list;

    public int enterableCount => list.Count(dungeon => dungeon.canEnter);

    public StageGroupSection stageGroup => (StageGroupSection)parent!;

    public DungeonSection? dungeonById(int id)
    {
        foreach (var dungeon in list)
            if (dungeon.dungeonId == id) return dungeon;
        return null;
    }

    /// <summary>The player's best floor in a dungeon; 0 before the first.</summary>
    public long highestCleared(int dungeonId) => dungeonById(dungeonId)?.levelComponent.getHighestCleared() ?? 0;

    static DungeonSection? create(int id) => id switch
    {
        RouletteDungeonSection.Id => new RouletteDungeonSection(),
        BasementDungeonSection.Id => new BasementDungeonSection(),
        StagedDungeonSection.Id => new StagedDungeonSection(),
        _ => null,
    };
}
