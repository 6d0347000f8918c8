using Assets.game.user.shop;

namespace Assets.S.play.ui.popup.shop_win.element.gold_0;

/// <summary>Gold.</summary>
public class Bhv(ResourcePack item, float width, int bonusPerMille = 0) : GoodsBhv(item, width, "gold", item.rowHandle.artwork1, bonusPerMille)
{
    protected override BigInt reward => ItemObj.goldBase;
}
