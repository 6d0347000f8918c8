namespace Tests.Engine;

public class PackedContentTests
{
    [Fact]
    public void Pictures_come_back_as_they_were_packed()
    {
        // Runs, small and large steps of colour, new alphas and colours seen before: every way of storing a pixel.
        var pixels = new byte[64 * 9 * 4];
        var random = new RandomSource(7);
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var kind = i / 4 / 64;
            for (var c = 0; c < 4; c++)
            {
                pixels[i + c] = kind switch
                {
                    0 or 4 => (byte)(c == 3 ? 255 : 0),
                    1 => (byte)(c == 3 ? 255 : 250 + i / 4 % 3 + i / 4),
                    2 or 8 => (byte)random.next(0, 256),
                    3 => (byte)(c == 3 ? 255 : random.next(0, 12) + 90),
                    _ => (byte)(i / 4 % 5 * 50),
                };
            }
        }

        using var reader = new PageReader(new MemoryStream(PageCodec.encode(new(64, 9, pixels), exact: true)), takesBlocks: true);

        Assert.Equal((64, 9, false), (reader.Width, reader.Height, reader.HasBlocks));
        // Runs of one colour go on from one part to the next.
        var (back, part) = (new List<byte>(), new byte[64 * 4 * 2 + 1]);
        while (reader.read(part) is > 0 and var rows) back.AddRange(part.AsSpan(0, rows * 64 * 4));
        Assert.Equal(pixels, back);
    }

    [Fact]
    public void Blocks_keep_what_is_seen()
    {
        // Cream paper, its edge against indigo and against nothing, a gradient and a soft shadow.
        const int width = 20;
        var pixels = new byte[width * 4 * 4];
        for (var i = 0; i < width * 4; i++)
        {
            var (x, y) = (i % width, i / width);
            (int R, int G, int B, int A) color = (x / 4) switch
            {
                0 => (0xF4, 0xE7, 0xC9, 255),
                1 => x + y < 7 ? (0xF4, 0xE7, 0xC9, 255) : (0x2E, 0x34, 0x4E, 255),
                2 => x < 10 ? (0xF4, 0xE7, 0xC9, 255) : (0, 0, 0, 0),
                3 => (90 + 9 * x, 60 + 6 * x, 40 + 3 * x, 255),
                _ => (0, 0, 0, 30 * y),
            };
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = ((byte)color.R, (byte)color.G, (byte)color.B, (byte)color.A);
        }

        using var reader = new PageReader(new MemoryStream(PageCodec.encode(new(width, 4, pixels), exact: false)), takesBlocks: false);
        var back = reader.readWhole().Pixels;

        for (var i = 0; i < width * 4; i++)
        {
            // Flat colours almost exactly, all others within what the eye forgives.
            var most = i % width < 4 ? 1 : 8;
            Assert.InRange(back[i * 4 + 3] - pixels[i * 4 + 3], i % width < 16 ? 0 : -7, i % width < 16 ? 0 : 7);
            if (pixels[i * 4 + 3] == 0) continue;
            for (var c = 0; c < 3; c++) Assert.InRange(back[i * 4 + c] - pixels[i * 4 + c], -most, most);
        }
    }

    [Theory]
    [InlineData(2f, 2, new byte[] { 150, 100, 50, 255, 200, 0, 0, 128 })]
    [InlineData(2.1f, 4, new byte[] { 100, 100, 50, 255, 200, 100, 50, 255 })]
    public void Small_windows_halve_what_is_packed_for_large_ones(float pixelsPerUnit, int width, byte[] firstPixels)
    {
        // Two blocks of 2 x 2: two shades, and a colour beside nothing.
        byte[] row = [100, 100, 50, 255, 200, 100, 50, 255, 200, 0, 0, 255, 0, 0, 0, 0];

        using var reader = new PageReader(new MemoryStream(PageCodec.encode(new(4, 2, [.. row, .. row]), exact: true, density: 4)), pixelsPerUnit: pixelsPerUnit);

        Assert.Equal(width, reader.Width);
        Assert.Equal(firstPixels, reader.readWhole().Pixels[..8]);
    }

    [Fact]
    public void Packed_pictures_lie_on_their_pages()
    {
        using var content = PackedContent.beside();
        var sprites = content.Paths.Select(content.sprite).OfType<Sprite>().SelectMany(s => s.Frames.Count > 0 ? s.Frames : [s]);
        foreach (var shared in sprites.GroupBy(s => s.Page))
        {
            using var page = content.page(shared.Key)!;
            Assert.All(shared, s => Assert.True(s.Region is { X: >= 0, Y: >= 0 } r && r.Right <= page.Width && r.Top <= page.Height));
        }
        Assert.Null(content.sprite("kit/nothing"));
        Assert.Null(content.page(content.PageCount));
    }

    [Fact]
    public void A_part_keeps_its_place_where_margins_were_trimmed_away()
    {
        // 100 x 50, of which only the 40 x 20 pixels from (30, 10) on are stored.
        var whole = new Sprite { Region = new(200, 300, 40, 20), Size = new(100, 50), Offset = new(30, 20) };

        var part = whole.cut(50, 0, 50, 25);

        Assert.Equal(new Rect(220, 300, 20, 15), part.Region);
        Assert.Equal(new Vector2(0, 0), part.Offset);
        Assert.Equal((new Vector2(50, 25), 50f), (part.Size, part.PixelsPerUnit));
    }
}
