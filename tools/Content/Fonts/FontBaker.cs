using System.Runtime.InteropServices;
using SkiaSharp;

namespace Content.Fonts;

/// <summary>Makes a packed font from an outline font: measures of all its characters, pictures of those that are used.</summary>
/// <param name="dotsOnLine">Whether an ellipsis stands on the line, as beside Latin words, wherever the font hangs it.</param>
sealed class FontBaker(byte[] font, bool dotsOnLine) : IDisposable
{
    const int mostCode = 0x1FFFF;

    readonly SKTypeface typeface = SKTypeface.FromData(SKData.CreateCopy(font)) ?? throw new InvalidDataException("This is no font.");

    public void Dispose() => typeface.Dispose();

    /// <summary>The font at <paramref name="scale"/> of its own size, with the fields of the characters that are in <paramref name="used"/>.</summary>
    public byte[] bake(float scale, float heavyLine, IReadOnlySet<int> used)
    {
        using var measure = new SKFont(typeface, 1000) { LinearMetrics = true, Hinting = SKFontHinting.None };
        var codes = Enumerable.Range(' ', mostCode).Where(measure.ContainsGlyph).ToArray();
        var advances = measure.GetGlyphWidths(Array.ConvertAll(codes, measure.GetGlyph));
        var fields = codes.Where(used.Contains).AsParallel().Select(c => (Code: c, Field: fieldOf(c))).ToDictionary(f => f.Code, f => f.Field);
        return FontFile.write(scale, measure.Metrics.CapHeight / 2000 * scale, heavyLine, codes.Zip(advances, (c, a) => (c, a / 1000 * scale)),
            kerning(measure, scale), c => fields.GetValueOrDefault(c));
    }

    /// <summary>Latin pairs; the fonts know no others that matter.</summary>
    IEnumerable<KerningPair> kerning(SKFont font, float scale)
    {
        var latin = Enumerable.Range('!', '~' - '!' + 1).ToArray();
        foreach (var left in latin)
        {
            // The font answers for neighbours in a row: left, right, left, right ...
            var row = latin.SelectMany(right => new[] { font.GetGlyph(left), font.GetGlyph(right) }).ToArray();
            var distances = typeface.GetKerningPairAdjustments(row);
            for (var i = 0; i < latin.Length && distances.Length > 0; i++)
                if (distances[i * 2] != 0) yield return new(left, latin[i], distances[i * 2] / (float)typeface.UnitsPerEm * scale);
        }
    }

    GlyphField? fieldOf(int code)
    {
        using var pen = new SKFont(typeface, DistanceField.PictureEm) { Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        using var outline = pen.GetGlyphPath(pen.GetGlyph(code));
        if (outline == null || outline.IsEmpty) return null;
        if (code == '…' && dotsOnLine) outline.Offset(0, -outline.TightBounds.Bottom);
        var bounds = SKRectI.Ceiling(outline.TightBounds, true);
        using var image = new SKBitmap(new SKImageInfo(bounds.Width, bounds.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(image))
        using (var paint = new SKPaint { IsAntialias = true, Color = SKColors.Black })
        {
            canvas.Clear();
            canvas.Translate(-bounds.Left, -bounds.Top);
            canvas.DrawPath(outline, paint);
        }
        var coverage = new byte[bounds.Width * bounds.Height];
        for (var y = 0; y < bounds.Height; y++)
            Marshal.Copy(image.GetPixels() + y * image.RowBytes, coverage, y * bounds.Width, bounds.Width);
        return DistanceField.from(new(coverage, bounds.Width, bounds.Height, bounds.Left, -bounds.Top));
    }
}
