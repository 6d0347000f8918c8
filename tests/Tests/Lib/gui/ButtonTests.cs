/*
 * Checks how buttons and check boxes answer taps, depending on their time on screen, the pause
 * between taps and their switched-off state. Load puts a button on a canvas in the given world,
 * and tapAt turns seconds into steps and taps it at those moments. The handlers append letters to
 * a log, so that one string shows both which of them ran and in what order.
 */
using Assets.Lib.gui;
using Assets.Lib.gui.button;

namespace Tests.Lib.gui;

public class ButtonTests
{
    static T load<T>(TestWorld world, T button) where T : Button
    {
        world.load(new Canvas { Children = [new Widget { Box = new(0, 0, 50, 50), Components = [button] }] });
        return button;
    }

    /// <summary>Taps at these times, in seconds after the button appeared.</summary>
    static void tapAt(TestWorld world, Button button, params float[] times)
    {
        // Counts the steps done so far. A tap counts as two: for 0.3 s, step 20, the world makes
        // 19 steps and then taps, which leaves 21 done. Times must therefore ascend and lie at
        // least two steps apart.
        var now = 0;
        foreach (var time in times)
        {
            var step = (int)MathF.Round(time / 0.015f);
            world.step(step - now - 1);
            world.tap(button.Node);
            now = step + 1;
        }
    }

    /// <summary>
    /// With a safe time of 0.3 s, a tap at 0.2 s is lost and one at 0.33 s is heard.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0.2f }, "")]
    [InlineData(new[] { 0.33f }, "c")]
    public void It_ignores_taps_while_it_is_new(float[] times, string heard)
    {
        using var world = new TestWorld();
        var log = "";
        tapAt(world, load(world, new Button { SafeTime = 0.3f }.onClick(() => log += "c")), times);
        Assert.Equal(heard, log);
    }

    /// <summary>
    /// The first tap clicks at once and does not wait for a second. After a click, a tap 0.3 s
    /// later still counts as double; after a double one, 0.18 s is short enough and 0.3 s is not.
    /// Without a handler for double taps, even taps 0.06 s apart are plain clicks.
    /// </summary>
    [Theory]
    [InlineData(false, "ccc")]
    [InlineData(true, "cdd", 0.3f, 0.48f, 0.66f)]
    [InlineData(true, "cdc", 0.3f, 0.6f, 0.9f)]
    public void A_quick_second_tap_can_mean_something_else(bool hasDouble, string heard, params float[] times)
    {
        using var world = new TestWorld();
        var log = "";
        var button = load(world, new Button().onClick(() => log += "c").onDoubleClick(hasDouble ? () => log += "d" : null));
        // A case that names no times gets an empty array and with it these three quick taps.
        tapAt(world, button, times is [] ? [0.3f, 0.36f, 0.42f] : times);
        Assert.Equal(heard, log);
    }

    [Fact]
    public void Switched_off_it_looks_so_but_still_hears()
    {
        using var world = new TestWorld();
        var taps = 0;
        var button = load(world, new Button().onClick(() => taps++));
        button.Node.add(new FormalScale());
        button.Enable = true;
        button.Enable = false;
        // The FormalScale is found through its base ButtonScale. Both it and the widget are
        // switched off, while taps still reach the handler.
        Assert.False(button.get<ButtonScale>()!.Enabled || ((Widget)button.Node).Enabled);
        world.tap(button.Node);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void It_shrinks_under_a_press()
    {
        using var world = new TestWorld();
        var button = load(world, new Button());
        button.Node.add(new FormalScale { Type = ScaleType.SMALL });
        world.press(button.Node);
        Assert.True(button.isPressed);
        // The change of size has to be complete within 5 steps, 0.075 s, both ways.
        world.step(5);
        Assert.Equal(0.9f, button.Node.LocalScale.X);
        world.release();
        world.step(5);
        Assert.Equal(1, button.Node.LocalScale.X);
    }

    [Fact]
    public void A_check_box_turns_with_each_tap()
    {
        using var world = new TestWorld();
        var heard = new List<bool>();
        Node on = new(), off = new();
        var box = load(world, new CheckBox { On = on, Off = off, DefaultCheck = true, SafeTime = 1 }.onCheck(heard.Add));
        Assert.True(box.Check && on.Active && !off.Active);
        box.Check = true;
        world.tap(box.Node);        // also while the button itself is still deaf
        Assert.True(!box.Check && !on.Active && off.Active);
        // Loading with a default of true and setting true again give one report between them; the
        // tap gives the other.
        Assert.Equal([true, false], heard);

        // Never loaded into a world, the box still starts from its default, so one turn leads to
        // false.
        var fresh = new CheckBox { DefaultCheck = true };
        fresh.turn();
        Assert.False(fresh.Check);
    }
}
