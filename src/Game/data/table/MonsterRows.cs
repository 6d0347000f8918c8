namespace Assets.data.table;

/// <summary>A kind of monster.</summary>
public sealed class MonsterRow : NamedRow
{
    /// <summary>Folder of its pictures. Empty: the row's name, so that monsters can share pictures.</summary>
    public string assetName { get; private set; } = "";

    /// <summary>In thousandths.</summary>
    public int modelScale { get; private set; } = 1000;

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: assetName = cells.text(nameof(assetName)); break;
            case 4: modelScale = cells.int32(nameof(modelScale)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>How a monster of the later list of its group appears. The id is the monster's.</summary>
public sealed class MonsterSpawnRow : KeyedRow
{
    public int tier { get; private set; }

    /// <summary>Grade of its speed.</summary>
    public int paramA { get; private set; }

    public int defense { get; private set; }

    /// <summary>Its weight, which resists knock-back.</summary>
    public int paramB { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: tier = cells.int32(nameof(tier)); break;
            case 3: paramA = cells.int32(nameof(paramA)); break;
            case 4: defense = cells.int32(nameof(defense)); break;
            case 5: paramB = cells.int32(nameof(paramB)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>How a monster of the first list of its group appears. The id is the monster's.</summary>
public sealed class MonsterSpawnLiteRow : KeyedRow
{
    public int tier { get; private set; }
    public int defense { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: tier = cells.int32(nameof(tier)); break;
            case 3: defense = cells.int32(nameof(defense)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A spell that works on or by monsters.</summary>
public sealed class StatusEffectRow : NamedRow;

/// <summary>A group of monsters that appear together. Its name is the folder of its background.</summary>
public sealed class SpawnGroupRow : NamedRow;

/// <summary>A monster in a group.</summary>
public sealed class SpawnEntryRow : TableRow
{
    readonly MaskedInt weightCell = new(1);

    public int groupId { get; private set; }
    public int monsterId { get; private set; }

    /// <summary>Chance among the group's monsters.</summary>
    public int weight => weightCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 1: groupId = cells.int32(nameof(groupId)); break;
            case 2: monsterId = cells.int32(nameof(monsterId)); break;
            case 3: weightCell.set(cells.int32(nameof(weight))); break;
            default: return false;
        }
        return true;
    }
}

/// <summary>A barrier of the enemies. Its name is the folder of its pictures.</summary>
public sealed class BarrierRow : NamedRow;

/// <summary>A mercenary. Its name is the folder of its pictures.</summary>
public sealed class MercenaryRow : NamedRow;
