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
    readonly DrawList list = new();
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
    public bool IsReady => pages.AreReady;

    /// <summary>
    /// Draws into the current target, whose size is given in pixels. The first frame of a scene waits for its
    /// pages; others do so only when <paramref name="complete"/> is set.
    /// </summary>
    public void draw(int width, int height, bool complete = false)
    {
        var box = Letterbox.fit(width, height);
        var pixelsPerUnit = box.Width / Camera.CanvasSize.X;
        list.collect(world);
        // A processor has no time for the last bit of smoothness, except in a picture.
        batches.Sharpest = DriverLog.DrawsByProcessor && !complete ? 2.6f : 2.2f;
        batches.build(list, pixelsPerUnit);
        pages.prepare(batches, complete || shownScene != world.Scenes.Root);
        shownScene = world.Scenes.Root;

        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport(box.X, height - box.Y - box.Height, box.Width, box.Height);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();      // mirrored figures show their back
        for (var b = 0; b < batches.Count; b++)
        {
            shader.enable(batches[b].Needs, pixelsPerUnit);
            draw(b);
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

    void draw(int batch)
    {
        var used = batches.pagesOf(batch);
        for (var i = 0; i < used.Length; i++)
        {
            Rlgl.ActiveTextureSlot(i);
            Rlgl.EnableTexture(pages.idOf(used[i]));
        }
        buffers[next].draw(batches.instancesOf(batch));
        next = (next + 1) % buffers.Length;
    }
}
