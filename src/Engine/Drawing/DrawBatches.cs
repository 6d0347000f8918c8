namespace Engine;

/// <summary>Rectangles that go to the graphics card in one call, and the pages that they show.</summary>
public struct DrawBatch
{
    public int Start, Count;

    /// <summary>Where its page numbers begin in <see cref="DrawBatches.pagesOf"/>.</summary>
    internal int FirstPage;

    internal int PageCount;
}

/// <summary>
/// Brings a collected frame into the shape of the graphics card: rectangles in drawing order, each with the place
/// of its page among the <see cref="MostPages"/> that are bound at once. A new batch begins only when they are full.
/// </summary>
public sealed class DrawBatches
{
    /// <summary>Every graphics card of the supported age binds at least this many textures.</summary>
    public const int MostPages = 16;

    SpriteInstance[] instances = new SpriteInstance[1024];
    DrawBatch[] batches = new DrawBatch[4];
    int[] pages = new int[4 * MostPages];

    /// <summary>The number of batches.</summary>
    public int Count { get; private set; }

    public ref readonly DrawBatch this[int i] => ref batches[i];

    /// <summary>The batch's rectangles; <see cref="SpriteInstance.Page"/> is the place among its pages now.</summary>
    public ReadOnlySpan<SpriteInstance> instancesOf(int batch) => instances.AsSpan(batches[batch].Start, batches[batch].Count);

    public ReadOnlySpan<int> pagesOf(int batch) => pages.AsSpan(batches[batch].FirstPage, batches[batch].PageCount);

    public void build(DrawList list)
    {
        Count = 0;
        if (list.Count == 0) return;
        if (list.Count > instances.Length) instances = new SpriteInstance[Math.Max(list.Count, instances.Length * 2)];
        begin(0);
        var lastPage = (int)SpriteInstance.Plain;
        var lastPlace = SpriteInstance.Plain;
        for (var i = 0; i < list.Count; i++)
        {
            ref var item = ref instances[i];
            item = list[i];
            if (item.Page < 0) continue;
            var page = (int)item.Page;
            if (page != lastPage)
            {
                lastPlace = placeOf(page, i);
                lastPage = page;
            }
            item.Page = lastPlace;
        }
        close(list.Count);
    }

    int placeOf(int page, int at)
    {
        ref var batch = ref batches[Count - 1];
        var place = pages.AsSpan(batch.FirstPage, batch.PageCount).IndexOf(page);
        if (place >= 0) return place;
        if (batch.PageCount == MostPages)
        {
            close(at);
            begin(at);
            batch = ref batches[Count - 1];
        }
        pages[batch.FirstPage + batch.PageCount] = page;
        return batch.PageCount++;
    }

    void begin(int start)
    {
        if (Count == batches.Length)
        {
            Array.Resize(ref batches, Count * 2);
            Array.Resize(ref pages, Count * 2 * MostPages);
        }
        batches[Count] = new() { Start = start, FirstPage = Count * MostPages };
        Count++;
    }

    void close(int end) => batches[Count - 1].Count = end - batches[Count - 1].Start;
}
