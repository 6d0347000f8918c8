/*
 * Packs the drawings below art/kit into atlas pages and gives each a sprite with the measures its
 * line in the table sets. The table is read first, then drawings and lines are matched one to one,
 * and a gap on either side stops the piece with an error. Sprites are made last, since they need
 * the place their picture got on a page.
 */
using System.Globalization;
using Content.Packing;

namespace Content.Art;

/// <summary>
/// The interface's pieces of paper and felt: "kit/NAME", with the borders that keep their size, the face without its
/// shadow, and the way the middle is filled, all from art/kit/slices.txt.
/// </summary>
public sealed class KitStep : IStep
{
    const string slices = "art/kit/slices.txt";

    public IEnumerable<Piece> pieces(Sources sources)
    {
        var files = sources.below("art/kit", ".svg");
        // Without the table there is no piece at all, and no error either.
        if (sources.find(slices) is not { } table) yield break;
        yield return new("kit", [table, .. files], output => pack(files, table, output));
    }

    static void pack(IReadOnlyList<SourceFile> files, SourceFile table, PieceOutput output)
    {
        var rows = read(table);
        var pieces = new List<(string Name, Drawn Drawn, Row Row)>();
        foreach (var file in files)
        {
            // A matched line is taken out, so what remains in rows after this loop has no drawing
            // and is reported below.
            if (!rows.Remove(file.Name, out var row)) throw new SourceError(file, 1, $"{slices} has no line for this piece");
            pieces.Add((file.Name, new Drawn(file, densityOf(row), Edge.Whole), row));
        }
        foreach (var (name, row) in rows) throw new SourceError(table, row.Line, $"there is no drawing {name}.svg");
        // One call packs pictures of one density, hence at most two groups: a piece of 128 x 40
        // goes with density 4, one of 129 x 40 with density 1.
        foreach (var same in pieces.GroupBy(p => densityOf(p.Row)))
            Atlas.pack([.. same.Select(p => p.Drawn.Picture)], output, exact: true, density: same.Key);
        foreach (var (name, drawn, row) in pieces) output.sprite(drawn.sprite("kit/" + name, 1, row.Border, row.Overhang, row.Middle));
    }

    /// <summary>Sharp on a screen of 2160 lines; what is stretched over the whole window is soft anyway.</summary>
    static byte densityOf(Row row) => Math.Max(row.Width, row.Height) <= 128 ? (byte)4 : (byte)1;

    /// <summary>
    /// Gives the lines by piece name. A name may stand only once, since Add throws on a second.
    /// </summary>
    static Dictionary<string, Row> read(SourceFile table)
    {
        var rows = new Dictionary<string, Row>();
        var lines = table.text().Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i].StartsWith('#') || string.IsNullOrWhiteSpace(lines[i])) continue;
            var cells = lines[i].Split('|', StringSplitOptions.TrimEntries);
            // The last separator must be there even when the note is empty, and exactly one space
            // parts name and size, as in "panel 96x64".
            if (cells is not [var head, var border, var face, var middle, _] || head.Split(' ') is not [var name, var size])
                throw new SourceError(table, i + 1, "expected: name size | borders | face | middle | note");
            float[] numbers(string cell, int count, char separator = ' ')
            {
                var parts = cell.Split(separator);
                // What can't be parsed becomes NaN, so a bad number and a wrong count end in the
                // same error. The invariant culture keeps the point as decimal sign on every
                // machine.
                var values = parts.Select(p => float.TryParse(p, NumberStyles.Float, CultureInfo.InvariantCulture, out var n) ? n : float.NaN).ToArray();
                return values.Length == count && !values.Any(float.IsNaN) ? values : throw new SourceError(table, i + 1, $"\"{cell}\" needs {count} numbers");
            }
            var whole = numbers(size, 2, 'x');
            var b = border == "-" ? [0, 0, 0, 0] : numbers(border, 4);
            var f = face == "-" ? [0, 0, whole[0], whole[1]] : numbers(face, 4);
            // The face is read as x, y, width, height but kept as what lies outside it on each
            // side: in a piece of 100 x 80, "4 2 90 70" becomes 4, 2, 6, 8. A "-" covers the whole
            // piece and gives four zeros.
            rows.Add(name, new(i + 1, whole[0], whole[1], new(b[0], b[1], b[2], b[3]), new(f[0], f[1], whole[0] - f[0] - f[2], whole[1] - f[1] - f[3]),
                middle switch
                {
                    "repeat" => SpriteMiddle.Repeat,
                    "repeat x" => SpriteMiddle.RepeatX,
                    "stretch" or "-" => SpriteMiddle.Stretch,
                    _ => throw new SourceError(table, i + 1, $"\"{middle}\" is no way to fill the middle"),
                }));
        }
        return rows;
    }

    /// <summary>
    /// Line counts from 1 and serves the error messages. Width and Height come from the table, not
    /// the drawing, and only choose the density.
    /// </summary>
    readonly record struct Row(int Line, float Width, float Height, Borders Border, Borders Overhang, SpriteMiddle Middle);
}
