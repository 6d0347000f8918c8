using Assets.game.user;
using Assets.S.play.ui.popup.status_win;
using StatusWin = Assets.S.play.ui.popup.status_win.Bhv;

namespace Tests.S.play.ui;

public class StatusWinTests
{
    [Fact]
    public void Values_follow_the_player()
    {
        using var world = new WindowWorld();
        var (user, stats) = (world.User, world.User.hero.statsView);
        var window = world.open<StatusWin>("status_win");
        Assert.Equal("Shots per second: 0.5", text(10202));
        Assert.Equal("Critical damage: 100%", text(10204));
        Assert.Equal("Chance that a boss carries souls: 20%", text(10404));
        Assert.Equal("All gold: +0%", text(10401));

        stats.critChance.addModifier(_ => 125);
        stats.goldGainMultiplier.addModifier(_ => 2500);
        stats.taxGoldMultiplier.addModifier(_ => 2000);
        stats.townPopulationCap.addModifier(_ => 123_456);
        user.hero.bow.view.improveChance.addModifier(value => value / 10 * 11);
        user.town.setPopulation(99_999, false);
        world.Test.step();
        Assert.Equal("Critical hits: 12.5%", text(10203));
        Assert.Equal("Bonus to that chance: 10%", text(10303));
        Assert.Equal("All gold: +150%", text(10401));
        Assert.Equal("Gold from taxes: +400%", text(10507));
        Assert.Equal("People: 99999 / 123456", text(10502));
        Assert.Equal("Taxes: 499995000 (499b) gold", text(10501));

        world.tap(window.TabStatistics);
        user.statistics.add(PlayCount.playTimeMs, 3_725_000);
        user.statistics.add(PlayCount.townDefenseVictories, 7);
        world.Test.step();
        Assert.StartsWith("Time on stage: 1h 2m", text(20101));
        Assert.Equal("Defences won: 7", text(20404));

        string text(int id)
        {
            var rows = new List<StatBhv>();
            window.Node.findAll(rows, includeInactive: true);
            return rows.Single(row => row.TextID == id).Text.Label.Text.Replace("[2B2230]", "").Replace("[-]", "");
        }
    }

    [Fact]
    public void Rows_close_up_when_one_is_hidden_or_changes_its_height()
    {
        using var world = new WindowWorld();
        var window = world.open<StatusWin>("status_win");
        var rows = new List<ElementBhv>();
        window.StatusPage.Node.findAll(rows);
        Assert.Equal(155, rows[0].Node.Y);
        Assert.Equal(rows[0].Node.Y - rows[0].Height - 15, rows[1].Node.Y);
        var (second, next) = (rows[1].Node.Y, rows[3].Node.Y);
        rows[1].setVisible(false);
        Assert.Equal(next, rows[3].Node.Y);
        world.Test.step();
        Assert.Equal(second, rows[2].Node.Y);
        Assert.Equal(next + rows[1].Height + 5, rows[3].Node.Y);
    }
}
