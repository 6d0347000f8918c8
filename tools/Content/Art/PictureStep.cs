using Content.Packing;

namespace Content.Art;

/// <summary>
/// Single pictures. Icons, bows and the like share pages and are found as "FOLDER/NAME"; large ones have pages of
/// their own. A drawing may set its own <c>data-pivot</c> (the point that sits on the object's origin) and
/// <c>data-density</c> (pixels to its unit).
/// </summary>
public sealed class PictureStep : IStep
{
    /// <summary>Folder below "art", pixels for one unit of the drawing, and whether its pictures share pages.</summary>
    static readonly (string Folder, float Density, bool Shares)[] folders =
        [("icons", 3, true), ("bows", 2.5f, true), ("title", 2, false)];

    public IEnumerable<Piece> pieces(Sources sources)
    {
        foreach (var (folder, density, shares) in folders)
        {
            var files = sources.below("art/" + folder, ".svg");
            if (files.Count == 0) continue;
            void pack(IEnumerable<SourceFile> some, PieceOutput output)
            {
                var drawn = some.Select(f => new Drawn(f, folder + "/" + f.Name, density, Edge.Stretch)).ToList();
                Atlas.pack([.. drawn.Select(d => d.Picture)], output);
                foreach (var d in drawn) output.sprite(d.sprite());
            }
            if (shares) yield return new(folder, files, o => pack(files, o));
            else foreach (var f in files) yield return new(folder + "/" + f.Name, [f], o => pack([f], o));
        }
    }
}

/// <summary>One drawing painted as a whole.</summary>
sealed class Drawn
{
    readonly string path;
    readonly float density;
    readonly SvgReader svg;

    public Drawn(SourceFile file, string path, float density, Edge edge)
    {
        this.path = path;
        svg = new SvgReader(file);
        this.density = svg.number(svg.Root, "data-density", density);
        Picture = Picture.paint(svg.Box, this.density, edge, svg.drawing().draw);
    }

    public Picture Picture { get; }

    public Sprite sprite(Borders border = default, Borders overhang = default, SpriteMiddle middle = default)
    {
        var pivot = svg.point(svg.Root, "data-pivot");
        return new()
        {
            Path = path,
            Page = Picture.Page,
            Region = new(Picture.X, Picture.Y, Picture.Width, Picture.Height),
            Size = new(svg.Box.Width, svg.Box.Height),
            Density = density,
            Border = border,
            Overhang = overhang,
            Middle = middle,
            Pivot = pivot is { } p ? new((p.X - svg.Box.Left) / svg.Box.Width, (svg.Box.Bottom - p.Y) / svg.Box.Height) : new(0.5f, 0.5f),
        };
    }
}
