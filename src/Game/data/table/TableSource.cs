using System.Globalization;

namespace Assets.data.table;

/// <summary>A fault in the source of a table.</summary>
public sealed class TableSourceException(int line, string message) : Exception(message)
{
    public int line { get; } = line;
}

/// <summary>A row as it was written: cells by the names in the first line.</summary>
public sealed record SourceRow(int line, IReadOnlyDictionary<string, string> cells)
{
    /// <summary>Empty when the cell is empty or its column is left out.</summary>
    public string this[string column] => cells.GetValueOrDefault(column, "");

    /// <summary>0 when the cell is empty.</summary>
    public long number(string column)
    {
        var cell = this[column];
        if (cell == "") return 0;
        return long.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new TableSourceException(line, $"\"{cell}\" in column {column} is no whole number");
    }
}

/// <summary>A table as people write it: a line of column names, then one row a line, cells separated by tabs.</summary>
public sealed class TableSource
{
    /// <summary>The languages of a localised text, each a column.</summary>
    public static readonly IReadOnlyList<string> languages = Enum.GetNames<Language>()[1..^1];

    readonly HashSet<string> headings;

    public TableSource(TableSchema schema, string text)
    {
        this.schema = schema;
        headings = [.. schema.columns.SelectMany(headingsOf)];
        rows = [.. read(text.ReplaceLineEndings("\n").Split('\n'))];
    }

    public TableSchema schema { get; }

    public IReadOnlyList<SourceRow> rows { get; }

    /// <summary>What the columns of a text are called: by the language alone when the row has no other text.</summary>
    public IEnumerable<string> headingsOf(Column column) =>
        column.kind != CellKind.localized ? [column.name]
        : schema.columns.Count(c => c.kind == CellKind.localized) == 1 ? languages
        : languages.Select(language => $"{column.name}.{language}");

    IEnumerable<SourceRow> read(string[] lines)
    {
        string[]? names = null;
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#') continue;
            var cells = lines[i].Split('\t');
            if (names == null)
            {
                names = cells;
                checkHeadings(names, i + 1);
                continue;
            }
            if (cells.Length > names.Length) throw new TableSourceException(i + 1, $"{cells.Length} cells in a table of {names.Length} columns");
            var row = new Dictionary<string, string>();
            for (var k = 0; k < cells.Length; k++) row[names[k]] = cells[k].Replace("\\n", "\n");
            yield return new(i + 1, row);
        }
    }

    void checkHeadings(string[] names, int line)
    {
        foreach (var name in names)
            if (!headings.Contains(name)) throw new TableSourceException(line, $"there is no column {name}, but {string.Join(", ", headings)}");
        if (names.Distinct().Count() < names.Length) throw new TableSourceException(line, "a column stands here twice");
    }
}
