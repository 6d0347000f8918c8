using System.Runtime.InteropServices;
using Content.Packing;

namespace Content.Art;

/// <summary>
/// Lays pictures on as few pages as they need and gives the pages to the piece's output. Each begins on a block of
/// <see cref="grid"/> pixels and fills its last blocks, so that no block mixes two.
/// </summary>
static class Atlas
{
    const int maxSide = 2048, grid = 4;

    /// <param name="pictures">Get their places.</param>
    /// <param name="output">Gets the pages.</param>
    /// <param name="exact">Keeps every colour, at four times the memory: for flat ones that meet those of letters or plain rectangles.</param>
    /// <param name="density">Pixels for a canvas unit where all have the same, so that small windows may halve the pages.</param>
    public static void pack(IReadOnlyCollection<Picture> pictures, PieceOutput output, bool exact = false, byte density = 0)
    {
        var rest = pictures.OrderByDescending(p => p.Height).ThenByDescending(p => p.Width).ToList();
        while (rest.Count > 0)
        {
            var area = rest.Sum(p => (long)whole(p.Width) * whole(p.Height));
            var width = Math.Max(Math.Min(maxSide, whole((int)Math.Sqrt(area * 1.1))), rest.Max(p => whole(p.Width)));
            var shelf = new Skyline(width, maxSide);
            var placed = new List<Picture>();
            foreach (var p in rest)
            {
                // A picture as tall as a page gets one alone.
                if (shelf.place(whole(p.Width), whole(p.Height), placed.Count == 0) is not var (x, y)) continue;
                (p.X, p.Y) = (x, y);
                placed.Add(p);
            }
            rest = [.. rest.Except(placed)];
            var number = output.page(draw(placed), exact, density);
            foreach (var p in placed) p.Page = number;
        }
    }

    static int whole(int side) => (side + grid - 1) / grid * grid;

    static PagePixels draw(List<Picture> pictures)
    {
        var width = pictures.Max(p => p.X + whole(p.Width));
        var height = pictures.Max(p => p.Y + whole(p.Height));
        var page = new uint[width * height];
        foreach (var p in pictures)
        {
            for (var y = 0; y < whole(p.Height); y++)
            {
                var row = p.Pixels.AsSpan(Math.Min(y, p.Height - 1) * p.Width, p.Width);
                var target = page.AsSpan((p.Y + y) * width + p.X, whole(p.Width));
                row.CopyTo(target);
                target[p.Width..].Fill(row[^1]);
            }
        }
        bleed(page, width, height);
        return new(width, height, MemoryMarshal.AsBytes(page.AsSpan()).ToArray());
    }

    /// <summary>Gives empty pixels the colour of their visible neighbours, or edges would darken where pixels are mixed.</summary>
    static void bleed(uint[] page, int width, int height)
    {
        var source = (uint[])page.Clone();
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                if (source[y * width + x] >> 24 != 0) continue;
                uint r = 0, g = 0, b = 0, n = 0;
                for (var v = Math.Max(0, y - 1); v <= Math.Min(height - 1, y + 1); v++)
                {
                    for (var u = Math.Max(0, x - 1); u <= Math.Min(width - 1, x + 1); u++)
                    {
                        var c = source[v * width + u];
                        if (c >> 24 == 0) continue;
                        r += c & 255;
                        g += c >> 8 & 255;
                        b += c >> 16 & 255;
                        n++;
                    }
                }
                if (n > 0) page[y * width + x] = r / n | g / n << 8 | b / n << 16;
            }
        }
    }

    /// <summary>The upper outline of what is already placed; the next rectangle goes where its lower edge stays highest on the page.</summary>
    sealed class Skyline(int width, int height)
    {
        readonly List<(int X, int Y, int Width)> steps = [(0, 0, width)];

        public (int X, int Y)? place(int w, int h, bool always)
        {
            var best = (X: -1, Y: int.MaxValue);
            for (var i = 0; i < steps.Count; i++)
            {
                var (left, top, covered) = (steps[i].X, 0, 0);
                if (left + w > width) break;
                for (var k = i; covered < w; k++)
                {
                    top = Math.Max(top, steps[k].Y);
                    covered += steps[k].Width;
                }
                if ((top + h <= height || always) && top < best.Y) best = (left, top);
            }
            if (best.X < 0) return null;
            cover(best.X, best.Y + h, w);
            return best;
        }

        void cover(int x, int y, int w)
        {
            var i = steps.FindIndex(s => s.X == x);
            steps.Insert(i++, (x, y, w));
            while (i < steps.Count && steps[i].X < x + w)
            {
                var s = steps[i];
                var cut = x + w - s.X;
                if (s.Width <= cut) steps.RemoveAt(i);
                else
                {
                    steps[i] = (s.X + cut, s.Y, s.Width - cut);
                    break;
                }
            }
        }
    }
}
