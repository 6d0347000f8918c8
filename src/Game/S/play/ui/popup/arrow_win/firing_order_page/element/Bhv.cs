using Assets.Framework.res;
using Assets.game.arrow;
using Assets.S.play.ui.common.order;

namespace Assets.S.play.ui.popup.arrow_win.firing_order_page.element;

/// <summary>An arrow on its place in the firing order.</summary>
public sealed class Bhv : OrderTile<ArrowSection>
{
    public override int order => Item!.firingOrder;

    protected override string? name => Item!.info.textRow?.name;

    protected override SpriteAssetHandle? picture => Item!.info.icon;

    protected override bool isLocked => Item!.isLocked;

    protected override bool isUsable => Item!.hasOwnedState;
}
