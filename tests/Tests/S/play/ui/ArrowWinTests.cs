using Assets.game.arrow;
using Assets.G.ui.system;
using ArrowWin = Assets.S.play.ui.popup.arrow_win.Bhv;

namespace Tests.S.play.ui;

public class ArrowWinTests
{
    const int bomb = 2;

    readonly struct Opened : IDisposable
    {
        public readonly WindowWorld World = new();
        public readonly ArrowWin Window;

        public Opened() => Window = World.open<ArrowWin>("arrow_win");

        public ArrowCollection Arrows => World.User.hero.arrows;

        public ArrowSection choose(int id)
        {
            World.Test.tap(Window.List.findElementByID(id)!);
            return Window.SelectedArrowObj!;
        }

        public void Dispose() => World.Dispose();
    }

    [Fact]
    public void Arrows_are_bought_and_levelled_up_for_gold()
    {
        using var opened = new Opened();
        var (world, page) = (opened.World, opened.Window.LevelUpPage);
        Assert.Equal(1, opened.Window.SelectedArrowObj!.kindId);
        var arrow = opened.choose(bomb);
        Assert.False(page.LevelUp.Active);
        world.tap(page.BuyExecute);
        Assert.False(arrow.isOwned);

        world.User.wallet.addGold(100_000);
        world.tap(page.BuyExecute);
        Assert.True(arrow.isOwned);
        world.tap(page.LevelUpMultiply);
        Assert.Equal(said("global", 302), page.LevelUpMultiplyText.Text);
        var left = world.User.wallet.getGold() - arrow.levelUpPlan.levelUpCost;
        world.tap(page.LevelUpExecute);
        Assert.Equal((6, left), (arrow.level, world.User.wallet.getGold()));
        Assert.Equal($"{arrow.info.textRow!.name}  Lv 6", opened.Window.Title.Label.Text);
    }

    [Fact]
    public void An_enchantment_takes_souls_and_time_or_gems()
    {
        using var opened = new Opened();
        var (world, window) = (opened.World, opened.Window);
        world.User.wallet.addSouls(10_000);
        world.User.wallet.addGems(100);
        world.tap(window.TabEnchant);
        var (first, second) = (window.EnchantPage.Elements[0], window.EnchantPage.Elements[1]);
        world.tap(first.Execute);
        Assert.Equal(10_000 - first.EnchantObj.soulPrice, world.User.wallet.getSouls());
        Assert.True(first.Skip.Node.Active && first.ProgBg.Active);
        world.tap(second.Execute);      // one at a time
        Assert.False(second.EnchantObj.isEnchanting);

        world.tap(first.Skip);
        var question = SystemUIMgr.Inst.useGemConfirm;
        Assert.Equal(0, first.EnchantObj.level);
        world.wait(0.6f);
        world.tap(question.Yes);
        Assert.False(question.isShown);
        Assert.Equal((1, 100 - first.EnchantObj.skipGemPrice), (first.EnchantObj.level, world.User.wallet.getGems()));

        var other = opened.choose(bomb);
        Assert.All(window.EnchantPage.Elements, element => Assert.Equal(other, element.EnchantObj.ownerArrow));
    }

    [Fact]
    public void A_legend_begins_after_the_first_reincarnation()
    {
        using var opened = new Opened();
        var (world, page) = (opened.World, opened.Window.LegendaryPage);
        world.User.wallet.addSouls(10);
        Assert.All(opened.Arrows.arrows, arrow => Assert.True(arrow.legendaryPlan.soulCost > 0, arrow.assetName));
        world.tap(opened.Window.TabLegendary);
        world.tap(page.LevelUpExecute);
        Assert.Equal(0, opened.Window.SelectedArrowObj!.legendaryLevel);
        opened.Window.SelectedArrowObj.setLegendaryLevel(100);
        opened.Window.SelectedArrowObj.setOwnState(ArrowSection.Owned);
        world.Test.step();
        // Each level of the second hundred counts twice.
        Assert.Equal("2000% [3F5A26]+40%[-]", page.InfoApUp.Label.Text);
    }

    [Theory]
    [InlineData(5, 2, "1 5 2 3 4 6")]
    [InlineData(2, 5, "1 3 4 5 2 6")]
    [InlineData(3, 3, "1 2 3 4 5 6")]
    public void Dragging_a_tile_changes_the_firing_order(int from, int to, string expected)
    {
        using var opened = new Opened();
        var (test, window) = (opened.World.Test, opened.Window);
        var before = opened.Arrows.arrows.OrderBy(arrow => arrow.firingOrder).ToList();
        opened.World.tap(window.TabFiringOrder);
        Assert.False(window.List.isShown || window.ViewHeader.Active);

        test.press(window.FiringOrderPage.findElementByArrowObj(before[from - 1])!.Node);
        var way = placeOf(to) - placeOf(from) - new System.Numerics.Vector2(0, 30);     // a dragged tile hangs above the pointer
        test.moveBy(0, 10);
        way *= window.FiringOrderPage.View.Parent!.LocalScale;
        test.moveBy(way.X, way.Y - 10);
        test.release();
        Assert.Equal(expected, string.Join(' ', opened.Arrows.arrows.OrderBy(arrow => arrow.firingOrder).Take(6).Select(arrow => before.IndexOf(arrow) + 1)));

        opened.World.wait(0.5f);
        foreach (var arrow in before)
        {
            var tile = window.FiringOrderPage.findElementByArrowObj(arrow)!.Node;
            Assert.Equal(placeOf(arrow.firingOrder), new(tile.X, tile.Y));
        }

        static System.Numerics.Vector2 placeOf(int order) => new(-250 + (order - 1) % 3 * 225, -50 - (order - 1) / 3 * 100);
    }

    [Fact]
    public void Closing_the_window_drops_the_tile_where_it_was()
    {
        using var opened = new Opened();
        var (test, window) = (opened.World.Test, opened.Window);
        opened.World.tap(window.TabFiringOrder);
        var second = opened.Arrows.arrows.First(arrow => arrow.firingOrder == 2);
        var tile = window.FiringOrderPage.findElementByArrowObj(second)!;
        test.press(tile.Node);
        test.moveBy(0, -150);
        Assert.False(tile.Con.Active);
        window.close();
        test.moveBy(0, -50);
        test.release();
        Assert.True(tile.Con.Active);
        Assert.Equal(2, second.firingOrder);
    }

    [Fact]
    public void The_window_opens_again_as_it_was_left()
    {
        using var opened = new Opened();
        var (world, window) = (opened.World, opened.Window);
        var arrow = opened.choose(bomb);
        world.tap(window.TabEnchant);
        Assert.False(window.isLevelUpPage);
        world.Test.tap(window.Close!);
        Assert.False(window.isShown);
        window.show();
        world.Test.step();
        Assert.True(window.EnchantPage.isShown);
        Assert.Equal(arrow, window.SelectedArrowObj);
        Assert.Equal(arrow.enchants.enchants.Count, window.EnchantPage.Elements.Count);
    }
}
