/*
 * Checks how a sprite animation drives the node it is attached to: size and position from the
 * sprite, frames from the time passed in, and display values from a property block.
 */
using Assets.Lib.tool.bhv;

namespace Tests.Lib.tool;

public class SpriteAnimationTests
{
    static readonly Sprite wide = new() { Size = new(64, 32), PixelsPerUnit = 100 };

    [Theory]
    [InlineData(SpriteAlignment.BottomCenter, 0, 16)]
    [InlineData(SpriteAlignment.TopLeft, 32, -16)]
    [InlineData(SpriteAlignment.RightCenter, -32, 0)]
    [InlineData(SpriteAlignment.Custom, 7, 7)]
    public void A_sprite_lies_as_aligned_at_its_size_in_pixels(SpriteAlignment alignment, float x, float y)
    {
        var ani = new SpriteAnimation { Alignment = alignment };
        // The node starts at 7, 7 to show that alignment replaces the position, while Custom
        // leaves it alone.
        var node = new StageSprite { X = 7, Y = 7, Components = [ani] };
        ani.changeSpr(wide);
        Assert.Equal(new Vector2(100), node.LocalScale);
        // The offset is half the size of 64 by 32: a sprite held at its top left has its centre 32
        // to the right and 16 down.
        Assert.Equal(new Vector2(x, y), new Vector2(node.X, node.Y));
        Assert.Equal(new Vector2(64, 32), ani.ImageSize);
    }

    [Fact]
    public void The_owners_time_moves_the_frames_and_pools_get_a_neutral_object()
    {
        var other = new Sprite { Size = new(10, 10) };
        var ani = new SpriteAnimation();
        var node = new StageSprite { Components = [ani] };
        ani.updateAni(1);                                       // nothing to play yet
        ani.changeSprAni([wide, other], 0.1f, loop: false);
        Assert.Same(wide, ani.Spr);
        // 0.15 seconds at 0.1 per frame reaches the second frame.
        ani.updateAni(0.15f);
        Assert.Same(other, ani.Spr);
        Assert.Equal(Vector2.One, node.LocalScale);

        // Changes to the block reach the node only with updatePropertyBlock.
        ani.getPropertyBlock().GrayScale = 1;
        Assert.Equal(0, node.Values.GrayScale);
        ani.updatePropertyBlock();
        Assert.Equal(1, node.Values.GrayScale);

        ani.recycle();
        Assert.Null(node.Sprite);
        // A recycled animation has let go of its sprite but can be given new frames.
        ani.changeSprAni([other], 0.1f, loop: true);
        Assert.Same(other, ani.Spr);
    }
}
