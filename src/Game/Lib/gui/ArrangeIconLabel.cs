namespace Assets.Lib.gui;

public enum ArrangeAlign { center, left, right }

/// <summary>
/// Keeps an icon beside a label whose width changes with its text, anchored on the object. It acts only when the
/// total width has changed.
/// </summary>
public sealed class ArrangeIconLabel : Component, IEnable, IFrame, ILateFrame
{
    public Image? Icon { get; init; }

    public Label? Label { get; init; }

    public ArrangeAlign Align { get; set; }

    /// <summary>Between the two, in units.</summary>
    public int Space { get; set; } = 5;

    public bool IconFirst { get; set; } = true;

    public bool UpdateUIOnUpdate { get; set; } = true;

    /// <summary>Total width of the last arrangement.</summary>
    public int Size { get; private set; }

    public override Phase Phase => Phase.Widget;

    public void enable() => updateUI();

    public void frame(float dt)
    {
        if (UpdateUIOnUpdate) updateUI();
    }

    public void lateFrame(float dt) => frame(dt);

    public void updateUI()
    {
        if (Icon == null || Label == null) return;
        float text = Label.PrintedWidth, icon = (int)Icon.Width, space = Space;
        var total = (int)(text + space + icon);
        if (total == Size) return;
        Size = total;
        Align.applyTo(Label);
        Align.applyTo(Icon);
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

static class Arranging
{
    /// <summary>Puts the widget's pivot on the side from which its place counts; its height stays.</summary>
    public static void applyTo(this ArrangeAlign align, Widget widget)
    {
        var side = align switch { ArrangeAlign.left => TextAlign.Left, ArrangeAlign.right => TextAlign.Right, _ => TextAlign.Center };
        widget.Pivot = widget.Pivot with { X = (float)side / 2 };
        if (widget is Label label) label.Align = side;
    }
}
