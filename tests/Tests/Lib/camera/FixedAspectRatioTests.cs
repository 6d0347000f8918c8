/*
 * Checks the viewport that FixedAspectRatio gives its camera after the screen size changes between
 * two steps.
 */
using Assets.Lib.camera;

namespace Tests.Lib.camera;

public class FixedAspectRatioTests
{
    /// <summary>
    /// For 9:16 on 1536 x 2048 the view is 2048 * 9 / 16 = 1152 wide, a share of 0.75, which leaves
    /// 0.125 on each side. A ratio with a zero leaves the viewport untouched at 0.1.
    /// </summary>
    [Theory]
    [InlineData(16, 9, 1080, 2340, 0, 0.3702, 1, 0.2596)]
    [InlineData(9, 16, 1080, 2340, 0, 0.0897, 1, 0.8205)]
    [InlineData(9, 16, 1080, 1920, 0, 0, 1, 1)]
    [InlineData(9, 16, 1536, 2048, 0.125, 0, 0.75, 1)]
    [InlineData(0, 16, 1536, 2048, 0.1, 0.1, 0.1, 0.1)]
    public void Bars_fill_what_the_ratio_leaves(int width, int height, int screenWidth, int screenHeight, double x, double y, double viewWidth, double viewHeight)
    {
        using var world = new TestWorld();
        var screen = (100, 100);
        var fix = new FixedAspectRatio { FixWidth = width, FixHeight = height, ScreenSize = () => screen };
        var camera = world.load(new Camera { Viewport = new(0.1f, 0.1f, 0.1f, 0.1f), Components = [fix] });
        world.step();
        screen = (screenWidth, screenHeight);                    // the player turns the screen
        world.step();
        var v = camera.Viewport;
        Assert.Equal(x, v.X, 0.0001);
        Assert.Equal(y, v.Y, 0.0001);
        Assert.Equal(viewWidth, v.Width, 0.0001);
        Assert.Equal(viewHeight, v.Height, 0.0001);
    }
}
