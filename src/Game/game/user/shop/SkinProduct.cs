using Assets.game.hero;

namespace Assets.game.user.shop;

/// <summary>One skin. It puts itself here and asks whether it was bought.</summary>
public sealed class SkinProduct : ShopProduct
{
    SkinSection? skin;

    public SkinProduct(int id, PurchaseSlotStore slots) : base(id, slots)
    {
        createSlots(1);
        markAnnounced();
    }

    public bool isBought => boughtCount > 0;

    public override int status => statusOf(skin) is not ResultCode.Success and var refusal ? refusal : base.status;

    public override bool isSoldOut => isBought || skin is { isOwned: true };

    /// <summary>1 for a skin that may be sold to the player.</summary>
    public static int statusOf(SkinSection? skin) =>
        skin == null ? RefusalCode.Missing
        : skin.isLocked ? RefusalCode.Locked
        : skin.isOwned ? RefusalCode.OwnedAlready
        : skin.isNotOwned ? ResultCode.Success
        : RefusalCode.WrongState;

    public SkinProduct setSkin(SkinSection skin)
    {
        this.skin = skin;
        return this;
    }

    public override void refresh()
    {
        base.refresh();
        skin?.refreshOwnership();
    }

    protected override void slotsChanged()
    {
        base.slotsChanged();
        skin?.refreshOwnership();
    }

    protected override void grant()
    {
        if (skin == null) return;
        skin.refreshOwnership();
        shop.announceSkin(skin.getKey());
    }
}
