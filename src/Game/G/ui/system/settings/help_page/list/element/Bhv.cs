using HelpViewBhv = Assets.G.ui.system.common.help_view.Bhv;

namespace Assets.G.ui.system.settings.help_page.list.element;

/// <summary>An entry in the list of the help, as high as what it says.</summary>
public sealed class Bhv : HelpViewBhv
{
    const float width = 278, edge = 14;

    public Bhv() : base(
        Style.title("", width / 2, 30, 15, align: TextAlign.Center, width: width - 2 * edge),
        Style.paragraph("", new(edge, 60, width - 2 * edge, 0)))
    {
        var card = Style.row(new(6, 5, width, 100), TitleText, Image, DescText);
        card.Pivot = Image.Pivot = DescText.Pivot = new(0.5f, 1);
        card.add(this);
    }

    public float Height => card.Height;

    Widget card => (Widget)Node;

    protected override void arrange()
    {
        var y = -60f;
        if (Image is { Active: true, Sprite: not null })
        {
            Image.LocalPosition = new(0, y, 0);
            y = -Image.Height - 80;
        }
        DescText.LocalPosition = new(0, y, 0);
        card.Height = DescText.Height - y + 15;
    }
}
