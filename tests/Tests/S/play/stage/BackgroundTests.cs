using Assets.S.play.stage.bg;

namespace Tests.S.play.stage;

public class BackgroundTests
{
    [Fact]
    public void A_layer_scrolls_its_picture_and_may_show_a_band_of_it()
    {
        using var world = new TestWorld();
        var layer = new Strip
        {
            Sprite = new() { Size = new(512, 1024), PixelsPerUnit = 1 },
            Components = [new Assets.S.play.stage.bg.Bhv { Depth = 500, UseTexSliceY = true, TexSliceTop = 256, TexSliceBottom = 768 }],
        };
        var background = new CtrlBhv();
        world.load(new Node { Components = [background], Children = [layer] });
        background.Pos = 256;
        world.step();
        Assert.Equal((0.25f, 0.5f, 0.25f), (layer.Offset, layer.Values.MainTexSt.Y, layer.Values.MainTexSt.W));
    }

    [Fact]
    public void A_layer_that_is_narrower_than_the_view_begins_anew_at_its_right_end()
    {
        using var world = new TestWorld();
        var layer = new Strip { Sprite = new() { Size = new(500, 100), Region = new(0, 0, 500, 100) } };
        world.load(new Node { Children = [new Camera { Sees = layer }, layer] });
        var list = new DrawList();
        list.collect(world.World);
        var once = list[0];
        layer.Seen = 1200;
        list.collect(world.World);
        Assert.Equal((once.Corner, 3 * once.AxisX, 3), (list[0].Corner, list[0].AxisX, list[0].TexSt.X));
    }
}
