/*
 * Checks the tweens of a widget and the layout of a `Grid`, stepping the world by exact times so
 * that the values can be worked out by hand.
 */
namespace Tests.Engine.Widgets;

public class TweenTests
{
    [Fact]
    public void Each_value_moves_on_its_own_without_memory()
    {
        using var world = new TestWorld();
        var widget = new Widget { X = 10 };
        world.load(new Canvas { Children = [widget] });
        widget.moveTo(new(110, 0), 1, Ease.Linear);
        widget.fadeTo(0, 0.5f);
        widget.scaleTo(new(2), 0);
        world.World.frame(0.25f);
        // A quarter of the way from 10 to 110 is 35, the fade is at half its time, and a duration
        // of 0 applies at once.
        Assert.Equal((35, 0.5f, 2), (widget.X, widget.Alpha, widget.LocalScale.X));

        // Takes over from the running move and starts at 35, so half the time gives 17.5. It
        // stands before the measurement, which covers the frame alone.
        widget.moveTo(new(0, 0), 0.5f, Ease.Linear);
        var before = GC.GetAllocatedBytesForCurrentThread();
        world.World.frame(0.25f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal((17.5f, 0), (widget.X, widget.Alpha));

        // Switching the widget off ends the move at its goal.
        widget.Active = false;
        Assert.Equal(0, widget.X);
    }

    [Fact]
    public void A_grid_closes_the_gaps_of_hidden_cells()
    {
        using var world = new TestWorld();
        Widget[] cells = [.. Enumerable.Range(0, 4).Select(_ => new Widget { Width = 40, Height = 20 })];
        cells[1].Active = false;
        var grid = new Grid { Columns = 2, StepX = 50, StepY = 30, Children = cells, Box = new(0, 0, 100, 30) };
        world.load(new Canvas { Children = [grid] });
        // Middles of cells of 40 x 20: the third cell moves up into the second column, and the
        // fourth begins row two. Two rows of 30 make the height 60.
        Assert.Equal([new(-380, 230), new(-330, 230), new(-380, 200)], new[] { cells[0], cells[2], cells[3] }.Select(c => c.WorldPosition));
        Assert.Equal(60, grid.Height);
    }
}
