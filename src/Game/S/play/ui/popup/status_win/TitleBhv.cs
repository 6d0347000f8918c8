using Assets.G.gui;

namespace Assets.S.play.ui.popup.status_win;

/// <summary>The title of a group of values.</summary>
public sealed class TitleBhv : ElementBhv
{
    public required TableLabel Text { get; init; }

    internal static TitleBhv layout(string icon)
    {
        var title = Style.title("", 34, 13, 17, width: width - 34);
        var root = new Widget { Width = width, Height = 28, Pivot = new(0, 1), Children = [Style.icon(icon, 13, 12, 28), title, Style.rule(0, 28, width)] };
        return root.add(new TitleBhv { Text = title.add(new TableLabel()) });
    }

    protected override void applyElement()
    {
        Text.changeTable(table, TextID);
        setHeight((int)((Widget)Node).Height);
        setVisible(true);
    }
}
