namespace Assets.data.table;

/// <summary>A text that the code looks up by a fixed number. Its columns stand in an order of their own: the number comes last.</summary>
public abstract class StringRow : NamedRow
{
    public string text { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 1: name = cells.text(nameof(name)); break;
            case 2: text = cells.text(nameof(text)); break;
            case 3: id = cells.int32(nameof(id)); break;
            default: return false;
        }
        return true;
    }
}

/// <summary>A piece of a resource path, or another fixed string. See <see cref="ResNames"/>.</summary>
public sealed class FixedStringRow : StringRow;

/// <summary>A string of the trouble report.</summary>
public sealed class ReportStringRow : StringRow;

public sealed class StringTable<DataType>(string resPath) : NamedTable<DataType>(resPath) where DataType : StringRow, new()
{
    /// <summary>None when no row has this number.</summary>
    public string? getText(int id) => findById(id)?.text;
}
