using System.Text.Json.Nodes;
using Content.Packing;

namespace Content.Art;

/// <summary>
/// Bows: "bows/NAME" for windows, and "bows/NAME/bare" for the hero's hands, where the string follows the hand. Where it
/// hangs stands in "bows/NAME/string", in units of the drawing from the grip, y up.
/// </summary>
public sealed class BowStep : IStep
{
    const float density = 2.5f, unitsPerStageUnit = 2;

    public IEnumerable<Piece> pieces(Sources sources)
    {
        var files = sources.below("art/bows", ".svg");
        if (files.Count > 0) yield return new("bows", files, o => pack(files, o));
    }

    static void pack(IReadOnlyList<SourceFile> files, PieceOutput output)
    {
        var drawn = files.ToDictionary(f => "bows/" + f.Name, f => new Drawn(f, density, Edge.Whole));
        foreach (var f in files) drawn[$"bows/{f.Name}/bare"] = new(f, density, Edge.Whole, without: part => (string?)part.Attribute("id") == "string");
        Atlas.pack([.. drawn.Values.Select(d => d.Picture)], output);
        foreach (var (path, d) in drawn) output.sprite(d.sprite(path, unitsPerStageUnit));
        foreach (var f in files) output.file($"bows/{f.Name}/string", tips(drawn["bows/" + f.Name].Svg).ToJsonString());
    }

    static JsonObject tips(SvgReader svg)
    {
        var grip = svg.point(svg.Root, "data-pivot") ?? throw svg.error(svg.Root, "data-pivot is missing: the grip");
        if (svg.numbers(svg.Root, "data-string") is not [var x1, var y1, var x2, var y2])
            throw svg.error(svg.Root, "data-string needs the two ends of the string: x1 y1 x2 y2");
        return new() { ["upper"] = tip(x1, y1), ["lower"] = tip(x2, y2) };

        JsonObject tip(float x, float y) => new() { ["x"] = x - grip.X, ["y"] = grip.Y - y };
    }
}
