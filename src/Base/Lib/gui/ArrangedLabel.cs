namespace Assets.Lib.gui;

public enum ArrangeAlign { center, left, right }

/// <summary>
/// Base of what keeps pictures beside a label whose width changes with its text, anchored on the object. It acts only
/// when the total width has changed.
/// </summary>
public abstract class ArrangedLabel : Component, IEnable, IFrame, ILateFrame
{
    public Label? Label { get; init; }

    public ArrangeAlign Align { get; set; }

    /// <summary>Between two parts, in units.</summary>
    public int Space { get; set; } = 5;

    public bool IconFirst { get; set; } = true;

    public bool UpdateUIOnUpdate { get; set; } = true;

    /// <summary>Total width of the last arrangement.</summary>
    public int Size { get; protected set; }

    public override Phase Phase => Phase.Widget;

    public void enable() => updateUI();

    public void frame(float dt)
    {
        if (UpdateUIOnUpdate) updateUI();
    }

    public void lateFrame(float dt) => frame(dt);

    public abstract void updateUI();

    /// <summary>Puts the widget's pivot on the side from which its place counts; its height stays.</summary>
    protected void alignPivot(Widget widget)
    {
        var side = Align switch { ArrangeAlign.left => TextAlign.Left, ArrangeAlign.right => TextAlign.Right, _ => TextAlign.Center };
        widget.Pivot = widget.Pivot with { X = (float)side / 2 };
        if (widget is Label label) label.Align = side;
    }
}
