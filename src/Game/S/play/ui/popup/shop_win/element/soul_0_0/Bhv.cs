using Assets.game.user.shop;

namespace Assets.S.play.ui.popup.shop_win.element.soul_0_0;

/// <summary>Souls.</summary>
public sealed class Bhv(ResourcePack item, float width) : GoodsBhv(item, width, "soul", item.rowHandle.artwork3)
{
    protected override BigInt reward => ItemObj.soulsBase;
}
