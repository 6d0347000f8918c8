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

        var back = Qoi.decode(Qoi.encode(new(64, 9, pixels)));

        Assert.Equal((64, 9), (back.Width, back.Height));
        Assert.Equal(pixels, back.Pixels);
    }

    [Fact]
    public void Packed_pictures_lie_on_their_pages()
    {
        using var content = PackedContent.beside();
        var sprites = content.Paths.Select(content.sprite).OfType<Sprite>().SelectMany(s => s.Frames.Count > 0 ? s.Frames : [s]);
        foreach (var shared in sprites.GroupBy(s => s.Page))
        {
            var page = content.page(shared.Key)!;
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
