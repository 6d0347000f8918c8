using System.Collections.Concurrent;

namespace Ashbow;

/// <summary>
/// Unpacks pages on threads of its own, those that are drawn already first. Each thread has one buffer, which it gives
/// away full and waits for: however much is loaded, it takes no more memory.
/// </summary>
sealed class PageLoader : IDisposable
{
    const int threads = 2, bufferBytes = 4 << 20;

    readonly IContent content;
    readonly bool takesBlocks;
    readonly PriorityQueue<int, (bool Later, int Order)> wanted = new();
    readonly BlockingCollection<PagePart> parts = [];
    volatile float pixelsPerUnit;
    int order;
    bool ended;

    /// <param name="content">Where the pages lie.</param>
    /// <param name="takesBlocks">Whether the graphics card reads blocks; otherwise they come as pixels.</param>
    public PageLoader(IContent content, bool takesBlocks)
    {
        this.content = content;
        this.takesBlocks = takesBlocks;
        for (var i = 0; i < threads; i++) new Thread(run) { IsBackground = true, Name = "pages" }.Start();
    }

    /// <summary>The scale of the window, for which the next pages are loaded.</summary>
    public float PixelsPerUnit { set => pixelsPerUnit = value; }

    public void load(int page)
    {
        lock (wanted)
        {
            wanted.Enqueue(page, (true, order++));
            Monitor.Pulse(wanted);
        }
    }

    /// <summary>Moves a page to the front, if it still waits.</summary>
    public void hurry(int page)
    {
        lock (wanted)
            if (wanted.Remove(page, out _, out var turn)) wanted.Enqueue(page, turn with { Later = false });
    }

    /// <summary>The next part that is ready; its pixels hold until <see cref="PagePart.giveBack"/>.</summary>
    public PagePart take() => parts.Take();

    /// <summary>Waits so many seconds at most.</summary>
    public bool tryTake(out PagePart part, double seconds) => parts.TryTake(out part!, (int)(seconds * 1000));

    public void Dispose()
    {
        lock (wanted)
        {
            ended = true;
            Monitor.PulseAll(wanted);
        }
    }

    void run()
    {
        var buffer = new byte[bufferBytes];
        using var free = new SemaphoreSlim(0);
        while (next() is { } page)
        {
            try
            {
                using var reader = content.page(page, takesBlocks, pixelsPerUnit) ?? throw new InvalidDataException($"Page {page} is missing from the packed content.");
                // A card takes blocks only as a whole page.
                if (reader.HasBlocks && reader.Size > buffer.Length) buffer = new byte[reader.Size];
                for (var top = 0; top < reader.Height;)
                {
                    var rows = reader.read(buffer);
                    parts.Add(new(page, reader, top, rows, buffer, free));
                    free.Wait();
                    top += rows;
                }
            }
            catch (Exception e)
            {
                parts.Add(new(page, e));
            }
        }
    }

    int? next()
    {
        lock (wanted)
        {
            while (wanted.Count == 0 && !ended) Monitor.Wait(wanted);
            return ended ? null : wanted.Dequeue();
        }
    }
}

/// <summary>Some rows of a page on their way to the graphics card, or what went wrong with it.</summary>
sealed class PagePart(int page, Exception? problem)
{
    readonly SemaphoreSlim? free;
    readonly byte[] buffer = [];

    public PagePart(int page, PageReader reader, int top, int rows, byte[] buffer, SemaphoreSlim free) : this(page, null)
    {
        (this.buffer, this.free) = (buffer, free);
        (Width, Height, HasBlocks, Density, Scale, Top, Rows) = (reader.Width, reader.Height, reader.HasBlocks, reader.Density, reader.Scale, top, rows);
    }

    public int Page => page;

    public Exception? Problem => problem;

    public int Width { get; }

    public int Height { get; }

    public bool HasBlocks { get; }

    public int Density { get; }

    public float Scale { get; }

    public int Top { get; }

    public int Rows { get; }

    public bool IsLast => Top + Rows == Height;

    public ReadOnlySpan<byte> Pixels => buffer.AsSpan(0, HasBlocks ? Width * Rows : Width * Rows * 4);

    public void giveBack() => free?.Release();
}
