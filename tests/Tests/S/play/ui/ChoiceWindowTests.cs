using Assets.Lib.gui;
using Assets.S.play.ui.popup.window;
using SelectLevelWin = Assets.S.play.ui.popup.select_level_win.Bhv;
using BuffShopWin = Assets.S.play.ui.popup.buff_shop_mini_win.Bhv;
using RepeatCountWin = Assets.S.play.ui.popup.dungeon_repeat_count_win.Bhv;

namespace Tests.S.play.ui;

/// <summary>Small windows that their callers fill.</summary>
public sealed class ChoiceWindowTests : IDisposable
{
    readonly WindowWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_level_is_stepped_within_its_limits_and_confirmed_once()
    {
        var window = world.open<SelectLevelWin>("select_level_win");
        var chosen = new List<long>();
        var (closed, highest) = (0, 5L);
        window.minLevel(() => 1).maxLevel(() => highest).curLevel(99).doChangeLevel(chosen.Add).calcMonsterLevel(level => 10 * level).onClose(() => closed++).updateUI();
        Assert.Equal(("5 / 5", said("ui.dungeon", 1002, ("v", 50))), (window.Level.Label.Text, window.MonsterLevelText.Label.Text));

        world.tap(window.Multiply);
        world.tap(window.Next);
        Assert.Equal(("5 / 5", "x10"), (window.Level.Label.Text, window.MultiplyText.Text));
        world.tap(window.Prev);
        Assert.Equal("1 / 5", window.Level.Label.Text);
        world.tap(window.Next);
        highest = 3;
        world.tap(window.Confirm);
        Assert.Equal([3], chosen);
        Assert.Equal((1, false), (closed, window.isShown));

        window.show();
        world.Test.step();
        Assert.Equal(("0 / 0", "x1", false), (window.Level.Label.Text, window.MultiplyText.Text, window.MonsterLevel.Active));
        world.tap(window.Close!.get<Button>()!);
        Assert.Equal((1, 1), (chosen.Count, closed));
    }

    [Fact]
    public void A_number_of_runs_is_priced_and_stays_until_the_caller_agrees()
    {
        var window = world.open<RepeatCountWin>("dungeon_repeat_count_win");
        var (priced, agrees) = (new List<int>(), false);
        window.maxCount(15).curCount(8).calcExpectedCost((int count, out BigInt cost) =>
        {
            priced.Add(count);
            cost = Math.Max(0, count - 10) * 20;
        });
        world.tap(window.Prev);
        world.tap(window.Multiply);
        world.tap(window.Multiply);
        Assert.Equal((said("ui.dungeon", 40101, ("c", 7), ("m", 15)), "x10", true), (window.Count.Label.Text, window.MultiplyText.Text, window.CostFree.Active));
        world.tap(window.Next);
        Assert.Equal((said("ui.dungeon", 40101, ("c", 15), ("m", 15)), "100", true, false), (window.Count.Label.Text, window.CostGemValue.Text, window.CostGem.Active, window.CostFree.Active));
        world.tap(window.Prev);
        world.tap(window.Prev);
        world.tap(window.Prev);
        Assert.Equal([8, 7, 15, 5, 1], priced);

        world.tap(window.Confirm);
        var asked = 0;
        window.confirm((count, cost) =>
        {
            asked++;
            return agrees;
        });
        world.tap(window.Confirm);
        Assert.True(window.isShown);
        agrees = true;
        world.tap(window.Confirm);
        Assert.Equal((2, false), (asked, window.isShown));
    }

    [Theory]
    [InlineData(1, 140, 0f)]
    [InlineData(3, 400, 130f, 0f, -130f)]
    [InlineData(4, 340, 100f, -30f, -160f, -290f)]
    public void The_frame_of_a_few_buffs_fits_them(int count, float height, params float[] places)
    {
        var window = world.open<BuffShopWin>("buff_shop_mini_win");
        int[] buffs = [101, 111, 121, 1001];
        foreach (var id in buffs[..count]) window.addElement(id);
        window.addElement(7).arrangeElements();
        world.Test.step();
        Assert.Equal((height, count), (window.Frame.Height, window.View.Children.Count));
        Assert.Equal(places, window.View.Children.Select(item => item.LocalPosition.Y));
        Assert.Equal(0, window.View.Children[0].WorldMatrix.M31, 1f);
        world.tap(window.Close!.get<Button>()!);
        world.Test.step();
        Assert.Equal((false, 0), (window.isShown, window.View.Children.Count));
    }
}
