/*
 * Joins a figure's drawing and its pose files into a skeleton with clips, and draws the figure at
 * a chosen moment. The constructor checks the data as it builds, so a wrong reference or a broken
 * clip shows at loading. Callers get the pose files from posesOf, construct the puppet, call posed
 * to choose clip and frame, and then draw, which reads the pose last set.
 */
using System.Text.Json;
using System.Xml.Linq;
using Content.Packing;
using SkiaSharp;

namespace Content.Art;

/// <summary>
/// A paper figure with its drawing and its clips. The groups at the top of the drawing are its parts; each sheet of a
/// part is lit after the part has been turned.
/// </summary>
sealed class Puppet
{
    static readonly SKPaint hole = new() { Color = new SKColor(0x2B, 0x22, 0x30, 191), IsAntialias = true };

    /// <summary>
    /// Has the same order as Skeleton.Parts, as both come from one list of groups; one index
    /// therefore serves shapes, parts and pose.
    /// </summary>
    readonly Shape[] shapes;
    /// <summary>
    /// The puppet's only pose. Each call of posed overwrites it and returns this same one, so
    /// finish with a frame before asking for the next.
    /// </summary>
    readonly SkeletonPose pose;

    public Puppet(SourceFile drawing, IReadOnlyList<SourceFile> poses)
    {
        Svg = new(drawing);
        Foot = Svg.point(Svg.Root, "data-foot") ?? throw Svg.error(Svg.Root, "data-foot is missing: the point that stands on the ground");
        var groups = Svg.groups().ToList();
        shapes = [.. groups.Select(g => g.Shape)];
        Skeleton = new()
        {
            Foot = new(Foot.X, Foot.Y),
            Parts = [.. groups.Select(g => part(g.Element))],
            Poses = read(poses),
        };
        // This waits until the skeleton holds all its parts, so that a part may name one that
        // stands later in the drawing.
        foreach (var (e, _) in groups)
            foreach (var name in (ReadOnlySpan<string>)["data-parent", "data-stretch", "data-carry"])
                if ((string?)e.Attribute(name) is { } other && Skeleton.indexOf(other) < 0) throw Svg.error(e, $"there is no part \"{other}\"");
        // The files are already merged here, so the error points to the first of them and only its
        // message tells what is wrong.
        try
        {
            Clips = Skeleton.Clips;
        }
        catch (Exception e) when (e is KeyNotFoundException or InvalidOperationException or FormatException)
        {
            throw new SourceError(poses[0], 1, "a clip can't be read: " + e.Message);
        }
        pose = new(Skeleton);
    }

    public SvgReader Svg { get; }

    public SKPoint Foot { get; }

    public SkeletonData Skeleton { get; }

    public IReadOnlyList<SkeletonClip> Clips { get; }

    /// <summary>The files with its clips. Where several have one, the first counts.</summary>
    public static SourceFile[] posesOf(Sources sources, SourceFile drawing)
    {
        // Without data-poses the drawing's own name is the only one. The order of the names is
        // kept, and it decides which file wins in read.
        var names = (string?)new SvgReader(drawing).Root.Attribute("data-poses") ?? drawing.Name;
        return [.. names.Split(' ').Select(name =>
            sources.find($"art/poses/{name}.json") ?? throw new SourceError(drawing, 1, $"there is no art/poses/{name}.json; data-poses can name those of another figure"))];
    }

    public IReadOnlyList<Shape> sheets(int part) => shapes[part].Children;

    public SkeletonPose posed(SkeletonClip clip, int frame)
    {
        pose.set(clip, frame);
        return pose;
    }

    /// <summary>Draws the figure as it is posed, without the parts that are left out.</summary>
    public void draw(SKCanvas canvas, Predicate<string> leavesOut)
    {
        // Later groups cover earlier ones. Leaving out a part skips its own sheets only; parts
        // that hang from it are still asked for by their own names.
        for (var i = 0; i < shapes.Length; i++)
        {
            if (pose.isHidden(i) || leavesOut(Skeleton.Parts[i].Name)) continue;
            foreach (var sheet in shapes[i].Children) draw(canvas, sheet, toSkia(pose[i]), pose.Glow);
        }
    }

    /// <summary>Draws one sheet, turned first and lit afterwards. A light that has gone out leaves a dark hole.</summary>
    public static void draw(SKCanvas canvas, Shape sheet, SKMatrix turn, float glow)
    {
        var isLight = sheet.Effect == "glow" || sheet.Lit;
        // The hole comes before the light, which fades over it, and before the return below, so
        // that it is there even at glow 0. A sheet that is merely Lit fades without one.
        if (sheet.Effect == "glow" && glow < 1) drawHole(canvas, sheet, turn);
        var opacity = sheet.Opacity * (isLight ? glow : 1);
        if (opacity <= 0) return;
        var bounds = turn.MapRect(sheet.Bounds);
        if (opacity < 1)
        {
            using var fade = new SKPaint { Color = SKColors.White.WithAlpha((byte)(opacity * 255 + 0.5f)) };
            // The layer fades the finished sheet as a whole, so shapes that overlap within it
            // don't show through each other. Opacity 0.8 at glow 0.5 gives 0.4, an alpha of 102.
            canvas.SaveLayer(SKRect.Inflate(bounds, Effects.Reach, Effects.Reach), fade);
        }
        // This layer lies inside the fading one and must be restored first: the effect then works
        // on the sheet as already turned, and its result is faded.
        if (sheet.Effect != null) canvas.SaveLayer(bounds, Effects.paint(sheet.Effect));
        sheet.drawPlain(canvas, turn);
        if (sheet.Effect != null) canvas.Restore();
        if (opacity < 1) canvas.Restore();
    }

    public static void drawHole(SKCanvas canvas, Shape light, SKMatrix turn) => light.drawHole(canvas, turn, hole);

    /// <summary>
    /// Matrix3x2 multiplies row vectors and Skia column vectors, so the matrix is transposed: the
    /// shift in M31 and M32 moves to the last column.
    /// </summary>
    public static SKMatrix toSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    SkeletonPart part(XElement e) => new()
    {
        Name = (string?)e.Attribute("id") ?? throw Svg.error(e, "a part needs an id"),
        Parent = (string?)e.Attribute("data-parent"),
        Pivot = vector(e, "data-pivot"),
        Tip = vector(e, "data-tip"),
        Stretch = (string?)e.Attribute("data-stretch"),
        Carry = (string?)e.Attribute("data-carry"),
    };

    /// <summary>
    /// A missing attribute gives the point 0, 0 and no error.
    /// </summary>
    Vector2 vector(XElement e, string name) => Svg.point(e, name) is { } p ? new(p.X, p.Y) : default;

    static JsonElement read(IReadOnlyList<SourceFile> poses)
    {
        var clips = new Dictionary<string, JsonElement>();
        foreach (var file in poses)
            try
            {
                using var document = JsonDocument.Parse(file.text());
                // Clone is needed because the values belong to the document, which is disposed
                // before the next file. TryAdd keeps the clip of the earlier file.
                foreach (var clip in document.RootElement.EnumerateObject()) clips.TryAdd(clip.Name, clip.Value.Clone());
            }
            catch (JsonException e)
            {
                // The parser counts lines from 0, the error from 1.
                throw new SourceError(file, (int)(e.LineNumber ?? 0) + 1, e.Message);
            }
        return JsonSerializer.SerializeToElement(clips);
    }
}
