using Assets.data.table;
using Content.Packing;

namespace Content.Tables;

/// <summary>
/// Which placeholders the code fills, from tables/placeholders.txt. A line holds a table, ids or <c>*</c> for all other
/// rows, and the placeholders or <c>-</c>. Rows that it doesn't name are free.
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
        if (wanted == null) return null;
        var held = texts.SelectMany(text => text.Names).ToHashSet();
        return held.SetEquals(Template.read(wanted).Names) ? null : $"the code fills {wanted}, the text holds {Template.list(held)}";
    }
}
