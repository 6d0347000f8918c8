/*
 * Checks the text and the frame counter of the console window. `open` wires the window by hand,
 * connects it to a log and loads it into a canvas; the tests then write to the log and step the
 * world to see the text change.
 */
using Assets.Framework.gui.console.win;
using Assets.Lib.console;
using Assets.Lib.gui;

namespace Tests.Framework.gui;

public class ConsoleTests
{
    static Bhv open(TestWorld world, LogList log)
    {
        Label text = new(), command = new(), fps = new() { Text = "{v} fps" };
        var view = new ScrollView { Box = new(0, 0, 400, 300), Children = [text] };
        var format = fps.add(new FormatLabel());
        var cmd = new Widget { Children = [command] };
        var input = cmd.add(new TextInput(command));
        var win = new Bhv { LogView = view, LogText = text, Version = new(), Cmd = cmd, FpsCount = format, CmdText = command, CmdInput = input };
        world.World.Clock.Local = () => new DateTime(2024, 3, 7, 9, 5, 4).Ticks;
        world.load(new Canvas { Children = [new Widget { Children = [view, fps, cmd], Components = [win.logCtrl(log)] }] });
        return win;
    }

    [Fact]
    public void New_lines_come_on_top_and_seen_ones_turn_grey()
    {
        using var world = new TestWorld();
        var log = new LogList(128, 100_000);
        // Set before the first entry, which is written before `open` runs and must carry this time
        // too.
        world.World.Clock.Local = () => new DateTime(2024, 3, 7, 9, 5, 4).Ticks;
        log.warning("old");
        var win = open(world, log);
        Assert.Equal("[FFFF00][03/07 09:05:04] old [-]\n", win.LogText.Text);

        log.error("new");
        log.error(7, true);
        log.error(7, true);
        world.step();
        // The two equal errors share one line with a count. "old" has turned grey because it was
        // shown before; "new" keeps its red, as this is its first showing.
        Assert.Equal("[FF0000][03/07 09:05:04]  (2)[-]\n[FF0000][03/07 09:05:04] new [-]\n[808080][03/07 09:05:04] old [-]\n", win.LogText.Text);

        win.hide();
        log.desc(new string('x', 20_000));
        world.step();
        // A hidden window keeps its old text. Showing it brings in the long entry, cut to 16192
        // characters.
        Assert.StartsWith("[FF0000]", win.LogText.Text);
        win.show();
        Assert.Equal(16192, win.LogText.Text.Length);
    }

    [Fact]
    public void It_counts_the_frames_of_each_second()
    {
        using var world = new TestWorld();
        var win = open(world, new LogList(8, 100));
        Assert.Equal("0 fps", win.FpsCount.Label.Text);
        // 130 frames last about 2.17 seconds, so full seconds have passed. Rounding in the summed
        // times may move one frame across the border, hence 60 or 61.
        for (var i = 0; i < 130; i++) world.World.frame(1 / 60f);
        Assert.Contains(win.FpsCount.Label.Text, new[] { "60 fps", "61 fps" });
    }
}
