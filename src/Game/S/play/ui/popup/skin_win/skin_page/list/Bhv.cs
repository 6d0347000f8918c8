using Assets.game.hero;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.skin_win.skin_page.list;

/// <summary>All skins side by side. A tap puts one on show.</summary>
public sealed class Bhv : ElementList<element.Bhv>
{
    protected override Vector2 pitch => new(145, 0);

    internal Bhv() : base(new() { Horizontal = true, Box = new(25, 324, 750, 132), Start = new(75, 66) }) =>
        new Node("List") { Children = [Style.hollow(new(24, 323, 752, 134)), View] }.add(this);

    public void scrollToElement(SkinSection? skin)
    {
        if (skin != null) scrollToElement(find(element => element.SkinObj == skin));
    }

    public override void updateUI() => updateAllElementUIs();

    protected override IEnumerable<element.Bhv> createElements() => SkinWin.skins.skins.Select(skin => new element.Bhv(skin));
}
