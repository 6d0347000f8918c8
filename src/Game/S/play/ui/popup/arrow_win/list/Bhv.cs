using Assets.game.arrow;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.arrow_win.list;

/// <summary>All arrows of the game. A tap chooses the one that the window shows.</summary>
public sealed class Bhv : ElementList<element.Bhv>
{
    protected override Vector2 pitch => new(0, -85);

    internal static Bhv layout()
    {
        var view = Style.list(new(24, 102, 282, 348), start: new(141, 44));
        var root = new Node("List")
        {
            Children =
            [
                Style.sheet(new(16, 88, 312, 376)),
                Style.hollow(new(24, 101, 282, 350)),
                view,
                Style.scrollbar(view, new(311, 101, 10, 350)),
            ],
        };
        return root.add(new Bhv { View = view });
    }

    /// <summary>The object of an arrow's element, or none.</summary>
    public Node? findElementByID(int arrowId) => find(element => element.ArrowObj.kindId == arrowId)?.Node;

    public void scrollToElement(ArrowSection? arrow)
    {
        if (arrow != null) scrollToElement(find(element => element.ArrowObj == arrow));
    }

    public override void updateUI() => updateAllElementUIs();

    protected override IEnumerable<element.Bhv> createElements() => ArrowWin.arrows.arrows.Select(element.Bhv.layout);
}
