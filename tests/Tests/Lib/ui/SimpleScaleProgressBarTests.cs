/*
 * Checks that a bar which is scaled about its centre is also moved, so that the end it fills from
 * stays in place.
 */
using Assets.Lib.ui;

namespace Tests.Lib.ui;

public class SimpleScaleProgressBarTests
{
    [Theory]
    [InlineData(Direction.left_right, 0.5f, 1, -0.75f, 0)]
    [InlineData(Direction.right_left, 0.5f, 1, 0.75f, 0)]
    [InlineData(Direction.bottom_top, 1, 0.5f, 0, -0.75f)]
    [InlineData(Direction.top_bottom, 1, 0.5f, 0, 0.75f)]
    public void One_end_stays_where_it_is(Direction direction, float scaleX, float scaleY, float x, float y)
    {
        using var world = new TestWorld();
        var bar = new SimpleScaleProgressBar { Size = 2, Direction = direction };
        var node = world.load(new Node { Components = [bar] });
        // Before Fill is set the bar has no length along its axis.
        Assert.Equal(0, Math.Min(node.LocalScale.X, node.LocalScale.Y));
        bar.Fill = 0.25f;
        // A quarter of size 2 is 0.5 long, so the centre moves by (2 - 0.5) / 2 = 0.75 towards the
        // fixed end.
        Assert.Equal((scaleX, scaleY, x, y), (node.LocalScale.X, node.LocalScale.Y, node.X, node.Y));
        bar.Fill = 1.7f;
        // Fill is capped at 1, where no shift is left.
        Assert.Equal((1, 0, 0), (bar.Fill, node.X, node.Y));
    }
}
