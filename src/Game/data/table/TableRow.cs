namespace Assets.data.table;

/// <summary>
/// A row of a content table. It is filled while its table loads and doesn't change afterwards. Columns are numbered
/// from 1, and one that the file leaves out keeps its default.
/// </summary>
public abstract class TableRow
{
    /// <summary>Reads one column's value. False for a number that the row doesn't have, without reading anything.</summary>
    protected internal abstract bool readColumn(int column, CellReader cells);

    /// <summary>Goes on until a column number that the row doesn't have.</summary>
    internal void readRow(PackedCells cells)
    {
        while (readColumn(cells.int32(), cells)) { }
    }

    /// <summary>The text in the current language, else in the default one, else an empty text.</summary>
    protected static string readLocalizedText(CellReader cells, string column)
    {
        string? chosen = null;
        for (var i = 0; i < TableSource.languages.Count; i++)
        {
            var (code, text) = cells.translation(column);
            if (text.Length == 0) continue;
            if ((chosen == null && code == LanguageCodes.defaultCode) || code == LanguageCodes.currentCode) chosen = text;
        }
        return chosen ?? "";
    }
}

/// <summary>A row that is found by its number.</summary>
public abstract class KeyedRow : TableRow
{
    public int id { get; private protected set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        if (column != 1) return false;
        id = cells.int32(nameof(id));
        return true;
    }
}

/// <summary>A row that is found by its number and by its name.</summary>
public abstract class NamedRow : KeyedRow
{
    public string name { get; private protected set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        if (column != 2) return base.readColumn(column, cells);
        name = cells.text(nameof(name));
        return true;
    }
}
