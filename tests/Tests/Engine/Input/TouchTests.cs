namespace Tests.Engine.Input;

public class TouchTests
{
    [Fact]
    public void The_nearest_object_gets_the_touch_and_hides_the_others()
    {
        using var world = new TestWorld();
        var taps = new List<string>();
        Widget cover;
        Panel window;
        world.load(new Canvas
        {
            Children =
            [
                window = new() { Depth = 5, Box = new(0, 0, 800, 480), Children = [listen(new() { Name = "button", Box = new(0, 0, 100, 100) })] },
                listen(new() { Name = "low", Depth = 9, Box = new(0, 0, 200, 200) }),
                listen(new() { Name = "later", Depth = 9, Box = new(0, 0, 150, 150) }),
                cover = listen(new() { Name = "deep", Depth = 8, Box = new(0, 0, 800, 480) }),
            ],
        });
        foreach (var place in new Vector2[] { new(-350, 190), new(-290, 130), new(-230, 60), new(0, 0) }) world.tapAt(place);
        Assert.Equal(["button", "later", "low", "deep"], taps);

        window.touches();       // a window swallows what it covers
        world.tapAt(new(0, 0));
        Assert.Equal(4, taps.Count);
        window.Active = false;
        world.tapAt(new(0, 0));
        Assert.Equal("deep", taps[^1]);

        Widget listen(Widget w)
        {
            w.touches().Tapped += () => taps.Add(w.Name);
            return w;
        }
    }

    [Fact]
    public void A_double_click_does_not_press_what_it_opens()
    {
        using var world = new TestWorld();
        Widget opener, opened;
        var taps = 0;
        world.load(new Canvas { Children = [opener = new() { Box = new(0, 0, 100, 100) }, opened = new() { Box = new(0, 0, 100, 100), Active = false }] });
        opener.touches().Tapped += () => opened.Active = true;
        opened.touches().Tapped += () => taps++;
        world.tap(opener);
        world.tap(opened);
        Assert.Equal(0, taps);
        world.pauseBetweenTaps();
        world.tap(opened);
        world.tap(opened);
        Assert.Equal(2, taps);
    }

    [Fact]
    public void On_slow_frames_a_click_counts_though_the_pointer_has_gone_on()
    {
        using var world = new TestWorld();
        var heard = new List<string>();
        Widget list, one, two;
        world.load(new Canvas { Children = [list = new() { Box = new(0, 0, 400, 400), Children = [one = new() { Box = new(0, 0, 100, 100) }, two = new() { Box = new(200, 0, 100, 100) }] }] });
        one.touches().Tapped += () => heard.Add("one");
        two.touches().Tapped += () => heard.Add("two");
        list.touches().Dragged += _ => heard.Add("drag");
        world.press(one);
        world.World.Input.Pointer += new Vector2(200, 0);
        world.release();
        Assert.Equal(["one"], heard);

        // Who leaves a button before letting go doesn't want it.
        world.pauseBetweenTaps();
        world.press(one);
        world.moveBy(200, 0);
        world.release();
        Assert.DoesNotContain("one", heard.Skip(1));
    }

    [Fact]
    public void What_a_panel_cuts_off_cannot_be_touched()
    {
        using var world = new TestWorld();
        Widget row;
        var taps = 0;
        world.load(new Canvas { Children = [new Panel { Clips = true, Box = new(0, 0, 100, 100), Children = [row = new() { Box = new(0, 50, 100, 100) }] }] });
        row.touches().Tapped += () => taps++;
        world.tapAt(new(-350, 240 - 120));
        Assert.Equal(0, taps);
        world.tapAt(new(-350, 240 - 80));
        Assert.Equal(1, taps);
    }

    [Fact]
    public void A_drag_goes_to_the_nearest_object_that_wants_it_and_ends_without_a_tap()
    {
        using var world = new TestWorld();
        var heard = new List<string>();
        Widget list, row;
        world.load(new Canvas { Children = [list = new() { Box = new(0, 0, 400, 400), Children = [row = new() { Box = new(0, 0, 400, 50) }] }] });
        row.touches().Tapped += () => heard.Add("tap");
        row.touches().Pressed += down => heard.Add(down ? "down" : "up");
        list.touches().DragStarted += () => heard.Add("start");
        list.touches().Dragged += way => heard.Add($"{way.X} {way.Y}");
        // A release outside the window still ends the drag, while the touch can be asked for its place.
        list.touches().DragEnded += () => heard.Add($"end {world.World.Touch.Current!.Value.Y}");

        world.press(row);
        Assert.True(world.World.Touch.isPressed(row));
        world.moveBy(0, -3);
        world.moveBy(0, -10);
        world.moveBy(5, -20);
        world.moveBy(0, -1000);
        world.release();
        Assert.Equal(["down", "start", "5 -20", "0 -1000", "up", "end -818"], heard);
        Assert.Null(world.World.Touch.Current);
        world.tap(row);
        Assert.Equal("tap", heard[^1]);
    }
}
