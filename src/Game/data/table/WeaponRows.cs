namespace Assets.data.table;

/// <summary>A level of the bow. Its name is the file of its icon.</summary>
public sealed class BowLevelRow : NamedRow
{
    readonly MaskedInt levelCell = new();

    public int level => levelCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: levelCell.set(cells.int32(nameof(level))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A kind of arrow. Its name is part of its icon's path.</summary>
public sealed class ArrowRow : NamedRow
{
    readonly MaskedLong baseDamageCell = new(1);
    readonly MaskedInt firingCycleMinCell = new(1);
    readonly MaskedInt firingCycleMaxCell = new();
    readonly MaskedInt column6Cell = new(1);
    readonly MaskedInt stackCell = new(1);
    readonly MaskedInt coefficientCell = new(1000);

    public long baseDamage => baseDamageCell.get();
    public int firingCycleMin => firingCycleMinCell.get();

    /// <summary>Counts only when it is greater than <see cref="firingCycleMin"/>.</summary>
    public int firingCycleMax => firingCycleMaxCell.get();

    /// <summary>Copied into the player's arrow, where nothing reads it.</summary>
    public int column6 => column6Cell.get();

    /// <summary>How many arrows one shot is.</summary>
    public int stack => stackCell.get();

    /// <summary>In thousandths. Orders the arrows, and makes prices and bonuses fair between fast and slow ones.</summary>
    public int coefficient => coefficientCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: baseDamageCell.set(cells.int64(nameof(baseDamage))); break;
            case 4: firingCycleMinCell.set(cells.int32(nameof(firingCycleMin))); break;
            case 5: firingCycleMaxCell.set(cells.int32(nameof(firingCycleMax))); break;
            case 6: column6Cell.set(cells.int32(nameof(column6))); break;
            case 7: stackCell.set(cells.int32(nameof(stack))); break;
            case 8: coefficientCell.set(cells.int32(nameof(coefficient))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>An archery skill. Its name is part of its icon's path.</summary>
public sealed class ArcherySkillRow : NamedRow
{
    readonly MaskedInt unlockStageCell = new();
    readonly MaskedInt maxLevelCell = new(1);
    readonly MaskedInt learnCostCell = new();
    readonly MaskedInt costBaseCell = new();
    readonly MaskedInt costStepCell = new();

    public int unlockStage => unlockStageCell.get();
    public int maxLevel => maxLevelCell.get();

    /// <summary>Gold for level 1. The skills are listed in the order of this price.</summary>
    public int learnCost => learnCostCell.get();

    /// <summary>Gold for the step from level 1 to 2.</summary>
    public int costBase => costBaseCell.get();

    /// <summary>Added to the price for each further level.</summary>
    public int costStep => costStepCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: unlockStageCell.set(cells.int32(nameof(unlockStage))); break;
            case 4: maxLevelCell.set(cells.int32(nameof(maxLevel))); break;
            case 5: learnCostCell.set(cells.int32(nameof(learnCost))); break;
            case 6: costBaseCell.set(cells.int32(nameof(costBase))); break;
            case 7: costStepCell.set(cells.int32(nameof(costStep))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A kind of enchantment that an arrow can have.</summary>
public sealed class ArrowEnchantRow : NamedRow
{
    public int sortOrder { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: sortOrder = cells.int32(nameof(sortOrder)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}
