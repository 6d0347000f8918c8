using Assets.game.user.shop;

namespace Assets.S.play.ui.popup.shop_win.element.gold_1;

/// <summary>Gold, and more of it than usual.</summary>
public sealed class Bhv(ResourcePack item, float width) : gold_0.Bhv(item, width, item.goldBonusPerMille)
{
    protected override BigInt bonus => ItemObj.goldBonus;
}
