namespace Engine;

/// <summary>
/// The atlas pages of letters. A letter is written to a page when it is first drawn, so that pages hold what the
/// running game shows and nothing else. The program copies the changed rows to its textures each frame.
/// </summary>
public sealed class GlyphPages
{
    /// <summary>Pages of pictures are numbered below this, pages of letters from here on.</summary>
    public const int First = 1 << 16;

    readonly List<GlyphPage> pages = [];

    public GlyphPage this[int i] => pages[i];

    /// <summary>Finds a free place and copies a field of <paramref name="width"/> x <paramref name="height"/> texels there.</summary>
    public (int Page, int X, int Y) add(ReadOnlySpan<byte> field, int width, int height)
    {
        if (pages.Count == 0 || !pages[^1].tryAdd(field, width, height, out var x, out var y))
        {
            pages.Add(new());
            if (!pages[^1].tryAdd(field, width, height, out x, out y)) throw new ArgumentException($"A letter of {width} x {height} texels fits on no page.");
        }
        return (First + pages.Count - 1, x, y);
    }
}

/// <summary>One page: a byte a texel, top row first, filled in rows of about the same height.</summary>
public sealed class GlyphPage
{
    public const int Size = 2048;

    const int gap = 1;

    int x = gap, y = gap, rowHeight;

    public byte[] Texels { get; } = new byte[Size * Size];

    /// <summary>The rows that changed since the last call of <see cref="takeChanges"/>.</summary>
    public Range Changed { get; private set; }

    public bool HasChanged => Changed.End.Value > Changed.Start.Value;

    /// <summary>The changed rows, which count as copied from now on.</summary>
    public Range takeChanges()
    {
        var rows = Changed;
        Changed = default;
        return rows;
    }

    internal bool tryAdd(ReadOnlySpan<byte> field, int width, int height, out int left, out int top)
    {
        if (x + width + gap > Size)
        {
            x = gap;
            y += rowHeight + gap;
            rowHeight = 0;
        }
        (left, top) = (x, y);
        if (x + width + gap > Size || y + height + gap > Size) return false;
        for (var row = 0; row < height; row++)
            field.Slice(row * width, width).CopyTo(Texels.AsSpan((top + row) * Size + left));
        x += width + gap;
        rowHeight = Math.Max(rowHeight, height);
        Changed = HasChanged ? Math.Min(Changed.Start.Value, top)..Math.Max(Changed.End.Value, top + height) : top..(top + height);
        return true;
    }
}
