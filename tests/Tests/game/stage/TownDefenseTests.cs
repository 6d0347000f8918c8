using Assets.game.user;

namespace Tests.game.stage;

public class TownDefenseTests
{
    [Fact]
    public void Each_victory_raises_the_town_and_its_monsters()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create();
        var defense = user.stage.townDefense;
        Assert.Equal((10011, true), (defense.checkEnter(), defense.autoCamera));
        user.clearStages(5);
        Assert.Equal((1, 5), (defense.checkEnter(), defense.getMonsterLevel()));
        Assert.False(defense.tryWin(2));
        Assert.True(defense.tryWin(1));
        Assert.Equal((2, 10, 1), (defense.getTownLevel(), defense.getMonsterLevel(), user.statistics.get(PlayCount.townDefenseVictories)));
    }
}
