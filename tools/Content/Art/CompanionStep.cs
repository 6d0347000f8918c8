using System.Xml.Linq;
using Content.Packing;
using SkiaSharp;

namespace Content.Art;

/// <summary>
/// Figures that are posed while the game runs: each part cut out as sprites, and "play/companion/NAME/skeleton". The
/// light must not turn with a part, so parts come once for every eighth of a circle that their clips turn them to.
/// Effects are attached to the points that a part names: <c>data-points="staff 70 84"</c> (name, place, degrees).
/// </summary>
public sealed class CompanionStep : IStep
{
    const float density = 2;

    const int turnStep = 45;

    public IEnumerable<Piece> pieces(Sources sources) =>
        from drawing in sources.below("art/figures/companion", ".svg")
        let poses = Puppet.posesOf(sources, drawing)
        select new Piece(drawing.Name, [drawing, .. poses], o => pack(new(drawing, poses), "play/companion/" + drawing.Name, o));

    static void pack(Puppet puppet, string path, PieceOutput output)
    {
        var turns = usedTurns(puppet);
        var cuts = new List<(string Path, SKRect Box, Picture Picture)>();
        var parts = new List<SkeletonPart>();
        for (var i = 0; i < turns.Length; i++)
        {
            var part = puppet.Skeleton.Parts[i];
            // The game casts the shadow on the floor itself.
            var sheets = part.Name == "shadow" ? [] : layers(puppet.sheets(i)).Select((layer, n) => new SkeletonSheet
            {
                Kind = layer.Kind,
                Pictures = [.. turns[i].Select(turn =>
                {
                    var cut = (Path: $"{path}/{part.Name}_{n}_{turn}", Box: boxOf(layer.Shapes), Picture: default(Picture)!);
                    cut.Picture = Picture.paint(cut.Box, density, Edge.Empty, c => draw(c, layer, turn));
                    cuts.Add(cut);
                    return new SkeletonPicture { Path = cut.Path, Box = new(cut.Box.Left, cut.Box.Top, cut.Box.Width, cut.Box.Height), Turn = turn };
                })],
            }).ToArray();
            parts.Add(new()
            {
                Name = part.Name, Parent = part.Parent, Pivot = part.Pivot, Tip = part.Tip, Stretch = part.Stretch, Carry = part.Carry, Sheets = sheets,
            });
        }
        Atlas.pack([.. cuts.Select(c => c.Picture)], output);
        foreach (var (name, box, p) in cuts)
        {
            output.sprite(new()
            {
                Path = name,
                Page = p.Page,
                Region = new(p.X, p.Y, p.Width, p.Height),
                Size = new(box.Width, box.Height),
                Offset = new(p.Left / density, box.Height - (p.Top + p.Height) / density),
                Density = density,
            });
        }
        var skeleton = new SkeletonData
        {
            Foot = puppet.Skeleton.Foot, Poses = puppet.Skeleton.Poses, Parts = [.. parts], Points = [.. points(puppet.Svg)],
        };
        output.file(path + "/skeleton", skeleton.write());
    }

    /// <summary>The turns in degrees for which each part is shaded.</summary>
    static int[][] usedTurns(Puppet puppet)
    {
        var used = puppet.Skeleton.Parts.Select(_ => new SortedSet<int> { 0 }).ToArray();
        foreach (var clip in puppet.Clips)
        {
            for (var frame = 0; frame < clip.Frames; frame++)
            {
                var pose = puppet.posed(clip, frame);
                for (var i = 0; i < used.Length; i++)
                    if (!pose.isHidden(i))
                        used[i].Add((int)MathF.Round(MathF.Atan2(pose[i].M12, pose[i].M11) * 180 / MathF.PI / turnStep) * turnStep % 360);
            }
        }
        return [.. used.Select(u => u.ToArray())];
    }

    /// <summary>Paper that lies together is one picture; lights stand alone, since they can go out and leave a hole.</summary>
    static IEnumerable<Layer> layers(IReadOnlyList<Shape> sheets)
    {
        var paper = new List<Shape>();
        foreach (var sheet in sheets)
        {
            if (sheet.Effect != "glow" && !sheet.Lit)
            {
                paper.Add(sheet);
                continue;
            }
            if (paper.Count > 0) yield return new(SheetKind.Paper, [.. paper]);
            paper.Clear();
            if (sheet.Effect == "glow") yield return new(SheetKind.Hole, [sheet]);
            yield return new(SheetKind.Light, [sheet]);
        }
        if (paper.Count > 0) yield return new(SheetKind.Paper, [.. paper]);
    }

    /// <summary>Draws the sheets unturned, but lit as if they were: the effects are laid on in a turned space.</summary>
    static void draw(SKCanvas canvas, Layer layer, int turn)
    {
        canvas.RotateDegrees(-turn);
        var turned = SKMatrix.CreateRotationDegrees(turn);
        foreach (var sheet in layer.Shapes)
            if (layer.Kind == SheetKind.Hole) Puppet.drawHole(canvas, sheet, turned);
            else Puppet.draw(canvas, sheet, turned, 1);
    }

    static SKRect boxOf(IReadOnlyList<Shape> shapes)
    {
        var box = shapes.Select(s => s.Bounds).Aggregate(SKRect.Union);
        box.Inflate(Effects.Reach, Effects.Reach);
        return SKRect.Create(MathF.Floor(box.Left), MathF.Floor(box.Top), MathF.Ceiling(box.Width) + 1, MathF.Ceiling(box.Height) + 1);
    }

    static IEnumerable<SkeletonPoint> points(SvgReader svg) =>
        from g in svg.groups()
        from text in ((string?)g.Element.Attribute("data-points") ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        select point(svg, g.Element, text.Split(' '));

    static SkeletonPoint point(SvgReader svg, XElement part, string[] words)
    {
        var n = words.Skip(1).Select(w => float.TryParse(w, System.Globalization.CultureInfo.InvariantCulture, out var v) ? v : float.NaN).ToArray();
        if (n.Length is < 2 or > 3 || n.Any(float.IsNaN)) throw svg.error(part, "data-points: expected name x y [degrees]; …");
        return new() { Slot = words[0], Name = words[0], Part = (string)part.Attribute("id")!, Place = new(n[0], n[1]), Angle = n.Length > 2 ? n[2] : 0 };
    }

    readonly record struct Layer(SheetKind Kind, IReadOnlyList<Shape> Shapes);
}
