using Assets.data.table;
using Assets.Framework.res;
using Assets.G.dynamic_asset;

namespace Assets.S.play.ui.popup.shop_win;

/// <summary>Shows the shop's picture that is named like its object.</summary>
public sealed class DynamicAsset_ShopItemIconBhv : Component, IEnable
{
    SpriteAssetHandle? picture;

    void IEnable.enable() => get<UI2DSpriteBhv>()!.Asset = picture ??= new(ResNames.shopImages + Node.Name);
}
