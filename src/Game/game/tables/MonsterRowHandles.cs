using Assets.data.table;

namespace Assets.game.tables;

/// <summary>A kind of monster. Only the row itself is needed; what else is missing reads as none.</summary>
public sealed class MonsterRowHandle() : RowHandle<MonsterRow>(52754793)
{
    string? pathCache;

    public MonsterRowHandle(int id) : this() => bindById(id);

    public NameRow? textRow { get; private set; }

    /// <summary>What the monster's behaviour reads.</summary>
    public MonsterSpawnRow? paramRow { get; private set; }

    /// <summary>What the spawner reads.</summary>
    public MonsterSpawnLiteRow? spawnParamRow { get; private set; }

    /// <summary>Several monsters may share a model.</summary>
    public string? modelName => row is { assetName.Length: > 0 } ? row.assetName : row?.name;

    public string? assetPath => row == null ? null : pathCache ??= ResNames.monsters + modelName;

    protected override NamedTable<MonsterRow> table => tables.d090;

    public void release() => clear();

    protected override void clear()
    {
        base.clear();
        textRow = null;
        paramRow = null;
        spawnParamRow = null;
        pathCache = null;
    }

    protected override void onBound(MonsterRow row)
    {
        textRow = tables.textRegistry.t140.findById(row.id);
        paramRow = tables.m010.findById(row.id);
        spawnParamRow = tables.m011.findById(row.id);
    }
}

/// <summary>The monsters that a stage or a special mode draws from.</summary>
public sealed class MonsterGroupRowHandle() : RowHandle<SpawnGroupRow>(779954888)
{
    public MonsterGroupRowHandle(int id) : this() => bindById(id);

    /// <summary>Monsters that come one after another; none until it is built.</summary>
    public IReadOnlyList<FirstGroupEntry>? firstList { get; private set; }

    /// <summary>Monsters that come in waves; none until it is built.</summary>
    public IReadOnlyList<SecondGroupEntry>? secondList { get; private set; }

    protected override NamedTable<SpawnGroupRow> table => tables.d110;

    /// <summary>False when the group has no monster.</summary>
    public bool buildFirstList()
    {
        if (row == null) return false;
        firstList = build(tables.l010.rows, entry => new FirstGroupEntry(this, entry), 100);
        return firstList.Count > 0;
    }

    /// <summary>False when the group has no monster.</summary>
    public bool buildSecondList()
    {
        if (row == null) return false;
        secondList = build(tables.l020.rows, entry => new SecondGroupEntry(this, entry), 200);
        return secondList.Count > 0;
    }

    public void release() => clear();

    protected override void clear()
    {
        base.clear();
        foreach (var entry in firstList ?? []) entry.release();
        foreach (var entry in secondList ?? []) entry.release();
        firstList = null;
        secondList = null;
    }

    List<TEntry> build<TEntry>(IEnumerable<SpawnEntryRow> rows, Func<SpawnEntryRow, TEntry> make, int step) where TEntry : GroupEntry
    {
        var list = new List<TEntry>();
        foreach (var entryRow in rows)
        {
            if (entryRow.groupId != rowId) continue;
            var entry = make(entryRow);
            if (entry.isValid) list.Add(entry);
            else report(step + 1, entryRow.groupId, entryRow.monsterId);
        }
        if (list.Count == 0) report(step + 2, rowId);
        return list;
    }
}

/// <summary>A monster of a group, and how often it comes compared with the others.</summary>
public abstract class GroupEntry : OwnedObj<MonsterGroupRowHandle>
{
    protected GroupEntry(MonsterGroupRowHandle group, SpawnEntryRow row, int step) : base(group)
    {
        this.row = row;
        monster = new(row.monsterId);
        if (!monster.isValid) Log.error(1356678842, false, step + 2);
    }

    public SpawnEntryRow? row { get; private set; }

    public MonsterRowHandle? monster { get; private set; }

    public bool isValid => owner is { isValid: true } group && monster is { isValid: true } && row?.groupId == group.rowId;

    public void release()
    {
        monster?.release();
        monster = null;
        row = null;
        setOwner(null);
    }
}

public sealed class FirstGroupEntry(MonsterGroupRowHandle group, SpawnEntryRow row) : GroupEntry(group, row, 100);

public sealed class SecondGroupEntry(MonsterGroupRowHandle group, SpawnEntryRow row) : GroupEntry(group, row, 200);
