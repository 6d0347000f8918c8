using System.Collections.Immutable;
using Assets.Lib.console;

namespace Assets.data.table;

/// <summary>A content table, whatever its rows are.</summary>
public abstract class Table
{
    /// <summary>Reads the table anew, with new rows. False when it has no resource.</summary>
    public abstract bool reload();
}

/// <summary>
/// A content table: all rows of one packed resource, read at once. One that can't be read throws, because the game
/// can't go on without it.
/// </summary>
public class Table<DataType> : Table where DataType : TableRow, new()
{
    protected readonly string? resPath;

    public Table() { }

    public Table(string resPath)
    {
        this.resPath = resPath;
        load(resPath);
    }

    /// <summary>In the order of the file.</summary>
    public ImmutableArray<DataType> rows { get; private set; } = [];

    public override bool reload()
    {
        if (resPath == null) return false;
        clear();
        load(resPath);
        return true;
    }

    public virtual void clear() => rows = [];

    protected virtual void buildIndex() { }

    /// <summary>Tables load before the console's log exists, so the engine's takes the message then.</summary>
    protected void reportError(string message)
    {
        if (Ctrl.Inst.console != null) Log.error(message);
        else World.Current.Log.error($"{resPath}: {message}");
    }

    void load(string path)
    {
        var read = ImmutableArray.CreateBuilder<DataType>();
        try
        {
            var packed = World.Current.Resources.bytes(path) ?? throw new FileNotFoundException("The resource is missing.");
            using var cipher = TableFormat.makeCipher();
            var cells = new PackedCells(cipher.DecryptCbc(packed, cipher.IV, cipher.Padding));
            for (var left = cells.int32(); left > 0; left--)
            {
                var row = new DataType();
                row.readRow(cells);
                read.Add(row);
            }
            rows = read.ToImmutable();
            checkEnd(cells);
            buildIndex();
        }
        catch (Exception e)
        {
            throw new InvalidDataException($"Table {path} can't be read after {read.Count} rows: {e.Message}", e);
        }
    }

    /// <summary>Other values mean that the rows were read out of step: the packer knew other columns.</summary>
    void checkEnd(PackedCells cells)
    {
        for (var i = 0; i < TableFormat.checkValues; i++)
            if (cells.int32() != TableFormat.checkValue(i)) reportError("CDB 불러오기 중 더미 데이터 불일치");
    }
}

/// <summary>A table whose rows are found by their number.</summary>
public class KeyedTable<DataType> : Table<DataType> where DataType : KeyedRow, new()
{
    readonly Dictionary<int, DataType> byId = [];

    public KeyedTable() { }

    public KeyedTable(string resPath) : base(resPath) { }

    /// <summary>None when no row has this number.</summary>
    public DataType? findById(int id) => byId.GetValueOrDefault(id);

    public override void clear()
    {
        base.clear();
        byId.Clear();
    }

    protected override void buildIndex()
    {
        base.buildIndex();
        foreach (var row in rows)
        {
            if (byId.ContainsKey(row.id)) reportError("CDB Table에 중복 ID 발생");
            byId.Add(row.id, row);
        }
    }
}

/// <summary>A table whose rows are also found by their name.</summary>
public class NamedTable<DataType> : KeyedTable<DataType> where DataType : NamedRow, new()
{
    readonly Dictionary<string, DataType> byName = [];

    public NamedTable() { }

    public NamedTable(string resPath) : base(resPath) { }

    /// <summary>Ask only for names that the table holds; another one throws.</summary>
    public DataType findByName(string name) => byName[name];

    public override void clear()
    {
        base.clear();
        byName.Clear();
    }

    protected override void buildIndex()
    {
        base.buildIndex();
        foreach (var row in rows)
        {
            if (byName.ContainsKey(row.name)) reportError("CDB Table에 중복 Name 발생");
            byName.Add(row.name, row);
        }
    }
}
