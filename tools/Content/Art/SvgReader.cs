/*
 * Parses one SVG drawing into a tree of shapes with finished Skia paths and paints. The
 * constructor loads the XML, registers the ids of all elements and takes the viewBox, so a later
 * reference may point forward as well as back. After that the top elements go through read, which
 * calls itself for groups and uses and hands the inherited style down as a value. Transforms,
 * opacity and effects stay on the element that names them, because the shape applies them to its
 * whole subtree when drawn. Input that can't be read ends in a SourceError with the element's
 * line.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using Content.Packing;
using SkiaSharp;

namespace Content.Art;

/// <summary>
/// Reads the part of SVG that the game's drawings use: g, use, path, rect, circle, ellipse, gradients, and filters by
/// name (see <see cref="Effects"/>). Anything else is an error, so that no drawing looks different in the game.
/// </summary>
sealed class SvgReader
{
    /// <summary>
    /// Elements that read skips without an error. What lies inside them is still in the id table,
    /// so a use or a url(#...) can reach it.
    /// </summary>
    static readonly HashSet<string> silent = ["defs", "title", "desc", "filter", "linearGradient", "radialGradient", "symbol"];

    readonly SourceFile file;
    /// <summary>
    /// Elements by id, from the whole tree including defs. Filled once in the constructor and only
    /// looked up afterwards.
    /// </summary>
    readonly Dictionary<string, XElement> named = [];

    public SvgReader(SourceFile file)
    {
        this.file = file;
        try
        {
            // SetLineInfo is what makes error() work: without it the elements carry no line
            // numbers.
            Root = XDocument.Parse(file.text(), LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException e)
        {
            // No element exists yet at this point, so the line comes from the parser's exception.
            throw new SourceError(file, e.LineNumber, e.Message);
        }
        if (Root.Name.LocalName != "svg") throw error(Root, "the drawing must begin with <svg>");
        foreach (var e in Root.DescendantsAndSelf())
            if ((string?)e.Attribute("id") is { } id && !named.TryAdd(id, e))
                throw error(e, $"the id \"{id}\" is taken");
        // A missing viewBox gives an empty array and so fails the same count check as a malformed
        // one.
        var box = numbers(Root, "viewBox");
        if (box.Length != 4) throw error(Root, "viewBox needs four numbers");
        Box = SKRect.Create(box[0], box[1], box[2], box[3]);
    }

    public XElement Root { get; }

    /// <summary>The part of the drawing that is shown.</summary>
    public SKRect Box { get; }

    /// <param name="without">Says which parts at the top are left out.</param>
    public Shape drawing(Predicate<XElement>? without = null) => new()
    {
        Children = [.. children(Root.Elements().Where(e => without?.Invoke(e) != true), Style.Start.with(Root, this))],
    };

    /// <summary>The groups at the top, which are a figure's parts or an effect's frames.</summary>
    public IEnumerable<(XElement Element, Shape Shape)> groups() =>
        from g in Root.Elements() where g.Name.LocalName == "g" select (g, read(g, Style.Start.with(Root, this))!);

    /// <summary>
    /// Returns the exception and leaves the throwing to the caller, so that "throw error(...)" can
    /// stand inside expressions and switch arms.
    /// </summary>
    public SourceError error(XElement at, string message) => new(file, ((IXmlLineInfo)at).LineNumber, message);

    /// <summary>
    /// The fallback is for an absent attribute only. One that is there but empty or unreadable is
    /// an error.
    /// </summary>
    public float number(XElement e, string name, float fallback = 0) => (string?)e.Attribute(name) is { } text ? parse(e, name, text) : fallback;

    /// <summary>
    /// Splits at spaces and commas and drops empty parts, so "0 0, 64 64" gives four numbers. An
    /// absent attribute gives an empty array, not null.
    /// </summary>
    public float[] numbers(XElement e, string name) =>
        [.. ((string?)e.Attribute(name) ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(t => parse(e, name, t))];

    /// <summary>
    /// Null when the attribute is absent or empty. A single number is an error, and numbers after
    /// the second are ignored.
    /// </summary>
    public SKPoint? point(XElement e, string name) => numbers(e, name) switch
    {
        [] => null,
        [var x, var y, ..] => new(x, y),
        _ => throw error(e, $"{name} needs two numbers"),
    };

    /// <summary>
    /// "12px" is read as 12; other units and percentages are errors. The invariant culture keeps
    /// "0.5" from depending on the settings of the machine that builds.
    /// </summary>
    float parse(XElement e, string name, string text) =>
        float.TryParse(text.EndsWith("px") ? text[..^2] : text, NumberStyles.Float, CultureInfo.InvariantCulture, out var n)
            ? n : throw error(e, $"{name}=\"{text}\" is not a number");

    /// <summary>
    /// Runs lazily, so errors in the elements surface only while it is enumerated. The callers
    /// spread it into a list at once.
    /// </summary>
    IEnumerable<Shape> children(IEnumerable<XElement> elements, Style style)
    {
        foreach (var e in elements)
            if (read(e, style) is { } shape)
                yield return shape;
    }

    /// <summary>
    /// Null means that the element draws nothing by itself. The caller passes the style from above;
    /// this element's own attributes are merged in before its content is read.
    /// </summary>
    Shape? read(XElement e, Style above)
    {
        var kind = e.Name.LocalName;
        if (silent.Contains(kind)) return null;
        var style = above.with(e, this);
        var place = transform(e);
        SKPath? path = null;
        IReadOnlyList<Shape> inner = [];
        switch (kind)
        {
            case "g":
                inner = [.. children(e.Elements(), style)];
                break;
            case "use":
                // The shift goes inside the element's own transform: with scale(2) and x="10" the
                // target's origin lands at 20, not 10.
                place = place.PreConcat(SKMatrix.CreateTranslation(number(e, "x"), number(e, "y")));
                // The target takes its style from this use, not from the group where it was
                // defined. Without either href the reference is null, which target reports as an
                // error.
                inner = read(target(e, (string?)e.Attribute("href") ?? (string?)e.Attribute(XName.Get("href", "http://www.w3.org/1999/xlink"))), style) is { } used ? [used] : [];
                break;
            case "path":
                path = SKPath.ParseSvgPathData((string?)e.Attribute("d") ?? "") ?? throw error(e, "the path can't be read");
                break;
            case "rect":
                var rect = SKRect.Create(number(e, "x"), number(e, "y"), number(e, "width"), number(e, "height"));
                // Each radius stands in for the other when one is missing, and both are 0 when
                // neither is given. Half the side is the limit: rx="8" on a width of 10 becomes 5.
                var rx = number(e, "rx", number(e, "ry"));
                var ry = number(e, "ry", rx);
                path = built(b => b.AddRoundRect(rect, Math.Min(rx, rect.Width / 2), Math.Min(ry, rect.Height / 2)));
                break;
            case "circle" or "ellipse":
                var r = number(e, "r");
                // A circle has only r, which then serves for both half-axes. An ellipse gives rx
                // and ry, and r stays 0.
                var (w, h) = (number(e, "rx", r), number(e, "ry", r));
                path = built(b => b.AddOval(SKRect.Create(number(e, "cx") - w, number(e, "cy") - h, w * 2, h * 2)));
                break;
            default:
                throw error(e, $"<{kind}> is not supported");
        }
        // The fill rule may be inherited from a group, so it is set here for all kinds of outline
        // and not where they are built.
        if (path != null) path.FillType = style.EvenOdd ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
        return new()
        {
            Place = place,
            Path = path,
            Fill = path == null ? null : paint(e, style.Fill, style.FillOpacity, path),
            Stroke = path == null ? null : stroke(e, style, path),
            Opacity = number(e, "opacity", 1),
            Effect = effect(e),
            Lit = (string?)e.Attribute("class") == "lit",
            Children = inner,
        };
    }

    /// <summary>
    /// Detach hands the finished path over, so it stays usable after the builder is disposed.
    /// </summary>
    static SKPath built(Action<SKPathBuilder> add)
    {
        using var builder = new SKPathBuilder();
        add(builder);
        return builder.Detach();
    }

    /// <summary>
    /// Both "url(#grain)" and plain "grain" give the name "grain". Only the name counts: the filter
    /// element itself is not looked up.
    /// </summary>
    string? effect(XElement e)
    {
        if ((string?)e.Attribute("filter") is not { } text) return null;
        var name = text.StartsWith("url(#") ? text[5..^1] : text;
        return Effects.isKnown(name) ? name : throw error(e, $"no effect \"{name}\"");
    }

    /// <summary>
    /// Takes only references within the document: "#sun" looks up "sun". Null or text without the #
    /// falls through to the error.
    /// </summary>
    XElement target(XElement from, string? reference) =>
        reference is ['#', .. var id] && named.TryGetValue(id, out var e) ? e : throw error(from, $"nothing is called \"{reference}\"");

    SKPaint? stroke(XElement e, Style s, SKPath path)
    {
        // A width of zero must give no paint, because Skia would draw it as a hairline.
        if (paint(e, s.Stroke, s.StrokeOpacity, path) is not { } paintStroke || s.StrokeWidth <= 0) return null;
        paintStroke.IsStroke = true;
        paintStroke.StrokeWidth = s.StrokeWidth;
        paintStroke.StrokeCap = s.Cap switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt };
        paintStroke.StrokeJoin = s.Join switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter };
        // Skia wants an even number of dash lengths, so an odd list is repeated once: 4 2 1
        // becomes 4 2 1 4 2 1.
        if (s.Dashes.Length > 0) paintStroke.PathEffect = SKPathEffect.CreateDash(s.Dashes.Length % 2 == 0 ? s.Dashes : [.. s.Dashes, .. s.Dashes], 0);
        return paintStroke;
    }

    /// <summary>
    /// Gives null for "none", so that the shape skips the drawing. The path is needed only for its
    /// bounds, to which a gradient may be fitted.
    /// </summary>
    SKPaint? paint(XElement e, string value, float opacity, SKPath path)
    {
        if (value == "none") return null;
        var result = new SKPaint { IsAntialias = true };
        if (value.StartsWith("url("))
        {
            result.Shader = gradient(target(e, value[4..^1].Trim('"', '\'')), path.TightBounds);
            // The shader brings the colours and the paint adds only its alpha, so black never
            // shows. Adding 0.5 rounds: an opacity of 0.5 becomes 128.
            result.Color = SKColors.Black.WithAlpha((byte)(opacity * 255 + 0.5f));
            return result;
        }
        if (!SKColor.TryParse(value, out var color)) throw error(e, $"\"{value}\" is not a colour");
        // The colour's own alpha is multiplied by the opacity and not replaced.
        result.Color = color.WithAlpha((byte)(color.Alpha * opacity + 0.5f));
        return result;
    }

    SKShader gradient(XElement e, SKRect bounds)
    {
        var stops = e.Elements().Where(s => s.Name.LocalName == "stop").ToList();
        var colors = stops.Select(s => SKColor.TryParse((string?)s.Attribute("stop-color") ?? "#000", out var c)
            ? c.WithAlpha((byte)(number(s, "stop-opacity", 1) * 255 + 0.5f)) : throw error(s, "stop-color is not a colour")).ToArray();
        // Offsets are plain fractions such as 0.5; "50%" is an error in parse.
        var offsets = stops.Select(s => number(s, "offset")).ToArray();
        var local = transform(e, "gradientTransform");
        // Unless the units are those of the drawing, coordinates run from 0 to 1 across the
        // outline's bounds: with left 10 and width 40, 0.5 lands at 30. The gradient's own
        // transform works inside that unit square, hence PreConcat.
        if ((string?)e.Attribute("gradientUnits") != "userSpaceOnUse")
            local = SKMatrix.CreateScaleTranslation(bounds.Width, bounds.Height, bounds.Left, bounds.Top).PreConcat(local);
        switch (e.Name.LocalName)
        {
            case "linearGradient":
                var from = new SKPoint(number(e, "x1"), number(e, "y1"));
                return SKShader.CreateLinearGradient(from, new(number(e, "x2", 1), number(e, "y2")), colors, offsets, SKShaderTileMode.Clamp, local);
            case "radialGradient":
                var middle = new SKPoint(number(e, "cx", 0.5f), number(e, "cy", 0.5f));
                return SKShader.CreateRadialGradient(middle, number(e, "r", 0.5f), colors, offsets, SKShaderTileMode.Clamp, local);
            default:
                throw error(e, "a gradient was expected");
        }
    }

    /// <summary>
    /// Multiplies the parts from left to right, so the rightmost acts on a point first:
    /// "translate(10) scale(2)" takes x = 3 to 16. Without the attribute the result is the
    /// identity.
    /// </summary>
    SKMatrix transform(XElement e, string name = "transform")
    {
        var result = SKMatrix.Identity;
        foreach (var part in ((string?)e.Attribute(name) ?? "").Split(')', StringSplitOptions.RemoveEmptyEntries))
        {
            // White space after the last bracket leaves a blank part, which is no error.
            if (string.IsNullOrWhiteSpace(part)) continue;
            var open = part.IndexOf('(');
            if (open < 0) throw error(e, $"{name} can't be read");
            var v = part[(open + 1)..].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(t => parse(e, name, t)).ToArray();
            // The name is trimmed of commas too, since in "translate(1), scale(2)" the second part
            // begins with one. A wrong count of arguments matches no pattern and is an error. SVG
            // lists a matrix by columns and SKMatrix takes rows, hence the changed order.
            result = result.PreConcat((part[..open].Trim(' ', ','), v) switch
            {
                ("translate", [var x]) => SKMatrix.CreateTranslation(x, 0),
                ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
                ("scale", [var s]) => SKMatrix.CreateScale(s, s),
                ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
                ("rotate", [var a]) => SKMatrix.CreateRotationDegrees(a),
                ("rotate", [var a, var x, var y]) => SKMatrix.CreateRotationDegrees(a, x, y),
                ("skewX", [var a]) => SKMatrix.CreateSkew(MathF.Tan(a * MathF.PI / 180), 0),
                ("matrix", [var a, var b, var c, var d, var x, var y]) => new(a, c, x, b, d, y, 0, 0, 1),
                _ => throw error(e, $"{name} can't be read"),
            });
        }
        return result;
    }

    /// <summary>What a shape takes over from the groups above it.</summary>
    readonly record struct Style(string Fill, float FillOpacity, bool EvenOdd, string Stroke, float StrokeOpacity, float StrokeWidth, string Cap, string Join, float[] Dashes)
    {
        public static readonly Style Start = new("#000", 1, false, "none", 1, 1, "butt", "miter", []);

        /// <summary>
        /// Returns a changed copy, so siblings don't affect each other. Attributes that are absent
        /// keep the value from above.
        /// </summary>
        public Style with(XElement e, SvgReader reader)
        {
            var s = this;
            if (!e.HasAttributes) return s;
            if ((string?)e.Attribute("fill") is { } fill) s = s with { Fill = fill };
            if ((string?)e.Attribute("stroke") is { } stroke) s = s with { Stroke = stroke };
            if ((string?)e.Attribute("fill-rule") is { } rule) s = s with { EvenOdd = rule == "evenodd" };
            if ((string?)e.Attribute("stroke-linecap") is { } cap) s = s with { Cap = cap };
            if ((string?)e.Attribute("stroke-linejoin") is { } join) s = s with { Join = join };
            // "none" has to clear inherited dashes and is caught here, as numbers would reject the
            // word.
            if ((string?)e.Attribute("stroke-dasharray") is { } dashes) s = s with { Dashes = dashes == "none" ? [] : reader.numbers(e, "stroke-dasharray") };
            // An opacity given here replaces the inherited one; the two are not multiplied.
            return s with
            {
                FillOpacity = reader.number(e, "fill-opacity", s.FillOpacity),
                StrokeOpacity = reader.number(e, "stroke-opacity", s.StrokeOpacity),
                StrokeWidth = reader.number(e, "stroke-width", s.StrokeWidth),
            };
        }
    }
}
