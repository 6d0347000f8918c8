namespace Tests.S.play.ui;

public class WindowMemoryTests
{
    /// <summary>Windows read the player's data in each frame; what hasn't changed costs nothing.</summary>
    [Theory]
    [InlineData("arrow_win")]
    [InlineData("party_win")]
    [InlineData("companion_view_win")]
    [InlineData("companion_select_win")]
    [InlineData("quest_win")]
    [InlineData("bow_win")]
    [InlineData("town_win")]
    [InlineData("shop_win")]
    [InlineData("skin_win")]
    [InlineData("status_win")]
    [InlineData("skill_win")]
    [InlineData("spell_win")]
    [InlineData("reincar_win")]
    [InlineData("offline_gold_win")]
    [InlineData("dungeon_list_win")]
    public void An_open_window_takes_no_memory_from_frame_to_frame(string template)
    {
        using var world = new WindowWorld();
        world.open<Assets.Framework.ui.Bhv>(template);
        var drawn = new DrawList();
        frames(60);
        Assert.Equal(0, Memory.takenBy(10, () => frames(1)));

        void frames(int count)
        {
            for (var i = 0; i < count; i++)
            {
                world.Test.World.frame(0.01f);
                drawn.collect(world.Test.World);
            }
        }
    }
}
