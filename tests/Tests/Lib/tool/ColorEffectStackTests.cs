/*
 * Checks how a stack of colours, each added under a priority, settles on the one colour to show.
 */
namespace Tests.Lib.tool;

public class ColorEffectStackTests
{
    static readonly Color red = new(1, 0, 0);
    static readonly Color blue = new(0, 0, 1);

    [Fact]
    public void The_highest_priority_shows()
    {
        var stack = new ColorEffectStack();
        var low = stack.add(1, red);
        var high = stack.add(5, blue);
        Assert.Equal(blue, stack.getColor());
        stack.add(3, red);
        Assert.Equal(blue, stack.getColor());
        // Setting the colour it already has reports no change, and a handle only counts together
        // with the priority it was added under.
        Assert.False(stack.set(5, high, blue));
        Assert.False(stack.remove(7, high));
        Assert.True(stack.remove(5, high));
        Assert.Equal(red, stack.getColor());
        stack.clear();
        // Clearing voids older handles, and an empty stack falls back to white.
        Assert.False(stack.remove(1, low));
        Assert.Equal(Color.White, stack.getColor());
    }

    [Fact]
    public void Effects_of_one_priority_blend()
    {
        var glow = new ColorEffectStack(Color.Clear, BlendType.add);
        glow.add(1, new(0.5f, 0, 0, 0));
        var second = glow.add(1, blue);
        // Channels are summed onto the clear base; the alpha of 1 comes from blue alone.
        Assert.Equal(new(0.5f, 0, 1, 1), glow.getColor());
        glow.remove(1, second);
        Assert.Equal(new(0.5f, 0, 0, 0), glow.getColor());
    }
}
