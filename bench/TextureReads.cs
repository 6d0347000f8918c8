using System.Numerics;

namespace Bench;

/// <summary>
/// How often the graphics card reads pictures for each pixel of a window of 1280 x 768, on the stage and with a window
/// of the game open: <c>dotnet run -c Release --project bench -- reads SAVE.ccd</c>.
/// </summary>
static class TextureReads
{
    const float pixelsPerUnit = 1.6f;

    public static int run(string save)
    {
        using var game = new SavedGame(save);
        using var content = PackedContent.beside();
        using var world = game.start(content);
        var list = new DrawList();
        for (var second = 0; second < 30; second++)
        {
            for (var end = world.Time.Total + 1; world.Time.Total < end;) world.stepAndFrame();
            if (second % 5 != 4) continue;
            list.collect(world);
            Console.WriteLine($"after {second + 1,2} s: {count(list, content, halves: false):N1} reads a pixel with pages of full size, {count(list, content, halves: true):N1} as they are loaded");
        }
        return 0;
    }

    /// <summary>Counts as sprite.vert does.</summary>
    static double count(DrawList list, PackedContent content, bool halves)
    {
        var scales = new Dictionary<int, float>();
        var reads = 0.0;
        for (var i = 0; i < list.Count; i++)
        {
            var item = list[i];
            var (least, most) = item.Bounds;
            var seen = Vector2.Min(most, new(item.Clip.Z, item.Clip.W)) - Vector2.Max(least, new(item.Clip.X, item.Clip.Y));
            if (item.Page < 0 || seen.X <= 0 || seen.Y <= 0) continue;
            var page = (int)item.Page;
            if (!scales.TryGetValue(page, out var scale))
            {
                using var reader = halves && page < GlyphPages.First ? content.page(page, takesBlocks: true, pixelsPerUnit) : null;
                scales[page] = scale = reader?.Scale ?? 1;
            }
            var texels = new Vector2((item.Uv.Z - item.Uv.X) * item.TexSt.X, (item.Uv.W - item.Uv.Y) * item.TexSt.Y) * scale;
            var perPixel = Math.Max(texels.X / item.AxisX.Length(), texels.Y / item.AxisY.Length()) / pixelsPerUnit;
            var samples = Math.Clamp((int)Math.Ceiling((perPixel - 0.2) * 0.5), 1, 4);
            reads += (double)seen.X * seen.Y * samples * samples;
        }
        return reads / (Camera.CanvasSize.X * Camera.CanvasSize.Y);
    }
}
