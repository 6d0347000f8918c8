namespace Assets.Lib.gui;

/// <summary>
/// Keeps a row of icons beside a label as <see cref="ArrangeIconLabel"/> does with one. Only the active icons take part.
/// </summary>
public sealed class ArrangeIconListLabel : Component, IEnable, IFrame, ILateFrame
{
    int size;

    public Image[]? Icons { get; init; }

    public Label? Label { get; init; }

    public ArrangeAlign Align { get; set; }

    public int Space { get; set; } = 5;

    public bool IconFirst { get; set; } = true;

    public bool UpdateUIOnUpdate { get; set; } = true;

    public override Phase Phase => Phase.Widget;

    public void enable() => updateUI();

    public void frame(float dt)
    {
        if (UpdateUIOnUpdate) updateUI();
    }

    public void lateFrame(float dt) => frame(dt);

    public void updateUI()
    {
        if (Icons == null || Label == null) return;
        var text = Label.PrintedWidth;
        var total = (int)text;
        foreach (var icon in Icons)
            if (icon.Active) total += Space + (int)icon.Width;
        if (total == size) return;
        size = total;
        Align.applyTo(Label);
        if (Align == ArrangeAlign.center) center(text);
        else line(text, Align == ArrangeAlign.left ? 1 : -1);
    }

    /// <summary>Places are edges, counted away from the anchor.</summary>
    void line(float text, int direction)
    {
        var at = IconFirst ? 0 : (int)(text + Space);
        foreach (var icon in Icons!)
        {
            if (!icon.Active) continue;
            Align.applyTo(icon);
            icon.X = direction * at;
            at += (int)icon.Width + Space;
        }
        Label!.X = IconFirst ? direction * at : 0;
    }

    /// <summary>Places are middles. Halves are whole numbers, so that icons stay sharp.</summary>
    void center(float text)
    {
        var at = IconFirst ? -(size / 2) : (int)(text - size / 2 + Space);
        foreach (var icon in Icons!)
        {
            if (!icon.Active) continue;
            Align.applyTo(icon);
            var half = (int)icon.Width / 2;
            icon.X = at + half;
            at += 2 * half + Space;
        }
        Label!.X = IconFirst ? at + text / 2 : -(size - text) / 2;
    }
}
