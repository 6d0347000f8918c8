using System.Xml.Linq;
using Content.Packing;
using SkiaSharp;

namespace Content.Art;

/// <summary>One drawing painted as a whole, or a part of it.</summary>
sealed class Drawn
{
    readonly float density;

    /// <summary>Tells the pivot.</summary>
    readonly XElement element;

    /// <summary>What the picture shows, in units of the drawing: all of it, or a part without its margins.</summary>
    readonly SKRect box;

    /// <summary>What is painted at all.</summary>
    readonly SKRect canvas;

    public Drawn(SourceFile file, float density, Edge edge, Predicate<XElement>? without = null)
    {
        Svg = new SvgReader(file);
        this.density = Svg.number(Svg.Root, "data-density", density);
        (element, box, canvas) = (Svg.Root, Svg.Box, Svg.Box);
        Picture = Picture.paint(Svg.Box, this.density, edge, Svg.drawing(without).draw);
    }

    Drawn(Drawn whole, XElement part, Shape shape, float besides)
    {
        (Svg, density, element, canvas) = (whole.Svg, whole.density, part, SKRect.Inflate(whole.canvas, besides, 0));
        Picture = Picture.paint(canvas, density, Edge.Empty, shape.draw);
        box = painted;
    }

    public Picture Picture { get; }

    public SvgReader Svg { get; }

    SKRect painted => SKRect.Create(
        canvas.Left + Picture.Left / density, canvas.Top + Picture.Top / density, Picture.Width / density, Picture.Height / density);

    /// <summary>The groups at the top that are chosen, each as a picture with a pivot of its own.</summary>
    /// <param name="besides">How far they may reach over the drawing's sides.</param>
    public IEnumerable<(XElement Element, Drawn Picture)> parts(Predicate<XElement> chosen, float besides) =>
        from g in Svg.groups() where chosen(g.Element) select (g.Element, new Drawn(this, g.Element, g.Shape, besides));

    /// <param name="path">Where the game finds it.</param>
    /// <param name="units">Units of the drawing that make one of the object.</param>
    public Sprite sprite(string path, float units = 1, Borders border = default, Borders overhang = default, SpriteMiddle middle = default)
    {
        var pivot = Svg.point(element, "data-pivot");
        return new()
        {
            Path = path,
            Page = Picture.Page,
            Region = new(Picture.X, Picture.Y, Picture.Width, Picture.Height),
            Size = new(box.Width, box.Height),
            Offset = new(painted.Left - box.Left, box.Bottom - painted.Bottom),
            PixelsPerUnit = units,
            Density = density,
            Border = border,
            Overhang = overhang,
            Middle = middle,
            Pivot = pivot is { } p ? new((p.X - box.Left) / box.Width, (box.Bottom - p.Y) / box.Height) : new(0.5f, 0.5f),
        };
    }
}
