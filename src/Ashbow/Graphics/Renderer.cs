using Raylib_cs;

namespace Ashbow;

/// <summary>Draws what a world shows, in as few calls as its pages allow.</summary>
sealed class Renderer(World world) : IDisposable
{
    /// <summary>The driver may still read the buffers of the last frames, so each batch takes the next one.</summary>
    readonly InstanceBuffer[] buffers = [new(), new(), new(), new(), new(), new()];

    readonly SpriteShader shader = new();
    readonly PageTextures pages = new(world);
    readonly DrawList list = new();
    readonly DrawBatches batches = new();
    Node? shownScene;
    int next;

    /// <summary>
    /// Draws into the current target, whose size is given in pixels. The first frame of a scene waits for its
    /// pages; others do so only when <paramref name="complete"/> is set.
    /// </summary>
    public void draw(int width, int height, bool complete = false)
    {
        list.collect(world);
        batches.build(list);
        pages.prepare(batches, complete || shownScene != world.Scenes.Root);
        shownScene = world.Scenes.Root;

        var box = Letterbox.fit(width, height);
        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport(box.X, height - box.Y - box.Height, box.Width, box.Height);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();      // mirrored figures show their back
        shader.enable();
        for (var b = 0; b < batches.Count; b++) draw(b);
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
