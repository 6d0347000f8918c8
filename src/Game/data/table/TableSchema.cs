using System.Reflection;

namespace Assets.data.table;

public enum CellKind { int32, int64, flag, text, localized }

public sealed record Column(int number, string name, CellKind kind);

/// <summary>The columns of a table, found by letting a row ask for each of them.</summary>
public sealed class TableSchema
{
    TableSchema(string resource, TableRow row)
    {
        this.resource = resource;
        isNamed = row is NamedRow;
        isKeyed = row is KeyedRow;
        var probe = new Probe();
        while (row.readColumn(++probe.number, probe)) { }
        columns = [.. probe.found.DistinctBy(column => column.number)];
    }

    /// <summary>Path of the packed table.</summary>
    public string resource { get; }

    public IReadOnlyList<Column> columns { get; }

    public bool isKeyed { get; }

    public bool isNamed { get; }

    /// <summary>All tables of the game.</summary>
    public static IEnumerable<TableSchema> all() =>
        of(typeof(GameTableRegistry), "cdb/table/").Concat(of(typeof(TextTableRegistry), "cdb/text/table/"));

    static IEnumerable<TableSchema> of(Type registry, string folder) =>
        from field in registry.GetFields()
        where field.FieldType.IsSubclassOf(typeof(Table))
        select new TableSchema(folder + field.Name, (TableRow)Activator.CreateInstance(rowType(field))!);

    static Type rowType(FieldInfo table) => table.FieldType.GetProperty("rows")!.PropertyType.GetGenericArguments()[0];

    sealed class Probe : CellReader
    {
        public readonly List<Column> found = [];
        public int number;

        public override int int32(string column) => note(column, CellKind.int32, 0);

        public override long int64(string column) => note(column, CellKind.int64, 0L);

        public override bool flag(string column) => note(column, CellKind.flag, false);

        public override string text(string column) => note(column, CellKind.text, "");

        public override (string code, string text) translation(string column) => note(column, CellKind.localized, ("", ""));

        T note<T>(string column, CellKind kind, T value)
        {
            found.Add(new(number, column, kind));
            return value;
        }
    }
}
