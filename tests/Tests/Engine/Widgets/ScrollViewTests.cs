/*
 * Checks the limits, dragging, springing and track presses of a `ScrollView`. `build` loads a view
 * into a canvas and then adds the rows, and the tests steer it through its members or through
 * simulated input followed by steps. The canvas has its top left at (-400, 240), so the view
 * covers x from -400 to -300 and y from 40 to 240, and pointer positions have to fall in there.
 */
namespace Tests.Engine.Widgets;

public class ScrollViewTests
{
    /// <summary>A view of 100 x 200 over rows of 50, whose first middle lies 30 below the top.</summary>
    static ScrollView build(TestWorld world, int rows, bool horizontal = false)
    {
        var view = new ScrollView { Horizontal = horizontal, Box = new(0, 0, 100, 200), Start = horizontal ? new(30, 100) : new(50, 30) };
        world.load(new Canvas { Children = [view] });
        for (var i = 0; i < rows; i++)
            view.addChild(new Widget { Width = 50, Height = 50, X = horizontal ? i * 50 : 0, Y = horizontal ? 0 : -i * 50 });
        return view;
    }

    /// <summary>
    /// The first middle lies 30 in and a row reaches 25 from it, so 5 stay free at both ends. Ten
    /// rows need 510, less the 200 or 100 that are seen; three rows need 160, which fits, so the
    /// limit is 0.
    /// </summary>
    [Theory]
    [InlineData(3, false, 0)]
    [InlineData(10, false, 500 + 2 * 5 - 200)]
    [InlineData(10, true, 500 + 2 * 5 - 100)]
    public void Its_limits_follow_the_content_at_once(int rows, bool horizontal, float most)
    {
        using var world = new TestWorld();
        var view = build(world, rows, horizontal);
        Assert.Equal(most, view.MaxScroll);
        view.Scroll = 10_000;
        view.restrict();
        Assert.Equal(most, view.Scroll);
        view.reset();
        // Back at `Start`, counted from the top left: -400 + 50 and 240 - 30 for the upright view.
        Assert.Equal(horizontal ? new Vector3(-370, 140, 0) : new Vector3(-350, 210, 0), view.LocalPosition);
    }

    [Fact]
    public void What_is_seen_stays_in_its_place_while_the_content_moves()
    {
        using var world = new TestWorld();
        var view = build(world, 10);
        // Scrolling is the view's own position: moving it up by 100 shows what lies 100 further
        // down, so `Area` moves down by as much in local units.
        view.Y += 100;
        Assert.Equal(100, view.Scroll);
        Assert.Equal(new Rect(-50, 30 - 200 - 100, 100, 200), view.Area);
    }

    [Fact]
    public void A_press_on_the_empty_track_leads_there()
    {
        using var world = new TestWorld();
        var view = build(world, 10);
        var track = new Widget { Box = new(110, 0, 10, 200), Children = [new Widget()] };
        track.add(new HitShape());
        track.add(new ScrollBar(view, (Widget)track.Children[0]));
        view.Parent!.addChild(track);
        world.step();
        // The track covers x from -290 to -280 and y from 40 to 240, so 140 is its middle and
        // leads to half of the limit.
        world.press(new Vector2(-285, 140));
        var middle = view.Scroll;
        world.release();
        // 5 above the lower end already gives the full limit, as the handle's middle can't get
        // that close to the end.
        world.press(new Vector2(-285, 45));
        Assert.Equal((view.MaxScroll / 2, view.MaxScroll), (middle, view.Scroll));
    }

    [Fact]
    public void A_drag_swings_on_and_stays_within_the_limits()
    {
        using var world = new TestWorld();
        var view = build(world, 10);
        world.press(new Vector2(-350, 100));
        for (var i = 0; i < 6; i++) world.moveBy(0, 10);
        var released = view.Scroll;
        world.release();
        world.step(20);
        // The hand is off, so the further 10 or more come from the swing alone.
        Assert.InRange(view.Scroll, released + 10, view.MaxScroll);

        world.press(new Vector2(-350, 100));
        // Pulls 2000 down, far more than the way back to the top. The view may pass its limit
        // while it is held and returns to exactly 0 after the release.
        for (var i = 0; i < 20; i++) world.moveBy(0, -100);
        Assert.True(view.Scroll < 0);
        world.release();
        world.step(200);
        Assert.Equal(0, view.Scroll);
    }

    [Fact]
    public void It_springs_to_a_place_and_follows_the_wheel()
    {
        using var world = new TestWorld();
        var view = build(world, 10);
        view.springTo(150);
        world.step(5);
        Assert.InRange(view.Scroll, 1, 149);
        world.step(100);
        Assert.Equal(150, view.Scroll);

        world.World.Input.Pointer = new(-350, 100);
        // One step of the wheel goes back towards the top, by 35 to 60 from 150, with the pointer
        // over the view.
        world.World.Input.Wheel = 1;
        world.step(100);
        Assert.InRange(view.Scroll, 90, 115);
    }
}
