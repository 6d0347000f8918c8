using Assets.data.table;
using Content.Packing;

namespace Content.Tables;

/// <summary>
/// Packs all tables of the game, after checking them against each other. They are one piece, since a row may refer
/// to any other table. A table without a source is empty.
/// </summary>
public sealed class TableStep : IStep
{
    const string gameFolder = "cdb/table/";
    const string textFolder = "cdb/text/table/";

    public IEnumerable<Piece> pieces(Sources sources)
    {
        var files = sources.below("tables", ".tsv");
        if (files.Count == 0) return [];
        var placeholders = sources.find(Placeholders.Path) ?? throw new SourceError(files[0], 1, $"{Placeholders.Path} is missing");
        var drawings = sources.below("art", ".svg").Select(file => file.Name).Where(TableCheck.isShown).ToHashSet();
        return [new("tables", [.. files, placeholders], output => inWorld(() => pack(files, placeholders, drawings, output))) { Extract = string.Join('\n', drawings) }];
    }

    static void pack(IReadOnlyList<SourceFile> files, SourceFile placeholders, HashSet<string> drawings, PieceOutput output)
    {
        var schemas = TableSchema.all().ToDictionary(schema => schema.resource);
        var errors = new TableErrors();
        var tables = new List<TableFile>();
        foreach (var file in files)
        {
            var path = file.Name.StartsWith("text/") ? textFolder + file.Name["text/".Length..] : gameFolder + file.Name;
            if (!schemas.TryGetValue(path, out var schema)) errors.add(file, 1, "the game has no such table");
            else errors.guard(file, () => tables.Add(new(file, new(schema, file.text()))));
        }
        new TableCheck(tables, new(placeholders, errors), drawings, errors).run();

        var byPath = tables.ToDictionary(table => table.Source.schema.resource);
        foreach (var (path, schema) in schemas)
        {
            if (byPath.TryGetValue(path, out var table)) errors.guard(table.File, () => output.file(path, TableWriter.pack(table.Source)));
            else output.file(path, TableWriter.pack(new(schema, "")));
        }
        errors.throwIfAny();
    }

    /// <summary>Rows and settings live in a world; the caller's own one comes back afterwards.</summary>
    static void inWorld(Action work)
    {
        var before = World.Exists ? World.Current : null;
        try
        {
            using (new World()) work();
        }
        finally
        {
            before?.enter();
        }
    }
}
