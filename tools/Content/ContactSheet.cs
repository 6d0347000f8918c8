/*
 * Draws packed sprites back into ordinary image files, by cutting their regions out of the packed
 * pages. Both entry points first lay out positions in rows, which yields the height of the bitmap,
 * and only then load pages and paint. write shows the sprites under one path prefix at a fixed
 * zoom, once per ground colour; writeOverview fits one picture per path into the cell height of
 * its kind. They share draw, which puts a trimmed sprite back in its place, and load, which turns
 * a page into a bitmap.
 */
using SkiaSharp;

namespace Content;

/// <summary>Pictures as the game gets them, side by side on a light and a dark ground, for the eyes of who draws them.</summary>
static class ContactSheet
{
    const int width = 1600, margin = 12;

    /// <summary>How the paths of a kind begin and end, and how high its pictures stand in the overview.</summary>
    static readonly (string Start, string End, float Cell)[] kinds =
    [
        ("g/hero_skin/", "/idle", 120), ("play/companion/", "/portrait", 120), ("play/mercen/", "/idle", 120),
        ("play/enemy_barrier/", "/idle", 120), ("play/monster/", "/idle", 120), ("bows/", "", 90), ("backgrounds/", "", 100),
        ("play/spr_fx/", "", 70), ("props/", "", 36), ("icons/", "", 56), ("kit/", "", 40),
    ];

    /// <summary>
    /// The whole layout is painted once for each of these, one below the other, so another colour
    /// makes the image taller.
    /// </summary>
    static readonly SKColor[] grounds = [new(0xC7, 0x9A, 0x6C), new(0x2E, 0x34, 0x4E)];

    /// <summary>Writes a PNG with all pictures whose path begins like this, a sheet's frames in a row.</summary>
    public static int write(PackedContent content, string start, string file, float zoom)
    {
        // Pages already loaded, by number. Sprites share pages and are drawn once per ground, so
        // each page is read a single time.
        var pages = new Dictionary<int, SKBitmap>();
        // The ordinal order keeps the layout the same from run to run. Paths without a sprite drop
        // out in OfType, and a sheet is replaced by its frames.
        var sprites = content.Paths.Where(p => p.StartsWith(start)).Distinct().Order(StringComparer.Ordinal)
            .Select(content.sprite).OfType<Sprite>().SelectMany(s => s.Frames.Count > 0 ? s.Frames : [s]).ToList();
        // With no match no file is written, and an older one stays as it is.
        if (sprites.Count == 0) return 0;
        var places = new List<SKPoint>();
        var (x, y, row) = (0f, 0f, 0f);
        foreach (var s in sprites)
        {
            var size = s.Size * zoom;
            // At x = 1500 a picture 100 wide would need 1612 with its margin and moves to the next
            // row. The test x > 0 keeps one that is wider than the sheet from leaving an empty
            // row.
            if (x > 0 && x + size.X + margin > width) (x, y, row) = (0, y + row + margin, 0);
            places.Add(new(x, y));
            x += size.X + margin;
            row = Math.Max(row, size.Y);
        }
        // The last row was never added to y, so its height is added here.
        var height = (int)(y + row + margin);
        using var bitmap = new SKBitmap(width, height * grounds.Length);
        using var canvas = new SKCanvas(bitmap);
        for (var g = 0; g < grounds.Length; g++)
        {
            using var ground = new SKPaint { Color = grounds[g] };
            canvas.DrawRect(0, g * height, width, height, ground);
            for (var i = 0; i < sprites.Count; i++)
            {
                var s = sprites[i];
                if (!pages.TryGetValue(s.Page, out var page)) pages[s.Page] = page = load(content, s.Page);
                draw(canvas, page, s, places[i].X, places[i].Y + g * height, zoom);
            }
        }
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, png.ToArray());
        return sprites.Count;
    }

    /// <summary>Writes a JPEG with one small picture of everything that is drawn, a row or more for each kind.</summary>
    public static int writeOverview(PackedContent content, string file)
    {
        // Collected over all kinds before anything is painted, because the bitmap's height is
        // known only at the end.
        var places = new List<(Sprite Sprite, float X, float Y, float Zoom)>();
        var y = 0f;
        foreach (var (start, end, cell) in kinds)
        {
            var x = 0f;
            foreach (var path in content.Paths.Where(p => p.StartsWith(start) && p.EndsWith(end)).Distinct().Order(StringComparer.Ordinal))
            {
                if (content.sprite(path) is not { } found) continue;
                // An effect is at its best in the middle.
                var s = found.Frames.Count == 0 ? found : found.Frames[start == "play/spr_fx/" ? found.Frames.Count / 3 : 0];
                // Fits the cell's height but allows no more than twice that in width: in a cell of
                // 120, a picture of 600 by 200 gets 0.4 and not 0.6.
                var zoom = Math.Min(cell / s.Size.Y, 2 * cell / s.Size.X);
                if (x + s.Size.X * zoom > width) (x, y) = (0, y + cell + margin);
                places.Add((s, x, y, zoom));
                x += s.Size.X * zoom + margin;
            }
            // Closes the last row of the kind. A kind without pictures takes up its space all the
            // same.
            y += cell + 2 * margin;
        }
        using var bitmap = new SKBitmap(width, (int)y);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new(0x8C, 0x86, 0x7E));
        // Grouped by page so that only one page is in memory at a time.
        foreach (var onPage in places.GroupBy(place => place.Sprite.Page))
        {
            using var page = load(content, onPage.Key);
            foreach (var (s, left, top, zoom) in onPage) draw(canvas, page, s, left, top, zoom);
        }
        using var picture = bitmap.Encode(SKEncodedImageFormat.Jpeg, 85);
        File.WriteAllBytes(file, picture.ToArray());
        return places.Count;
    }

    static void draw(SKCanvas canvas, SKBitmap page, Sprite s, float x, float y, float zoom)
    {
        // Dividing by the density turns stored pixels into the units of Size and Offset: 100
        // pixels at density 2 are 50 units.
        var stored = new Vector2(s.Region.Width, s.Region.Height) / s.Density;
        using var image = SKImage.FromBitmap(page);
        // Offset.Y counts from the bottom while the canvas counts downwards. With a height of 100,
        // an offset of 10 and a stored height of 60, the picture starts 30 below the top.
        canvas.DrawImage(image, SKRect.Create(s.Region.X, s.Region.Y, s.Region.Width, s.Region.Height),
            SKRect.Create(x + s.Offset.X * zoom, y + (s.Size.Y - s.Offset.Y - stored.Y) * zoom, stored.X * zoom, stored.Y * zoom),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    static SKBitmap load(PackedContent content, int number)
    {
        using var reader = content.page(number)!;
        var page = reader.readWhole();
        // The pixels are copied in unconverted, so this format has to match the page's: four bytes
        // each, with alpha not multiplied in.
        var bitmap = new SKBitmap(new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        page.Pixels.CopyTo(bitmap.GetPixelSpan());
        return bitmap;
    }
}
