using Assets.G.gui;

namespace Assets.S.play.ui.popup.status_win;

/// <summary>The title of a group of values.</summary>
public sealed class TitleBhv : ElementBhv
{
    internal TitleBhv(string icon)
    {
        var title = Style.title("", 34, 13, 17, width: width - 34);
        Text = title.add(new TableLabel());
        new Widget { Width = width, Height = 28, Pivot = new(0, 1), Children = [Style.icon(icon, 13, 12, 28), title, Style.rule(0, 28, width)] }.add(this);
    }

    public TableLabel Text { get; }

    protected override void applyElement()
    {
        Text.changeTable(table, TextID);
        setHeight((int)((Widget)Node).Height);
        setVisible(true);
    }
}
