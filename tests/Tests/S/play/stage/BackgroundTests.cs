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
}
