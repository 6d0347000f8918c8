/*
 * Checks that a frame player keeps its picture within its frames, whether it loops, stops or gets
 * a shorter list.
 */
namespace Tests.Lib.tool;

public class FramePlayerTests
{
    readonly Sprite[] four = [new(), new(), new(), new()];

    [Theory]
    [InlineData(false, new[] { 1, 2, 3, 3, 3 }, new[] { 1, 2, 3, 4 })]
    [InlineData(true, new[] { 1, 2, 3, 0, 1 }, new[] { 1, 2, 3, 0, 1 })]
    public void An_animation_ends_on_its_last_frame_or_begins_again(bool loop, int[] shown, int[] steps)
    {
        var stepped = new List<int>();
        var player = new FramePlayer(four, 0.5f, loop);
        player.stepped += stepped.Add;

        foreach (var frame in shown)
        {
            player.update(0.5f);
            Assert.Same(four[frame], player.currentSprite);
        }

        // Without a loop, the fourth step reports index 4, one past the last frame, while the
        // picture stays on frame 3; the fifth update reports nothing.
        Assert.Equal(steps, stepped);
        Assert.Equal(!loop, player.isFinished);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void Shorter_frames_never_leave_the_player_past_the_end(bool loop, int frame)
    {
        var player = new FramePlayer(four, 1, loop);
        player.update(3);

        // The player stands on frame 3 when two frames remain: it stops on the last one, or starts
        // over at 0 if it loops.
        player.setFrames(four[..2]);

        Assert.Equal(frame, player.frameIndex);
        Assert.Equal(!loop, player.isFinished);
        player.reset();
        Assert.Null(player.currentSprite);
    }
}
