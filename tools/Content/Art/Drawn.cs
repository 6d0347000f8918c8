using Content.Packing;

namespace Content.Art;

/// <summary>One drawing painted as a whole.</summary>
sealed class Drawn
{
    readonly float density;
    readonly SvgReader svg;

    public Drawn(SourceFile file, float density, Edge edge, string? without = null)
    {
        svg = new SvgReader(file);
        this.density = svg.number(svg.Root, "data-density", density);
        Picture = Picture.paint(svg.Box, this.density, edge, svg.drawing(without).draw);
    }

    public Picture Picture { get; }

    public SvgReader Svg => svg;

    /// <param name="path">Where the game finds it.</param>
    /// <param name="units">Units of the drawing that make one of the object.</param>
    public Sprite sprite(string path, float units = 1, Borders border = default, Borders overhang = default, SpriteMiddle middle = default)
    {
        var pivot = svg.point(svg.Root, "data-pivot");
        return new()
        {
            Path = path,
            Page = Picture.Page,
            Region = new(Picture.X, Picture.Y, Picture.Width, Picture.Height),
            Size = new(svg.Box.Width, svg.Box.Height),
            Offset = new(Picture.Left / density, svg.Box.Height - (Picture.Top + Picture.Height) / density),
            PixelsPerUnit = units,
            Density = density,
            Border = border,
            Overhang = overhang,
            Middle = middle,
            Pivot = pivot is { } p ? new((p.X - svg.Box.Left) / svg.Box.Width, (svg.Box.Bottom - p.Y) / svg.Box.Height) : new(0.5f, 0.5f),
        };
    }
}
