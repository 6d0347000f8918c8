using System.Text.Json.Nodes;
using System.Xml.Linq;
using Content.Packing;

namespace Content.Art;

/// <summary>
/// The stage's scenery, one strip a layer, found as "backgrounds/NAME". Strips begin anew at their right end. A place's layers,
/// from back to front, stand in "play/bg/PLACE/layers"; the drawing PLACE_NUMBER_WHAT.svg tells how fast a layer
/// follows the camera (<c>data-scroll</c>, 1 = the ground) and how fast it drifts by itself (<c>data-speed</c>, stage
/// units a second). A layer called "front" hangs before the actors. A sky says where the middle of its light is
/// (<c>data-light</c>). Some layers are weather that other places have too at times (<c>data-also</c> names them).
/// Groups at a drawing's top may move round their <c>data-pivot</c>: they turn by <c>data-turn</c> degrees a second, sway by
/// <c>data-sway</c> degrees to each side, or fly to the left by <c>data-fly</c> units a second. They sway, or beat their
/// wings, once in <c>data-seconds</c>.
/// </summary>
public sealed class SceneryStep : IStep
{
    /// <summary>Pixels for a stage unit. A strip of 1600 units is wider than other pages.</summary>
    const float density = 2;

    /// <summary>A part that moves may stand over the seam of its strip.</summary>
    const float overSeam = 150;

    public IEnumerable<Piece> pieces(Sources sources)
    {
        var files = sources.below("art/backgrounds", ".svg");
        foreach (var file in files) yield return new(file.Name, [file], output => paint(file, output));
        foreach (var place in files.Select(placeOf).OfType<string>().Distinct())
            yield return new("layers of " + place, files, output => list(place, files, output));
    }

    /// <summary>None for what belongs to no place.</summary>
    static string? placeOf(SourceFile file) => file.Name.Split('_') is { Length: >= 3 } words ? words[0] : null;

    static void paint(SourceFile file, PieceOutput output)
    {
        var drawn = new Drawn(file, density, Edge.Strip, isMoving);
        Atlas.pack([drawn.Picture], output);
        output.sprite(drawn.sprite("backgrounds/" + file.Name));
        var moving = drawn.parts(isMoving, overSeam).Select(part => part.Picture).ToList();
        Atlas.pack([.. moving.Select(part => part.Picture)], output);
        for (var i = 0; i < moving.Count; i++) output.sprite(moving[i].sprite(movingPart(file, i)));
    }

    static bool isMoving(XElement part) => part.Attribute("data-turn") != null || part.Attribute("data-sway") != null || part.Attribute("data-fly") != null;

    static string movingPart(SourceFile file, int number) => $"backgrounds/{file.Name}/{number}";

    static void list(string place, IEnumerable<SourceFile> files, PieceOutput output)
    {
        var layers = new JsonArray();
        var weathers = 0;
        foreach (var file in files)
        {
            var svg = new SvgReader(file);
            var isOwn = placeOf(file) == place;
            if (!isOwn && ((string?)svg.Root.Attribute("data-also"))?.Split(' ').Contains(place) != true) continue;
            var layer = new JsonObject
            {
                ["sprite"] = "backgrounds/" + file.Name,
                ["scroll"] = svg.number(svg.Root, "data-scroll", 1),
                ["speed"] = svg.number(svg.Root, "data-speed"),
                ["front"] = file.Name.EndsWith("_front"),
                ["weather"] = isOwn ? 0 : ++weathers,
            };
            if (svg.numbers(svg.Root, "data-light") is [var x, var y]) layer["light"] = new JsonArray(x, y);
            layer["moving"] = new JsonArray([.. svg.Root.Elements().Where(isMoving).Select((part, i) => moving(svg, part, movingPart(file, i)))]);
            layers.Add(layer);
        }
        output.file($"play/bg/{place}/layers", layers.ToJsonString());
    }

    static JsonObject moving(SvgReader svg, XElement part, string sprite)
    {
        if (svg.point(part, "data-pivot") is not { } pivot) throw svg.error(part, "data-pivot is missing: what the part moves round");
        return new()
        {
            ["sprite"] = sprite,
            ["x"] = pivot.X - svg.Box.Left,
            ["y"] = pivot.Y - svg.Box.Top,
            ["turn"] = svg.number(part, "data-turn"),
            ["sway"] = svg.number(part, "data-sway"),
            ["fly"] = svg.number(part, "data-fly"),
            ["seconds"] = svg.number(part, "data-seconds", 4),
        };
    }
}
