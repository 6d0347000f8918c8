using System.Numerics;

namespace Engine;

/// <summary>What the shader must be able to do for a rectangle.</summary>
[Flags]
public enum DrawNeeds
{
    /// <summary>An edge of its clip cuts through it.</summary>
    Clip = 1,
    /// <summary>Anything beside tint and opacity: added colour, grey, swapped colours, fills, repetition.</summary>
    Effects = 2,
    /// <summary>The page holds more than <see cref="DrawBatches.Sharpest"/> texels for a pixel of the screen.</summary>
    Shrunk = 4,
    Letters = 8,
    Pictures = 16,
    All = Clip | Effects | Shrunk | Letters | Pictures,
}

/// <summary>Rectangles that go to the graphics card in one call.</summary>
public struct DrawBatch
{
    public int Start, Count;

    /// <summary>What its rectangles need together.</summary>
    public DrawNeeds Needs;

    internal int FirstPage, PageCount;
}

/// <summary>
/// Brings a collected frame into the shape of the graphics card: the rectangles that are seen, in drawing order,
/// each with the place of its page among those that are bound at once. A new batch begins only when they are full,
/// or, where a call costs less than a clever shader, whenever the needs change.
/// </summary>
public sealed class DrawBatches(int mostPages = DrawBatches.MostPages, bool splitsByNeeds = false)
{
    /// <summary>Every graphics card of the supported age binds at least this many textures.</summary>
    public const int MostPages = 16;

    static readonly Vector2 edge = Camera.CanvasSize / 2;

    SpriteInstance[] instances = new SpriteInstance[1024];
    DrawBatch[] batches = new DrawBatch[4];
    int[] pages = new int[4 * mostPages];
    int filled;

    /// <summary>Texels for a pixel that a single sample still shows well. A higher number is faster and rougher.</summary>
    public float Sharpest { get; set; } = 2.2f;

    /// <summary>The number of batches.</summary>
    public int Count { get; private set; }

    public ref readonly DrawBatch this[int i] => ref batches[i];

    /// <summary>The batch's rectangles; <see cref="SpriteInstance.Page"/> is the place among its pages now.</summary>
    public ReadOnlySpan<SpriteInstance> instancesOf(int batch) => instances.AsSpan(batches[batch].Start, batches[batch].Count);

    public ReadOnlySpan<int> pagesOf(int batch) => pages.AsSpan(batches[batch].FirstPage, batches[batch].PageCount);

    /// <summary>So many rectangles at the beginning of the list can't be seen, since something covers the whole canvas.</summary>
    public int Hidden { get; private set; }

    /// <summary>Takes over what is collected; <paramref name="pixelsPerUnit"/> is the scale of the window.</summary>
    public void build(DrawList list, float pixelsPerUnit = 1)
    {
        Count = 0;
        filled = 0;
        if (list.Count > instances.Length) instances = new SpriteInstance[Math.Max(list.Count, instances.Length * 2)];
        begin();
        var lastPage = (int)SpriteInstance.Plain;
        var lastPlace = SpriteInstance.Plain;
        Hidden = Math.Max(0, list.Count - 1);
        while (Hidden > 0 && !coversAll(list[Hidden])) Hidden--;
        for (var i = Hidden; i < list.Count; i++)
        {
            ref readonly var item = ref list[i];
            if (!isSeen(item, out var needs)) continue;
            if (isShrunk(item, pixelsPerUnit)) needs |= DrawNeeds.Shrunk;
            if (splitsByNeeds && batches[Count - 1].Count > 0 && batches[Count - 1].Needs != needs) begin();
            var page = (int)item.Page;
            if (page >= 0 && (page != lastPage || batches[Count - 1].PageCount == 0))
            {
                lastPlace = placeOf(page);
                lastPage = page;
            }
            ref var added = ref instances[filled++];
            added = item;
            if (page >= 0) added.Page = lastPlace;
            batches[Count - 1].Needs |= needs;
            batches[Count - 1].Count++;
        }
        if (filled == 0) Count = 0;
    }

    /// <summary>Tells that one of a batch's pages, given by its place among them, is there in another size than it was packed in.</summary>
    public void resize(int batch, int place, float scale)
    {
        foreach (ref var item in instances.AsSpan(batches[batch].Start, batches[batch].Count))
            if (item.Page == place) item.Uv *= scale;
    }

    static bool coversAll(in SpriteInstance item)
    {
        if (item.Page >= 0 || item.Color >> 24 != 255 || item.Extra.Z < 1 || item.AxisX.Y != 0 || item.AxisY.X != 0) return false;
        var (least, most) = item.Bounds;
        return covers(least, most) && covers(new(item.Clip.X, item.Clip.Y), new(item.Clip.Z, item.Clip.W));

        static bool covers(Vector2 least, Vector2 most) => least.X <= -edge.X && least.Y <= -edge.Y && most.X >= edge.X && most.Y >= edge.Y;
    }

    /// <summary>Whether any of it lies within its clip. The canvas itself needs no clip: nothing is drawn beside it.</summary>
    static bool isSeen(in SpriteInstance item, out DrawNeeds needs)
    {
        var (least, most) = item.Bounds;
        var (clipLeast, clipMost) = (new Vector2(item.Clip.X, item.Clip.Y), new Vector2(item.Clip.Z, item.Clip.W));
        needs = 0;
        if (most.X <= clipLeast.X || most.Y <= clipLeast.Y || least.X >= clipMost.X || least.Y >= clipMost.Y) return false;

        if ((least.X < clipLeast.X && clipLeast.X > -edge.X) || (least.Y < clipLeast.Y && clipLeast.Y > -edge.Y)
            || (most.X > clipMost.X && clipMost.X < edge.X) || (most.Y > clipMost.Y && clipMost.Y < edge.Y)) needs = DrawNeeds.Clip;
        if (item.Kind == SpriteInstance.Text) needs |= DrawNeeds.Letters;
        else
        {
            needs |= DrawNeeds.Pictures;
            if (item.Kind != SpriteInstance.Picture || item.Add >> 24 != 0 || item.Extra is not { X: 0, Y: 0, Z: >= 1 }
                || item.TexSt != new Vector4(1, 1, 0, 0)) needs |= DrawNeeds.Effects;
        }
        return true;
    }

    bool isShrunk(in SpriteInstance item, float pixelsPerUnit)
    {
        var texels = new Vector2(item.Uv.Z - item.Uv.X, item.Uv.W - item.Uv.Y) * new Vector2(item.TexSt.X, item.TexSt.Y);
        var most = Sharpest * pixelsPerUnit;
        return texels.X * texels.X > item.AxisX.LengthSquared() * most * most || texels.Y * texels.Y > item.AxisY.LengthSquared() * most * most;
    }

    int placeOf(int page)
    {
        ref var batch = ref batches[Count - 1];
        var place = pages.AsSpan(batch.FirstPage, batch.PageCount).IndexOf(page);
        if (place >= 0) return place;
        if (batch.PageCount == mostPages)
        {
            begin();
            batch = ref batches[Count - 1];
        }
        pages[batch.FirstPage + batch.PageCount] = page;
        return batch.PageCount++;
    }

    void begin()
    {
        if (Count == batches.Length)
        {
            Array.Resize(ref batches, Count * 2);
            Array.Resize(ref pages, Count * 2 * mostPages);
        }
        batches[Count] = new() { Start = filled, FirstPage = Count * mostPages };
        Count++;
    }
}
