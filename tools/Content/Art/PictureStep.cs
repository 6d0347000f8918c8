using Content.Packing;

namespace Content.Art;

/// <summary>
/// Single pictures. Those of one folder share pages and are found as "FOLDER/NAME"; large ones have pages of their
/// own. A drawing may set its own <c>data-pivot</c> (the point that sits on the object's origin) and
/// <c>data-density</c> (pixels to its unit). Lines "other/path = name" in a folder's names.txt let the game find a
/// picture by another path as well.
/// </summary>
public sealed class PictureStep : IStep
{
    /// <summary>
    /// Folder below "art"; pixels for one unit of the drawing; units of the drawing for one of the object, which is 2
    /// on the stage; and whether the pictures share pages.
    /// </summary>
    static readonly (string Folder, float Density, float UnitsPerUnit, bool Shares)[] folders =
        [("icons", 3, 1, true), ("props", 2.5f, 2, true), ("title", 2, 1, false)];

    public IEnumerable<Piece> pieces(Sources sources)
    {
        foreach (var (folder, density, units, shares) in folders)
        {
            var files = sources.below("art/" + folder, ".svg");
            if (files.Count == 0) continue;
            void pack(IEnumerable<SourceFile> some, SourceFile? names, PieceOutput output)
            {
                var drawn = some.ToDictionary(f => f.Name, f => new Drawn(f, density, Edge.Whole));
                Atlas.pack([.. drawn.Values.Select(d => d.Picture)], output, exact: folder == "icons");
                foreach (var (name, d) in drawn) output.sprite(d.sprite(folder + "/" + name, units));
                if (names != null) foreach (var (path, name) in otherPaths(names, drawn)) output.sprite(drawn[name].sprite(path, units));
            }
            var others = sources.find($"art/{folder}/names.txt");
            if (shares) yield return new(folder, others == null ? files : [others, .. files], o => pack(files, others, o));
            else foreach (var f in files) yield return new(folder + "/" + f.Name, [f], o => pack([f], null, o));
        }
    }

    static IEnumerable<(string Path, string Name)> otherPaths(SourceFile names, Dictionary<string, Drawn> drawn)
    {
        var lines = names.text().Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            if (string.IsNullOrWhiteSpace(lines[i]) || lines[i].StartsWith('#')) continue;
            if (lines[i].Split('=', StringSplitOptions.TrimEntries) is not [var path, var name] || !drawn.ContainsKey(name))
                throw new SourceError(names, i + 1, "expected: path = name of a drawing in this folder");
            yield return (path, name);
        }
    }
}
