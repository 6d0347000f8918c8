using System.Collections.Concurrent;
using Raylib_cs;

namespace Ashbow;

/// <summary>
/// The pages that the game shows, as textures. A page is loaded when the game asks for a picture on it: other
/// threads unpack it, this one hands it to the graphics card. One that nobody draws for long is dropped.
/// </summary>
sealed class PageTextures : IDisposable
{
    /// <summary>In frames: about a minute on most screens, and some seconds when the pages together are large.</summary>
    const int keptUnused = 4000, keptWhenFull = 300, sweepEvery = 64;

    /// <summary>Bytes of pages beyond which the place that the hero has left is forgotten soon.</summary>
    const long full = 400L << 20;

    readonly World world;
    readonly Dictionary<int, Texture?> textures = [];
    readonly BlockingCollection<(int Number, PagePixels? Pixels, Exception? Problem)> unpacked = [];
    readonly Texture nothing = new(1, 1, PixelFormat.UncompressedR8G8B8A8, new byte[4]);
    readonly HashSet<int> loading = [];
    readonly List<int> dropped = [];
    int frame;

    public PageTextures(World world)
    {
        this.world = world;
        world.MemoryLow += dropUnused;
        world.Resources.SpriteWanted += expect;
    }

    /// <summary>
    /// Makes the drawn pages ready: at once when <paramref name="wait"/> is set, else at most one a frame, so that
    /// no frame takes long.
    /// </summary>
    public void prepare(DrawBatches batches, bool wait)
    {
        frame++;
        for (var b = 0; b < batches.Count; b++)
            foreach (var number in batches.pagesOf(b))
            {
                if (number >= GlyphPages.First) updateLetters(number);
                else request(number);
                // One that comes back after a long time must outlive the sweep below.
                if (textures.GetValueOrDefault(number) is { } texture) texture.LastFrame = frame;
            }
        if (wait)
            for (var b = 0; b < batches.Count; b++)
                foreach (var number in batches.pagesOf(b))
                    while (loading.Contains(number)) take(unpacked.Take());
        else if (loading.Count > 0 && unpacked.TryTake(out var page)) take(page);
        if (frame % sweepEvery == 0) drop(size() > full ? keptWhenFull : keptUnused);
    }

    /// <summary>The page's texture, or an empty one while it is on its way.</summary>
    public uint idOf(int number) => (textures[number] ?? nothing).Id;

    public void Dispose()
    {
        world.MemoryLow -= dropUnused;
        world.Resources.SpriteWanted -= expect;
        foreach (var texture in textures.Values) texture?.Dispose();
        nothing.Dispose();
    }

    void expect(Sprite sprite)
    {
        if (sprite.Frames.Count == 0) request(sprite.Page);
        foreach (var shown in sprite.Frames) request(shown.Page);
    }

    void request(int number)
    {
        if (number >= 0 && textures.TryAdd(number, null) && world.Resources.Content is { } content) load(content, number);
    }

    void load(IContent content, int number)
    {
        loading.Add(number);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            try { unpacked.Add((number, content.page(number), null)); }
            catch (Exception e) { unpacked.Add((number, null, e)); }
        });
    }

    void take((int Number, PagePixels? Pixels, Exception? Problem) page)
    {
        loading.Remove(page.Number);
        if (page.Problem is { } problem) world.Log.exception(problem);
        else if (page.Pixels is { } p) textures[page.Number] = new(p.Width, p.Height, PixelFormat.UncompressedR8G8B8A8, p.Pixels) { LastFrame = frame };
        else world.Log.error($"Page {page.Number} is missing from the packed content.");
    }

    /// <summary>Letters are written to their pages while the game runs; only the changed rows move.</summary>
    void updateLetters(int number)
    {
        var page = world.GlyphPages[number - GlyphPages.First];
        if (!textures.TryGetValue(number, out var texture) || texture == null)
        {
            page.takeChanges();
            textures[number] = new(GlyphPage.Size, GlyphPage.Size, PixelFormat.UncompressedGrayscale, page.Texels);
            return;
        }
        if (!page.HasChanged) return;
        var (top, rows) = page.takeChanges().GetOffsetAndLength(GlyphPage.Size);
        texture.update(top, rows, page.Texels.AsSpan(top * GlyphPage.Size, rows * GlyphPage.Size));
    }

    long size()
    {
        var bytes = 0L;
        foreach (var texture in textures.Values) bytes += texture?.Bytes ?? 0;
        return bytes;
    }

    void dropUnused() => drop(1);

    void drop(int unusedFrames)
    {
        foreach (var (number, texture) in textures)
            if (texture != null && frame - texture.LastFrame > unusedFrames) dropped.Add(number);
        foreach (var number in dropped)
        {
            textures[number]!.Dispose();
            textures.Remove(number);
        }
        dropped.Clear();
    }
}
