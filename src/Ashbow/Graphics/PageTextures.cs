using Raylib_cs;

namespace Ashbow;

/// <summary>
/// The pages that the game shows, as textures. A page is loaded when the game asks for a picture on it: other
/// threads unpack it, this one hands it to the graphics card. Those that nobody has drawn for longest make room.
/// </summary>
sealed class PageTextures : IDisposable
{
    /// <summary>Bytes that the pages may take together; only what was shown lately goes beyond.</summary>
    const long most = 80L << 20;

    /// <summary>Seconds for which a page stays in any case, since what is asked for is drawn a little later.</summary>
    const double kept = 20;

    /// <summary>Loading may take so much of a frame, and so many seconds when somebody waits for it in the dark.</summary>
    const double partOfFrame = 0.25, secondsInDark = 0.05;

    readonly World world;
    readonly PageLoader? loader;
    readonly Dictionary<int, Texture?> textures = [];
    readonly Dictionary<int, Texture> arriving = [];
    readonly Texture nothing = new(1, 1, PixelFormat.UncompressedR8G8B8A8, new byte[4]);
    readonly HashSet<int> loading = [];

    /// <summary>How many pictures of a page somebody holds.</summary>
    readonly Dictionary<int, int> held = [];

    readonly List<int> dropped = [];
    double now, mostTime;
    bool isAwaited;

    public PageTextures(World world)
    {
        this.world = world;
        var window = Letterbox.fit(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (world.Resources.Content is { } content) loader = new(content, Texture.takesBlocks()) { PixelsPerUnit = window.Width / Camera.CanvasSize.X };
        world.MemoryLow += dropUnused;
        world.Resources.SpriteWanted += expect;
        world.Resources.SpriteHeld += hold;
    }

    /// <summary>Whether nothing is on its way. Who asks shows nothing until then, so the next frame may take longer.</summary>
    public bool areReady()
    {
        isAwaited = loading.Count > 0;
        return !isAwaited;
    }

    public bool isReady(Sprite sprite) => !pagesOf(sprite).Any(page => loading.Contains(page) && textures.GetValueOrDefault(page) == null);

    /// <summary>The stage and what stands around it are prepared one by one, but share the frame's time.</summary>
    public void beginFrame()
    {
        now = Raylib.GetTime();
        mostTime = isAwaited ? secondsInDark : Raylib.GetFrameTime() * partOfFrame;
    }

    /// <summary>
    /// Makes the drawn pages ready: at once when <paramref name="wait"/> is set, else some parts in each frame, so that
    /// none takes much longer.
    /// </summary>
    public void prepare(DrawBatches batches, float pixelsPerUnit, bool wait)
    {
        if (loader != null) loader.PixelsPerUnit = pixelsPerUnit;
        var isMissing = false;
        for (var b = 0; b < batches.Count; b++)
            foreach (var number in batches.pagesOf(b))
            {
                if (number >= GlyphPages.First) updateLetters(number);
                else request(number);
                if (textures.GetValueOrDefault(number) is not { } texture)
                {
                    isMissing |= loading.Contains(number);
                    loader?.hurry(number);
                }
                else
                {
                    texture.LastUse = now;
                    // It stays until the other size has come.
                    if (!texture.KeepsSize && PageReader.isHalvedFor(texture.Density, pixelsPerUnit) != texture.Scale < 1 && loading.Add(number)) loader!.load(number);
                }
            }
        if (wait)
            for (var b = 0; b < batches.Count; b++)
                foreach (var number in batches.pagesOf(b))
                    while (loading.Contains(number)) take(loader!.take());
        else
            while (loading.Count > 0 && now + mostTime - Raylib.GetTime() is > 0 and var rest && loader!.tryTake(out var part, isMissing || isAwaited ? rest : 0)) take(part);
        isAwaited = false;
        makeRoom();
    }

    /// <summary>What lies hidden under a window is seen at once when that closes, so its pages stay.</summary>
    public void keep(DrawList list, int hidden)
    {
        for (var i = 0; i < hidden; i++)
            if (textures.GetValueOrDefault((int)list[i].Page) is { } texture) texture.LastUse = now;
    }

    /// <summary>The page's texture, or an empty one while it is on its way.</summary>
    public Texture this[int number] => textures[number] ?? nothing;

    public void Dispose()
    {
        world.MemoryLow -= dropUnused;
        world.Resources.SpriteWanted -= expect;
        world.Resources.SpriteHeld -= hold;
        loader?.Dispose();
        foreach (var texture in textures.Values) texture?.Dispose();
        foreach (var texture in arriving.Values) texture.Dispose();
        nothing.Dispose();
    }

    void expect(Sprite sprite)
    {
        foreach (var page in pagesOf(sprite)) request(page);
    }

    void hold(Sprite sprite, bool on)
    {
        foreach (var page in pagesOf(sprite)) held[page] = held.GetValueOrDefault(page) + (on ? 1 : -1);
    }

    static IEnumerable<int> pagesOf(Sprite sprite) => sprite.Frames.Count == 0 ? [sprite.Page] : sprite.Frames.Select(frame => frame.Page);

    void request(int number)
    {
        if (number < 0 || loader == null) return;
        if (textures.TryGetValue(number, out var texture))
        {
            if (texture != null) texture.LastUse = now;
            return;
        }
        textures[number] = null;
        if (loading.Add(number)) loader.load(number);
    }

    void take(PagePart part)
    {
        if (part.Problem is { } problem)
        {
            loading.Remove(part.Page);
            if (textures.GetValueOrDefault(part.Page) is { } shown) shown.KeepsSize = true;
            world.Log.exception(problem);
            return;
        }
        if (part.HasBlocks) arriving[part.Page] = new(part.Width, part.Height, PixelFormat.CompressedDxt5Rgba, part.Pixels);
        else
        {
            if (part.Top == 0) arriving[part.Page] = new(part.Width, part.Height, PixelFormat.UncompressedR8G8B8A8);
            arriving[part.Page].update(part.Top, part.Rows, part.Pixels);
        }
        if (part.IsLast && arriving.Remove(part.Page, out var texture))
        {
            loading.Remove(part.Page);
            texture.LastUse = now;
            (texture.Density, texture.Scale) = (part.Density, part.Scale);
            textures.GetValueOrDefault(part.Page)?.Dispose();
            textures[part.Page] = texture;
        }
        part.giveBack();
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

    void makeRoom()
    {
        var bytes = 0L;
        foreach (var texture in textures.Values) bytes += texture?.Bytes ?? 0;
        while (bytes > most && oldest() is var (number, texture) && now - texture.LastUse > kept)
        {
            bytes -= texture.Bytes;
            drop(number);
        }
    }

    (int Number, Texture Texture)? oldest()
    {
        (int Number, Texture Texture)? found = null;
        foreach (var (number, texture) in textures)
            if (texture != null && held.GetValueOrDefault(number) == 0 && !(found?.Texture.LastUse <= texture.LastUse)) found = (number, texture);
        return found;
    }

    void dropUnused()
    {
        foreach (var (number, texture) in textures)
            if (texture?.LastUse < now && held.GetValueOrDefault(number) == 0) dropped.Add(number);
        foreach (var number in dropped) drop(number);
        dropped.Clear();
    }

    void drop(int number)
    {
        if (textures.Remove(number, out var texture)) texture?.Dispose();
    }
}
