namespace Tests.S.play.ui.center;

/// <summary>What comes after a fight and goes by itself.</summary>
public class ResultTests : IDisposable
{
    readonly TestWorld world = new();
    readonly PackedContent content = PackedContent.beside();
    readonly Assets.S.play.ui.center.Bhv center;

    public ResultTests()
    {
        world.World.Resources.Content = content;
        new Assets.data.table.GameTableRegistry();
        center = new();
        world.load(new Canvas { Children = [center.Node] });
    }

    public void Dispose()
    {
        world.Dispose();
        content.Dispose();
    }

    [Fact]
    public void A_banner_that_is_shown_again_stays_for_its_whole_time()
    {
        center.NormalVictory.showWithAni();
        seconds(1);
        center.NormalVictory.showWithAni();
        seconds(1.4f);
        Assert.True(center.NormalVictory.isShown);
        seconds(0.5f);
        Assert.False(center.NormalVictory.isShown);
    }

    [Fact]
    public void Rewards_show_only_what_there_was_and_go()
    {
        var rewards = center.NormalRewards;
        rewards.gold(0).population(5).influence(-1).showWithAni();
        world.step();
        Assert.Equal("+0", rewards.GoldValue.Label.Text);
        Assert.Equal("+5", rewards.PopulationValue.Label.Text);
        Assert.False(rewards.Influence.Active);
        seconds(2);
        Assert.False(rewards.isShown);

        rewards.gold(7).showWithAni();
        Assert.False(rewards.Population.Active);
    }

    [Fact]
    public void The_wheel_never_shows_an_outcome_twice_in_a_row_until_it_stops()
    {
        var wheel = center.buildResourceRoulette();
        Assert.Same(wheel, center.buildResourceRoulette());
        wheel.visibleProbTable(false).addElement(1, "one", 125).addElement(2, "two", 870).addElement(3, "three", 5);
        var taps = 0;
        wheel.Board.resTypeGold().activeRolling(() => taps++);

        var seen = new List<string>();
        for (var i = 0; i < 300; i++)
        {
            world.step();
            var now = wheel.Board.RouletteLabel.Text;
            if (seen.Count == 0 || seen[^1] != now) seen.Add(now);
        }
        Assert.InRange(seen.Count, 58, 61);     // 4.5 seconds
        Assert.Contains("three", seen);
        world.tap(wheel.Board.RouletteButton.Node);
        Assert.Equal(1, taps);

        wheel.Board.activeFixed(99);
        Assert.True(wheel.Board.RouletteButton.Enable);
        wheel.Board.activeFixed(2);
        seconds(1);
        Assert.Equal("two", wheel.Board.RouletteLabel.Text);
        wheel.visibleProbTable(true);
        Assert.Equal(["one [00FF00]12.5%[-]", "two [00FF00]87%[-]", "three [00FF00]0.5%[-]", ""], wheel.ProbTable.Elements.Take(4).Select(line => line.Text));

        center.destroyResourceRoulette().destroyResourceRoulette();
        Assert.Null(center.ResourceRoulette);
    }

    void seconds(float time) => world.step((int)MathF.Ceiling(time / GameTime.FixedStep));
}
