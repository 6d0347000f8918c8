using Assets.data.table;
using Content.Packing;

namespace Content.Tables;

/// <summary>
/// Which placeholders the code fills, from tables/placeholders.txt. A line holds a table, ids or <c>*</c> for all other
/// rows, and the placeholders or <c>-</c>. A text of a thing that it doesn't name has none; the
/// words of the interface may, because their places stand in the layouts too.
/// </summary>
sealed class Placeholders
{
    public const string Path = "tables/placeholders.txt";

    readonly Dictionary<(string Table, string Id), string> filled = [];

    public Placeholders(SourceFile file, TableErrors errors)
    {
        var lines = file.text().ReplaceLineEndings("\n").Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0] == "#") continue;
            if (words.Length < 3) errors.add(file, i + 1, "expected: table, ids, placeholders");
            foreach (var id in words[1..^1])
                if (!filled.TryAdd(("text/" + words[0], id), words[^1])) errors.add(file, i + 1, $"{id} of {words[0]} stands here twice");
        }
    }

    /// <summary>Why the code couldn't fill the row's texts as it wants to, or none.</summary>
    public string? fault(string table, SourceRow row, IEnumerable<Template> texts)
    {
        var wanted = filled.GetValueOrDefault((table, row["id"])) ?? filled.GetValueOrDefault((table, "*"));
        var held = texts.SelectMany(text => text.Names).ToHashSet();
        if (wanted == null) return held.Count == 0 || table.StartsWith("text/u") ? null : $"the text holds {Template.list(held)}, but {Path} doesn't say that the code fills the row";
        return held.SetEquals(Template.read(wanted).Names) ? null : $"the code fills {wanted}, the text holds {Template.list(held)}";
    }
}
