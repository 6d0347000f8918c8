using Assets.game.user.shop;

namespace Assets.S.play.ui.popup.shop_win.element.gem_0;

/// <summary>Gems.</summary>
public class Bhv(ResourcePack item, float width, int bonusPerMille = 0) : GoodsBhv(item, width, "gem", item.rowHandle.artwork2, bonusPerMille)
{
    protected override BigInt reward => ItemObj.gems;
}
