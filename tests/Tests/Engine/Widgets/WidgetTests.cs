/*
 * Checks where widgets end up from their `Box`, `Pivot` and later changes of size, and how a
 * `Column` places its rows. World positions are those of the pivot, counted from the middle of an
 * 800 x 480 canvas, so its top left is (-400, 240).
 */
namespace Tests.Engine.Widgets;

public class WidgetTests
{
    [Fact]
    public void A_box_counts_from_the_top_left_whatever_the_order_of_the_initialiser()
    {
        using var world = new TestWorld();
        Widget inner, grouped, late;
        var canvas = new Canvas
        {
            Children =
            [
                new Widget
                {
                    // C# runs an initialiser in the order it is written, so these children exist
                    // before their parent has a box or pivot. Plain nodes between widgets must not
                    // disturb the count either.
                    Children =
                    [
                        inner = new() { Pivot = new(0, 1), Box = new(10, 20, 30, 40) },
                        new Node("group") { Children = [grouped = new() { Box = new(10, 20, 30, 40), Pivot = new(0, 0) }] },
                    ],
                    Box = new(100, 50, 200, 100),
                    Pivot = new(1, 0.5f),
                },
                new Node("group") { Children = [late = new() { Box = new(0, 0, 800, 480) }] },
            ],
        };
        world.load(canvas);
        Assert.Equal(new Vector2(-400 + 110, 240 - 70), inner.WorldPosition);
        // A pivot at the bottom left lies 50 + 20 + 40 = 110 below the top.
        Assert.Equal(new Vector2(-400 + 110, 240 - 110), grouped.WorldPosition);
        Assert.Equal(Vector2.Zero, late.WorldPosition);
    }

    [Fact]
    public void A_widget_keeps_its_corner_when_sizes_change_until_code_moves_it()
    {
        using var world = new TestWorld();
        Widget card, text;
        card = new() { Box = new(0, 0, 100, 100), Children = [text = new() { Box = new(10, 10, 50, 20) }] };
        world.load(new Canvas { Children = [card] });
        card.Height = 200;
        text.Width = 60;
        Assert.Equal(new Vector2(-400 + 40, 240 - 20), text.WorldPosition);
        // Setting `X` frees the text from its corner. `Y` then stays at 80, which is 100 - 20 in
        // the card of 200; keeping the corner would give 130 in the card of 300.
        text.X = 5;
        card.Height = 300;
        Assert.Equal(5, text.X);
        Assert.Equal(80, text.Y);
    }

    [Fact]
    public void A_column_closes_the_gaps_of_hidden_widgets()
    {
        using var world = new TestWorld();
        Widget[] rows = [.. Enumerable.Range(0, 3).Select(_ => new Widget { Width = 40, Height = 20 })];
        rows[1].Active = false;
        world.load(new Canvas { Children = [new Column(30) { Children = rows, Box = new(0, 0, 100, 30) }] });
        // The third row takes the second place, one step of 30 below the first.
        Assert.Equal([new(-380, 230), new(-380, 200)], new[] { rows[0], rows[2] }.Select(row => row.WorldPosition));
    }
}
