using SkiaSharp;

namespace Content;

/// <summary>Pictures as the game gets them, side by side on a light and a dark ground, for the eyes of who draws them.</summary>
static class ContactSheet
{
    const int width = 1600, margin = 12;

    static readonly SKColor[] grounds = [new(0xC7, 0x9A, 0x6C), new(0x2E, 0x34, 0x4E)];

    /// <summary>Writes a PNG with all pictures whose path begins like this, a sheet's frames in a row.</summary>
    public static int write(PackedContent content, string start, string file, float zoom)
    {
        var pages = new Dictionary<int, SKBitmap>();
        var sprites = content.Paths.Where(p => p.StartsWith(start)).Distinct().Order(StringComparer.Ordinal)
            .Select(content.sprite).OfType<Sprite>().SelectMany(s => s.Frames.Count > 0 ? s.Frames : [s]).ToList();
        if (sprites.Count == 0) return 0;
        var places = new List<SKPoint>();
        var (x, y, row) = (0f, 0f, 0f);
        foreach (var s in sprites)
        {
            var size = s.Size * zoom;
            if (x > 0 && x + size.X + margin > width) (x, y, row) = (0, y + row + margin, 0);
            places.Add(new(x, y));
            x += size.X + margin;
            row = Math.Max(row, size.Y);
        }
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
                if (!pages.TryGetValue(s.Page, out var page)) pages[s.Page] = page = load(content.page(s.Page)!);
                var stored = new Vector2(s.Region.Width, s.Region.Height) / s.Density;
                var left = places[i].X + s.Offset.X * zoom;
                var top = places[i].Y + g * height + (s.Size.Y - s.Offset.Y - stored.Y) * zoom;
                canvas.DrawImage(SKImage.FromBitmap(page), SKRect.Create(s.Region.X, s.Region.Y, s.Region.Width, s.Region.Height),
                    SKRect.Create(left, top, stored.X * zoom, stored.Y * zoom), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
        }
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(file, png.ToArray());
        return sprites.Count;
    }

    static SKBitmap load(PagePixels page)
    {
        var bitmap = new SKBitmap(new SKImageInfo(page.Width, page.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        page.Pixels.CopyTo(bitmap.GetPixelSpan());
        return bitmap;
    }
}
