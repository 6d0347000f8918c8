/*
 * Sets icon and label side by side about the anchor: pivots move to the aligned side, then each X
 * counts from there.
 */
namespace Assets.Lib.gui;

/// <summary>A label with an icon beside it.</summary>
public sealed class ArrangeIconLabel : ArrangedLabel
{
    public Image? Icon { get; init; }

    public override void updateUI()
    {
        if (Icon == null || Label == null) return;
        // Centred, icon first, text 40, space 5, icon 20: middles land at -22.5 and 12.5, so the
        // pair spans -32.5 to 32.5.
        float text = Label.PrintedWidth, icon = (int)Icon.Width, space = Space;
        var total = (int)(text + space + icon);
        if (total == Size) return;
        Size = total;
        alignPivot(Label);
        alignPivot(Icon);
        (Icon.X, Label.X) = (Align, IconFirst) switch
        {
            (ArrangeAlign.center, true) => (-(text + space) / 2, (space + icon) / 2),
            (ArrangeAlign.center, false) => ((text + space) / 2, -(space + icon) / 2),
            (ArrangeAlign.left, true) => (0, space + icon),
            (ArrangeAlign.left, false) => (text + space, 0),
            (_, true) => (0, -(space + icon)),
            (_, false) => (-(text + space), 0),
        };
    }
}
