using Assets.game.user;
using Assets.game.local;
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
        Assert.Equal("0.5", value(10202));
        Assert.Equal("100%", value(10204));
        Assert.Equal("20%", value(10404));
        Assert.Equal("0", value(10401));

        stats.critChance.addModifier(_ => 125);
        stats.goldOnHitChance.addModifier(_ => 1200);
        stats.goldGainMultiplier.addModifier(_ => 2500);
        stats.taxGoldMultiplier.addModifier(_ => 2000);
        stats.townPopulationCap.addModifier(_ => 123_456);
        user.hero.bow.view.improveChance.addModifier(value => value / 10 * 11);
        user.town.setPopulation(99_999, false);
        world.Test.step();
        Assert.Equal("12.5%", value(10203));
        Assert.Equal("100%", value(10402));
        Assert.Equal("10%", value(10303));
        Assert.Equal("150", value(10401));
        Assert.Equal("400", value(10507));
        Assert.Equal(said("ui.status", 10502, ("c", 99999), ("m", 123456)), text(10502));
        Assert.Equal("499995000 (499b)", value(10501));

        world.tap(window.TabStatistics);
        user.statistics.add(PlayCount.playTimeMs, 3_725_000);
        user.statistics.add(PlayCount.townDefenseVictories, 7);
        world.Test.step();
        Assert.StartsWith(LocalDurationFormat.formatHms(3_720_000), value(20101));
        Assert.Equal("7", value(20404));

        // What stands in the text's only place.
        string value(int id)
        {
            var around = said("ui.status", id, ("v", "\n")).Split('\n');
            Assert.StartsWith(around[0], text(id));
            Assert.EndsWith(around[1], text(id));
            return text(id)[around[0].Length..^around[1].Length];
        }

        string text(int id)
        {
            var rows = new List<ElementBhv>();
            window.Node.findAll(rows, includeInactive: true);
            return rows.Single(row => row.TextID == id).Text.Label.Text;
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
        Assert.Equal(second - rows[2].Height - 5, rows[3].Node.Y);
    }
}
