using Assets.game.user.shop;

namespace Assets.S.play.ui.popup.shop_win.element.gem_1;

/// <summary>Gems, and more of them than usual.</summary>
public sealed class Bhv(ResourcePack item, float width) : gem_0.Bhv(item, width, item.gemBonusPerMille)
{
    protected override BigInt bonus => ItemObj.gemBonus;
}
