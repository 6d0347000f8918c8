using Assets.game.arrow;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.arrow_win.list;

/// <summary>All arrows of the game. A tap chooses the one that the window shows.</summary>
public sealed class Bhv : ElementList<element.Bhv>
{
    protected override Vector2 pitch => new(0, -85);

    internal Bhv() : base(Style.choices(out var sheet)) => sheet.add(this);

    /// <summary>The object of an arrow's element, or none.</summary>
    public Node? findElementByID(int arrowId) => find(element => element.ArrowObj.kindId == arrowId)?.Node;

    public void scrollToElement(ArrowSection? arrow)
    {
        if (arrow != null) scrollToElement(find(element => element.ArrowObj == arrow));
    }

    public override void updateUI() => updateAllElementUIs();

    protected override IEnumerable<element.Bhv> createElements() => ArrowWin.arrows.arrows.Select(arrow => new element.Bhv(arrow));
}
