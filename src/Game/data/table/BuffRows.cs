namespace Assets.data.table;

/// <summary>A buff. Its name is part of its icon's path.</summary>
public sealed class BuffRow : NamedRow
{
    readonly MaskedInt unlockStageCell = new();
    readonly MaskedLong timeSecondsCell = new();

    public int unlockStage => unlockStageCell.get();

    /// <summary>How long to wait before it can be had again; 0 for no wait.</summary>
    public long timeSeconds => timeSecondsCell.get();

    /// <summary>Its name and description; less than 1 for none.</summary>
    public int textId { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: unlockStageCell.set(cells.int32(nameof(unlockStage))); break;
            case 4: timeSecondsCell.set(cells.int64(nameof(timeSeconds))); break;
            case 5: textId = cells.int32(nameof(textId)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>One way to buy a buff.</summary>
public sealed class BuffPriceRow : TableRow
{
    readonly MaskedLong durationSecondsCell = new();

    public int buffId { get; private set; }
    public int productId { get; private set; }
    public long durationSeconds => durationSecondsCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 1: buffId = cells.int32(nameof(buffId)); break;
            case 2: productId = cells.int32(nameof(productId)); break;
            case 3: durationSecondsCell.set(cells.int64(nameof(durationSeconds))); break;
            default: return false;
        }
        return true;
    }
}

/// <summary>A buff that the buff page lists.</summary>
public sealed class BuffListRow : KeyedRow
{
    public int sortOrder { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: sortOrder = cells.int32(nameof(sortOrder)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>Ties a buff to a spell of the hero.</summary>
public sealed class BuffSpellRow : KeyedRow
{
    public int spellId { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: spellId = cells.int32(nameof(spellId)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}
