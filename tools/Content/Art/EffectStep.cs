using System.Text;
using System.Text.Json.Nodes;
using Content.Packing;

namespace Content.Art;

/// <summary>
/// Drawings whose top groups are frames of the size of the canvas. Those in "art/fx" are short animations with a
/// "define"; the root tells <c>data-interval</c> (seconds a frame), <c>data-loop</c> ("true"), <c>data-run</c> (seconds
/// until it ends by itself), <c>data-offset</c> and <c>data-size</c> (stage units of the longer side; 1 where the game
/// scales it to its target). Those in "art/maps" are pictures that the game picks by the group's id.
/// </summary>
public sealed class EffectStep : IStep
{
    const float density = 1.25f, drawingPerStageUnit = 2;

    public IEnumerable<Piece> pieces(Sources sources) =>
        [.. from file in sources.below("art/fx", ".svg")
            select new Piece("fx/" + file.Name, [file], o => packEffect(file, "play/spr_fx/" + file.Name, o)),
         .. from file in sources.below("art/maps", ".svg")
            select new Piece("maps/" + file.Name, [file], o => packFrames(new(file), "play/spr_map/" + file.Name, o))];

    static void packEffect(SourceFile file, string path, PieceOutput output)
    {
        var svg = new SvgReader(file);
        packFrames(svg, path + "/0", output);
        var size = svg.number(svg.Root, "data-size", Math.Max(svg.Box.Width, svg.Box.Height) / drawingPerStageUnit);
        var define = new JsonObject
        {
            ["sprs_count"] = 1,
            ["interval_time"] = svg.number(svg.Root, "data-interval", 0.05f),
            ["run_time"] = svg.number(svg.Root, "data-run"),
            ["loop"] = (string?)svg.Root.Attribute("data-loop") == "true",
            // Pictures measure one unit along their longer side, so both values are the same.
            ["size"] = new JsonObject { ["width"] = size, ["height"] = size },
        };
        if (svg.point(svg.Root, "data-offset") is { } offset) define["offset"] = new JsonObject { ["x"] = offset.X, ["y"] = offset.Y };
        output.file(path + "/define", define.ToJsonString());
    }

    static void packFrames(SvgReader svg, string path, PieceOutput output)
    {
        var groups = svg.groups().ToList();
        if (groups.Count == 0) throw svg.error(svg.Root, "each frame is a <g> at the top of the drawing");
        var scale = svg.number(svg.Root, "data-density", density);
        var frames = groups.Select(g => Picture.paint(svg.Box, scale, Edge.Empty, g.Shape.draw)).ToList();
        Atlas.pack(frames, output);
        var (width, height) = ((int)MathF.Round(svg.Box.Width * scale), (int)MathF.Round(svg.Box.Height * scale));
        var list = new StringBuilder();
        var sprites = new Sprite[frames.Count];
        for (var i = 0; i < sprites.Length; i++)
        {
            var f = frames[i];
            sprites[i] = new()
            {
                Path = path,
                Page = f.Page,
                Region = new(f.X, f.Y, f.Width, f.Height),
                Size = new(width, height),
                Offset = new(f.Left, height - f.Top - f.Height),
                PixelsPerUnit = Math.Max(width, height),
            };
            var name = (string?)groups[i].Element.Attribute("id") ?? i.ToString();
            list.Append(i == 0 ? "" : "\n").Append($"{name} = {i * width} 0 {width} {height}");
        }
        output.file(path, list.ToString());
        output.sprite(new() { Path = path, Page = frames[0].Page, Size = new(width * sprites.Length, height), Frames = sprites });
    }
}
