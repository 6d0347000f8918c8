using Assets.Framework.res;
using Assets.game.hero;
using Assets.S.play.ui.common.order;

namespace Assets.S.play.ui.popup.spell_order_win.element;

/// <summary>A spell in its quick slot.</summary>
public sealed class Bhv : OrderTile<Spell>
{
    public override int order => Item!.quickSlot;

    protected override string? name => Item!.rowHandle.textRow?.name;

    protected override SpriteAssetHandle? picture => Item!.rowHandle.icon;

    protected override bool isLocked => Item!.isLocked;

    protected override bool isUsable => Item!.isLearned;
}
