namespace Assets.data.table;

/// <summary>A text of the interface, of the log or of a reason.</summary>
public sealed class TextRow : KeyedRow
{
    public string text { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: text = readLocalizedText(cells, nameof(text)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>What something is called.</summary>
public sealed class NameRow : KeyedRow
{
    public string name { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: name = readLocalizedText(cells, nameof(name)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>What something is about.</summary>
public sealed class DescRow : KeyedRow
{
    public string desc { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: desc = readLocalizedText(cells, nameof(desc)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>What something is called and does.</summary>
public sealed class NameDescRow : KeyedRow
{
    public string name { get; private set; } = "";

    public string desc { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: name = readLocalizedText(cells, nameof(name)); break;
            case 3: desc = readLocalizedText(cells, nameof(desc)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>What a costume is called.</summary>
public sealed class SkinNameRow : KeyedRow
{
    public string name { get; private set; } = "";

    /// <summary>For places where the name takes two lines; may be empty.</summary>
    public string shortName { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: name = readLocalizedText(cells, nameof(name)); break;
            case 3: shortName = readLocalizedText(cells, nameof(shortName)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A chapter of the help.</summary>
public sealed class HelpCategoryRow : KeyedRow
{
    public int order { get; private set; }

    public string name { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: order = cells.int32(nameof(order)); break;
            case 3: name = readLocalizedText(cells, nameof(name)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A text of the help.</summary>
public sealed class HelpEntryRow : KeyedRow
{
    public int categoryId { get; private set; }

    public string name { get; private set; } = "";

    public string desc { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: categoryId = cells.int32(nameof(categoryId)); break;
            case 3: name = readLocalizedText(cells, nameof(name)); break;
            case 4: desc = readLocalizedText(cells, nameof(desc)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}
