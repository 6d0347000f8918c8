/*
 * Checks how icons and a label are placed in a row, and how a progress bar writes its value. The
 * expected positions rest on a gap of 5 units between neighbours and on PlainFont, which makes
 * text widths predictable. Groups are arranged when the world loads them, and again when a width
 * has changed.
 */
using Assets.Lib.gui;
using Tests.Engine.Text;

namespace Tests.Lib.gui;

public class ArrangeTests
{
    /// <summary>A text of this many units; the test font's letters are half as wide as high.</summary>
    static Label text(float width) => new() { Text = "aaaaaaaaaa", Size = width / 5 };

    static Image icon(float width) => new() { Width = width, Height = 10 };

    /// <summary>
    /// The row is 30 + 5 + 40.6 = 75.6 units wide, which Size reports as 75. Left and right
    /// alignment give the near edge of a part, counted from that side, so on the right the first
    /// part is the rightmost. Centred parts give their middle: the row starts at -37.8, which puts
    /// the icon at -37.8 + 15 = -22.8 and the label at -37.8 + 35 + 20.3 = 17.5.
    /// </summary>
    [Theory]
    [InlineData(ArrangeAlign.left, true, 0, 35)]
    [InlineData(ArrangeAlign.left, false, 45.6f, 0)]
    [InlineData(ArrangeAlign.right, true, 0, -35)]
    [InlineData(ArrangeAlign.right, false, -45.6f, 0)]
    [InlineData(ArrangeAlign.center, true, -22.8f, 17.5f)]
    [InlineData(ArrangeAlign.center, false, 22.8f, -17.5f)]
    public void An_icon_stands_beside_its_label(ArrangeAlign align, bool iconFirst, float iconX, float labelX)
    {
        using var world = new TestWorld();
        world.World.Resources.Content = new PlainFont();
        var (image, label) = (icon(30), text(40.6f));
        var group = new ArrangeIconLabel { Icon = image, Label = label, Align = align, IconFirst = iconFirst };
        world.load(new Canvas { Children = [new Widget { Children = [image, label], Components = [group] }] });
        Assert.Equal((75, iconX, labelX), (group.Size, image.X, label.X), same);

        // A mark that a new arrangement would overwrite with the computed position.
        image.X = 1;
        label.Text = "bbbbbbbbbb";      // as wide as before: nothing moves
        world.step();
        Assert.Equal(1, image.X);
    }

    /// <summary>
    /// The middle icon is hidden and takes neither width nor gap. Two icons of 20, a label of 10
    /// and two gaps make 60 units, so a centred row starts at -30: icons at -20 and 5, label at 25.
    /// </summary>
    [Theory]
    [InlineData(ArrangeAlign.left, true, 0, 25, 50)]
    [InlineData(ArrangeAlign.left, false, 15, 40, 0)]
    [InlineData(ArrangeAlign.right, true, 0, -25, -50)]
    [InlineData(ArrangeAlign.center, true, -20, 5, 25)]
    [InlineData(ArrangeAlign.center, false, -5, 20, -25)]
    public void Hidden_icons_leave_no_gap(ArrangeAlign align, bool iconFirst, float firstX, float lastX, float labelX)
    {
        using var world = new TestWorld();
        world.World.Resources.Content = new PlainFont();
        Image[] icons = [icon(20), icon(20), icon(20)];
        icons[1].Active = false;
        var label = text(10);
        var group = new ArrangeIconListLabel { Icons = icons, Label = label, Align = align, IconFirst = iconFirst };
        world.load(new Canvas { Children = [new Widget { Children = [.. icons, label], Components = [group] }] });
        Assert.Equal((firstX, lastX, labelX), (icons[0].X, icons[2].X, label.X), same);
    }

    /// <summary>
    /// Adds up the differences, as sums of floats such as 45.6 are not exact.
    /// </summary>
    static bool same((float, float, float) a, (float, float, float) b) =>
        Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2) + Math.Abs(a.Item3 - b.Item3) < 0.01f;

    static bool same((int, float, float) a, (int, float, float) b) => same(((float)a.Item1, a.Item2, a.Item3), ((float)b.Item1, b.Item2, b.Item3));

    [Fact]
    public void A_bar_can_say_its_percentage()
    {
        using var world = new TestWorld();
        var label = new Label();
        var bar = new ProgressBar { Bar = new(), Label = label, LabelType = ProgressLabel.percent };
        bar.FillAmount = 0.5f;
        Assert.Equal((0.5f, "50%"), (bar.FillAmount, label.Text));
        // Without a Bar there is nothing to fill: the assignment has no effect and reading gives
        // -1.
        Assert.Equal(-1, new ProgressBar { FillAmount = 1 }.FillAmount);
    }
}
