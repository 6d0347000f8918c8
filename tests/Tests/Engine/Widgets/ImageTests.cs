/*
 * Checks which sprite instances an `Image` turns into, and where they lie. The tests go through
 * `draw`, which loads the image into a canvas, collects a `DrawList` and returns its instances,
 * while `bounds` gives the rectangle around them. The boxes sit around (400, 240), the middle of
 * the canvas, so the expected numbers count from zero there, with y pointing up.
 */
namespace Tests.Engine.Widgets;

public class ImageTests
{
    /// <summary>40 x 40 with 4 of shadow around, stored twice as sharp and without 2 empty units on each side.</summary>
    static Sprite piece(SpriteMiddle middle = SpriteMiddle.Stretch, float border = 10) => new()
    {
        Size = new(40, 40), Density = 2, Region = new(100, 200, 72, 72), Offset = new(2, 2),
        Border = new(border, border, border, border), Overhang = new(4, 4, 4, 4), Middle = middle,
    };

    static List<SpriteInstance> draw(TestWorld world, Image image)
    {
        world.load(new Canvas { Children = [image] });
        var list = new DrawList();
        list.collect(world.World);
        return [.. Enumerable.Range(0, list.Count).Select(i => list[i])];
    }

    /// <summary>
    /// Takes `Corner` as the lower left of a part and its axes as upright and positive; a turned or
    /// mirrored part would give wrong edges.
    /// </summary>
    static (float Left, float Bottom, float Right, float Top) bounds(List<SpriteInstance> parts) =>
        (parts.Min(p => p.Corner.X), parts.Min(p => p.Corner.Y), parts.Max(p => p.Corner.X + p.AxisX.X), parts.Max(p => p.Corner.Y + p.AxisY.Y));

    /// <summary>
    /// The picture grows to 88 x 88 with its shadow, which leaves 68 between borders of 10. That is
    /// 3.4 tiles of 20, hence 4 pieces along a repeated edge; the centre stays one piece.
    /// </summary>
    [Theory]
    [InlineData(SpriteMiddle.Stretch, 9)]
    [InlineData(SpriteMiddle.Repeat, 4 + 4 * 4 + 1)]
    [InlineData(SpriteMiddle.RepeatX, 4 + 2 * 4 + 2 + 1)]
    public void A_stretched_piece_keeps_its_borders_and_lays_its_shadow_outside(SpriteMiddle middle, int parts)
    {
        using var world = new TestWorld();
        var drawn = draw(world, new Image { Sprite = piece(middle), Box = new(360, 200, 80, 80) });
        Assert.Equal(parts, drawn.Count);
        Assert.Equal((-42, -42, 42, 42), bounds(drawn));        // 40 of the face, 4 of shadow, of which 2 are empty
        var corner = drawn.Single(p => p.Corner == new Vector2(-42, -42));
        // The border of 10 loses its 2 empty units, so 8 are drawn, read from 16 pixels at density
        // 2.
        Assert.Equal(new Vector2(8, 8), new Vector2(corner.AxisX.X, corner.AxisY.Y));
        Assert.Equal(new Vector4(100, 256, 116, 272), corner.Uv);
        Assert.Equal(88 * 88 - (88 * 88 - 84 * 84), drawn.Sum(p => p.AxisX.X * p.AxisY.Y));   // no gap, no overlap
    }

    [Fact]
    public void A_bar_gets_shorter_and_a_plain_picture_is_cut_off()
    {
        using var world = new TestWorld();
        var bar = draw(world, new Image { Sprite = piece(), Fill = 0.5f, Box = new(300, 200, 200, 32) });
        // The face ends at 0 instead of 100; the shadow adds 4, less 2 empty, on both ends.
        Assert.Equal((-102, 2), (bounds(bar).Left, bounds(bar).Right));
        var plain = draw(world, new Image { Sprite = piece(border: 0), Fill = 0.25f, FillMode = FillMode.Up, Box = new(384, 224, 32, 32) });
        // A quarter of the whole 40 reaches from -20 to -10, and the lowest 2 are empty. A top of
        // 18 would mean that the bar from before is still drawn.
        Assert.Equal((-18, -10), (bounds(plain).Bottom, bounds(plain).Top));
        Assert.Equal(0, new Image { Fill = -1 }.Fill);
        Assert.Equal(1, new Image { Fill = 7 }.Fill);
    }

    /// <summary>
    /// Pieces part at multiples of 40: -5 to 85 is cut at 0, 40 and 80, which makes 4. The last
    /// start rounds to 40 as a float and must count as 0, without an empty piece in front.
    /// </summary>
    [Theory]
    [InlineData(10, 20, 1)]
    [InlineData(30, 20, 2)]
    [InlineData(-5, 90, 4)]
    [InlineData(39.9999999f, 20, 1)]
    public void A_part_of_a_picture_fills_the_box_and_goes_on_at_its_beginning(float from, float width, int pieces)
    {
        using var world = new TestWorld();
        var strip = new Sprite { Size = new(40, 10), Region = new(0, 0, 40, 10) };
        var drawn = draw(world, new Image { Sprite = strip, Box = new(400, 200, 2 * width, 20), Part = new(from, 0, width, 10) });
        Assert.Equal(pieces, drawn.Count);
        Assert.Equal((0, 2 * width), (bounds(drawn).Left, bounds(drawn).Right));
    }
}
