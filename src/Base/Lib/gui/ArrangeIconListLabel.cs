namespace Assets.Lib.gui;

/// <summary>A label with a row of icons beside it. Only the active icons take part.</summary>
public sealed class ArrangeIconListLabel : ArrangedLabel
{
    public Image[]? Icons { get; init; }

    public override void updateUI()
    {
        if (Icons == null || Label == null) return;
        var text = Label.PrintedWidth;
        var total = (int)text;
        foreach (var icon in Icons)
            if (icon.Active) total += Space + (int)icon.Width;
        if (total == Size) return;
        Size = total;
        alignPivot(Label);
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
            alignPivot(icon);
            icon.X = direction * at;
            at += (int)icon.Width + Space;
        }
        Label!.X = IconFirst ? direction * at : 0;
    }

    /// <summary>Places are middles. Halves are whole numbers, so that icons stay sharp.</summary>
    void center(float text)
    {
        var at = IconFirst ? -(Size / 2) : (int)(text - Size / 2 + Space);
        foreach (var icon in Icons!)
        {
            if (!icon.Active) continue;
            alignPivot(icon);
            var half = (int)icon.Width / 2;
            icon.X = at + half;
            at += 2 * half + Space;
        }
        Label!.X = IconFirst ? at + text / 2 : -(Size - text) / 2;
    }
}
