using Assets.data.table;
using Assets.game.local;

namespace Tests;

/// <summary>
/// The game's tables with just the rows that a test gives; all others are empty. What is no table still comes from
/// the content that the world had before.
/// <code>
/// new TestTables()
///     .add("d060", """
///         id | name  | baseDamage
///         1  | steel | 10
///         """)
///     .addText("t080", """
///         id | name.en | desc.en
///         1  | Steel   | Flies {0} times.
///         """)
///     .load();
/// </code>
/// </summary>
public sealed class TestTables : IContent
{
    readonly IContent? others = World.Current.Resources.Content;
    readonly Dictionary<string, TableSchema> schemas = TableSchema.all().ToDictionary(schema => schema.resource);
    readonly Dictionary<string, byte[]> packed = [];
    byte[]? empty;

    public TestTables() => World.Current.Resources.Content = this;

    public TestTables add(string table, string rows) => put("cdb/table/" + table, rows);

    public TestTables addText(string table, string rows) => put("cdb/text/table/" + table, rows);

    /// <summary>A table of this world, packed by hand.</summary>
    public TestTables addPacked(string path, byte[]? bytes)
    {
        if (bytes == null) schemas.Remove(path);
        else packed[path] = bytes;
        return this;
    }

    /// <summary>In English, unless the test set another device language before.</summary>
    public GameTableRegistry load()
    {
        LanguageMgr.create();
        return new();
    }

    public byte[]? bytes(string path) =>
        packed.TryGetValue(path, out var table) ? table
        : schemas.TryGetValue(path, out var schema) ? empty ??= TableWriter.pack(new(schema, ""))
        : others?.bytes(path);

    public Sprite? sprite(string path) => others?.sprite(path);

    public Sound? sound(string path) => others?.sound(path);

    TestTables put(string path, string rows)
    {
        var lines = rows.ReplaceLineEndings("\n").Split('\n').Select(line => string.Join('\t', line.Split('|').Select(cell => cell.Trim())));
        packed[path] = TableWriter.pack(new(schemas[path], string.Join('\n', lines)));
        return this;
    }
}
