namespace Assets.data.table;

/// <summary>A companion. Its name is part of the paths of its pictures.</summary>
public sealed class CompanionRow : NamedRow
{
    readonly MaskedInt unlockStageCell = new();
    readonly MaskedInt gemCostCell = new();

    public int unlockStage => unlockStageCell.get();
    public int gemCost => gemCostCell.get();

    /// <summary>Tells the player that its training is done.</summary>
    public int notificationId { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: unlockStageCell.set(cells.int32(nameof(unlockStage))); break;
            case 4: gemCostCell.set(cells.int32(nameof(gemCost))); break;
            case 5: notificationId = cells.int32(nameof(notificationId)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A skill of a companion.</summary>
public sealed class CompanionSkillRow : NamedRow;

/// <summary>A trait of a companion.</summary>
public sealed class CompanionTraitRow : NamedRow
{
    readonly MaskedLong maxLevelCell = new(long.MaxValue);

    public int textId { get; private set; }
    public long maxLevel => maxLevelCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: textId = cells.int32(nameof(textId)); break;
            case 4: maxLevelCell.set(cells.int64(nameof(maxLevel))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A piece of equipment for companions. Its name is part of its icon's path.</summary>
public sealed class EquipmentRow : NamedRow
{
    readonly MaskedInt gemCostCell = new();

    public int gemCost => gemCostCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: gemCostCell.set(cells.int32(nameof(gemCost))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}
