namespace Tests.Engine.Drawing;

public class AfterimageTests
{
    [Fact]
    public void A_closed_window_is_seen_for_a_moment()
    {
        using var world = new TestWorld();
        Panel window;
        world.load(new Canvas { Children = [fill(new(0, 0, 10, 10)), window = new() { FadeTime = 0.1f, Depth = 5, Children = [fill(new(0, 0, 20, 20)), fill(new(0, 0, 30, 30))] }, fill(new(0, 0, 40, 40))] });
        var list = new DrawList();
        list.collect(world.World);
        Assert.Equal(4, list.Count);

        window.Active = false;
        world.World.frame(0.02f);
        list.collect(world.World);
        world.World.frame(0.05f);
        list.collect(world.World);
        // On top as before, half faded.
        Assert.Equal([(10, 255), (40, 255), (20, 127), (30, 127)], Enumerable.Range(0, list.Count).Select(i => ((int)list[i].AxisX.X, (int)(list[i].Color >> 24))));
        world.World.frame(0.05f);
        list.collect(world.World);
        Assert.Equal(2, list.Count);
    }

    static Image fill(Rect box) => new() { Sprite = Sprite.Plain, Box = box };
}
