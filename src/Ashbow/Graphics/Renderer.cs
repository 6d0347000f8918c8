using Raylib_cs;

namespace Ashbow;

/// <summary>Draws what a world shows, in as few calls as its pages allow.</summary>
sealed class Renderer : IDisposable
{
    /// <summary>The driver may still read the buffers of the last frames, so each batch takes the next one.</summary>
    readonly InstanceBuffer[] buffers = [new(), new(), new(), new(), new(), new()];

    readonly World world;
    readonly SpriteShader shader;
    readonly PageTextures pages;
    readonly Proscenium proscenium = new();
    readonly DrawList list = new(), around = new();
    readonly DrawBatches batches;
    Node? shownScene;
    int next;

    public Renderer(World world)
    {
        this.world = world;
        shader = new(DriverLog.DrawsByProcessor);
        pages = new(world);
        batches = new(shader.MostPages, splitsByNeeds: DriverLog.DrawsByProcessor);
    }

    /// <summary>Whether all pictures that the game has asked for can be drawn.</summary>
    public bool isReady() => pages.areReady();

    public bool isReady(Sprite sprite) => pages.isReady(sprite);

    /// <summary>
    /// Draws into the current target, whose size is given in pixels. The first frame of a scene waits for its
    /// pages; others do so only when <paramref name="complete"/> is set.
    /// </summary>
    public void draw(int width, int height, bool complete = false)
    {
        var box = Letterbox.fit(width, height);
        // A processor has no time for the last bit of smoothness, except in a picture.
        batches.Sharpest = DriverLog.DrawsByProcessor && !complete ? 2.6f : 2.2f;
        var wait = complete || shownScene != world.Scenes.Root;
        shownScene = world.Scenes.Root;

        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();      // mirrored figures show their back
        list.collect(world);
        pages.beginFrame();
        draw(list, box, height, wait);
        if (box.X > 0)
        {
            draw(proscenium.Left, box with { X = box.X - box.Width }, height, wait);
            draw(proscenium.Right, box with { X = box.X + box.Width }, height, wait);
        }
        if (box.Y > 0)
        {
            draw(proscenium.Above, box with { Y = box.Y - box.Height }, height, wait);
            draw(proscenium.Below, box with { Y = box.Y + box.Height }, height, wait);
        }
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.Viewport(0, 0, width, height);
    }

    public void Dispose()
    {
        foreach (var buffer in buffers) buffer.Dispose();
        pages.Dispose();
        shader.Dispose();
    }

    void draw(Canvas side, Letterbox box, int height, bool wait)
    {
        around.collect(side);
        draw(around, box, height, wait);
    }

    /// <summary>Draws what was collected into a part of the target, which counts from below.</summary>
    void draw(DrawList collected, Letterbox box, int height, bool wait)
    {
        var pixelsPerUnit = box.Width / Camera.CanvasSize.X;
        batches.build(collected, pixelsPerUnit);
        pages.keep(collected, batches.Hidden);
        pages.prepare(batches, pixelsPerUnit, wait);
        Rlgl.Viewport(box.X, height - box.Y - box.Height, box.Width, box.Height);
        for (var b = 0; b < batches.Count; b++)
        {
            shader.enable(batches[b].Needs, pixelsPerUnit);
            draw(b);
        }
    }

    void draw(int batch)
    {
        var used = batches.pagesOf(batch);
        for (var i = 0; i < used.Length; i++)
        {
            Rlgl.ActiveTextureSlot(i);
            var page = pages[used[i]];
            Rlgl.EnableTexture(page.Id);
            if (page.Scale != 1) batches.resize(batch, i, page.Scale);
        }
        buffers[next].draw(batches.instancesOf(batch));
        next = (next + 1) % buffers.Length;
    }
}
