using System.Text.Json.Nodes;
using Content.Packing;

namespace Content.Art;

/// <summary>
/// The stage's scenery, one strip a layer, found as "backgrounds/NAME". Strips begin anew at their right end. A place's layers,
/// from back to front, stand in "play/bg/PLACE/layers"; the drawing PLACE_NUMBER_WHAT.svg tells how fast a layer
/// follows the camera (<c>data-scroll</c>, 1 = the ground) and how fast it drifts by itself (<c>data-speed</c>, stage
/// units a second). A layer called "front" hangs before the actors. A sky says where the middle of its light is
/// (<c>data-light</c>).
/// </summary>
public sealed class SceneryStep : IStep
{
    /// <summary>Pixels for a stage unit. A strip of 1600 units is wider than other pages.</summary>
    const float density = 2;

    public IEnumerable<Piece> pieces(Sources sources)
    {
        var files = sources.below("art/backgrounds", ".svg");
        foreach (var file in files) yield return new(file.Name, [file], output => paint(file, output));
        foreach (var place in files.Where(f => f.Name.Split('_').Length >= 3).GroupBy(f => f.Name.Split('_')[0]))
            yield return new("layers of " + place.Key, [.. place], output => list(place.Key, place, output));
    }

    static void paint(SourceFile file, PieceOutput output)
    {
        var drawn = new Drawn(file, density, Edge.Strip);
        Atlas.pack([drawn.Picture], output);
        output.sprite(drawn.sprite("backgrounds/" + file.Name));
    }

    static void list(string place, IEnumerable<SourceFile> files, PieceOutput output)
    {
        var layers = new JsonArray();
        foreach (var file in files)
        {
            var svg = new SvgReader(file);
            var layer = new JsonObject
            {
                ["sprite"] = "backgrounds/" + file.Name,
                ["scroll"] = svg.number(svg.Root, "data-scroll", 1),
                ["speed"] = svg.number(svg.Root, "data-speed"),
                ["front"] = file.Name.EndsWith("_front"),
            };
            if (svg.numbers(svg.Root, "data-light") is [var x, var y]) layer["light"] = new JsonArray(x, y);
            layers.Add(layer);
        }
        output.file($"play/bg/{place}/layers", layers.ToJsonString());
    }
}
