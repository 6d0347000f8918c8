namespace Assets.data.table;

/// <summary>A skill of the hero. Its name is part of its icon's path.</summary>
public sealed class SkillRow : NamedRow
{
    readonly MaskedInt unlockStageCell = new();
    readonly MaskedLong maxLevelCell = new(long.MaxValue);

    public int unlockStage => unlockStageCell.get();
    public int sortOrder { get; private set; }

    /// <summary>The group of the skill window that shows it.</summary>
    public int groupId { get; private set; }

    public long maxLevel => maxLevelCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: unlockStageCell.set(cells.int32(nameof(unlockStage))); break;
            case 4: sortOrder = cells.int32(nameof(sortOrder)); break;
            case 5: groupId = cells.int32(nameof(groupId)); break;
            case 6: maxLevelCell.set(cells.int64(nameof(maxLevel))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A relic. Its name is part of its icon's path.</summary>
public sealed class RelicRow : NamedRow
{
    readonly MaskedInt unlockStageCell = new();
    readonly MaskedInt maxLevelCell = new();
    readonly MaskedInt gemCostCell = new();
    readonly MaskedInt levelUpCostCell = new();

    public int unlockStage => unlockStageCell.get();
    public int sortOrder { get; private set; }
    public int maxLevel => maxLevelCell.get();

    /// <summary>Price of the relic itself.</summary>
    public int gemCost => gemCostCell.get();

    /// <summary>Gems for each level.</summary>
    public int levelUpCost => levelUpCostCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: unlockStageCell.set(cells.int32(nameof(unlockStage))); break;
            case 4: sortOrder = cells.int32(nameof(sortOrder)); break;
            case 5: maxLevelCell.set(cells.int32(nameof(maxLevel))); break;
            case 6: gemCostCell.set(cells.int32(nameof(gemCost))); break;
            case 7: levelUpCostCell.set(cells.int32(nameof(levelUpCost))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A spell of the hero. Its name is part of its icon's path.</summary>
public sealed class SpellRow : NamedRow
{
    readonly MaskedInt unlockStageCell = new();
    readonly MaskedInt maxLevelCell = new();
    readonly MaskedInt levelUpCostCell = new();

    /// <summary>How it recharges: 1 counts what has passed, 2 runs a timer, any other value keeps no time.</summary>
    public int activation { get; private set; }

    public int unlockStage => unlockStageCell.get();
    public int maxLevel => maxLevelCell.get();

    /// <summary>Gems for each level.</summary>
    public int levelUpCost => levelUpCostCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: activation = cells.int32(nameof(activation)); break;
            case 4: unlockStageCell.set(cells.int32(nameof(unlockStage))); break;
            case 5: maxLevelCell.set(cells.int32(nameof(maxLevel))); break;
            case 6: levelUpCostCell.set(cells.int32(nameof(levelUpCost))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}
