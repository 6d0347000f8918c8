using Assets.data.table;
using Assets.game.hero;

namespace Assets.game.user.shop;

/// <summary>
/// Gold, gems, souls and a skin in any mixture. Gold and souls follow the best stage, so that a pack is worth its
/// price at any time.
/// </summary>
public sealed class ResourcePack : ShopProduct
{
    const int noSkin = 1658799110;

    readonly PackageRow contents;

    public ResourcePack(int id, PurchaseSlotStore slots) : base(id, slots)
    {
        contents = rowHandle.storeRow ?? new();
        if (contents.countLimit > 0) createSlots(contents.countLimit);
        markAnnounced();
    }

    /// <summary>None in a pack without one.</summary>
    public SkinSection? skin { get; private set; }

    public int skinId => contents.skinId;

    /// <summary>In units of the player's income, as <see cref="soulUnits"/>.</summary>
    public int goldUnits => contents.goldUnits;

    public int gems => contents.gems;

    public int soulUnits => contents.soulUnits;

    // What comes on top, in thousandths.
    public int goldBonusPerMille => contents.goldBonus;
    public int gemBonusPerMille => contents.gemBonus;
    public int soulBonusPerMille => contents.soulBonus;

    // Amounts that the player gets now.
    public BigInt goldBase { get; private set; }
    public BigInt goldBonus { get; private set; }
    public BigInt goldTotal => goldBase + goldBonus;
    public int gemBonus => RateMath.mulPerMille(gems, gemBonusPerMille);
    public BigInt soulsBase { get; private set; }
    public BigInt soulsBonus { get; private set; }
    public BigInt soulsTotal => soulsBase + soulsBonus;

    /// <summary>How often it can be bought, if it has slots.</summary>
    public int purchaseLimit => skinId > 0 ? 1 : contents.shownCount;

    public int remaining => Math.Max(0, purchaseLimit - boughtCount);

    /// <summary>Kinds of goods in it.</summary>
    public int rewardCount => (soulUnits > 0 ? 1 : 0) + (gems > 0 ? 1 : 0) + (goldUnits > 0 ? 1 : 0) + (skinId > 0 ? 1 : 0);

    public bool skinBought => skinId > 0 && boughtCount > 0;

    public override int status =>
        skinId > 0 && SkinProduct.statusOf(skin) is not ResultCode.Success and var refusal ? refusal
        : soulUnits > 0 && root.reincarnation.reincarnationCount <= 0 ? RefusalCode.ReincarnationNeeded
        : base.status;

    public override bool isSoldOut =>
        hasSlots && (skinBought || skin is { isOwned: true } || boughtCount >= purchaseLimit);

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
        recompute();
        if (BigInt.isPositive(goldBase)) shop.grantGold(goldTotal);
        if (gems + gemBonus is > 0 and var count) shop.grantGems(count);
        if (BigInt.isPositive(soulsBase)) shop.grantSouls(soulsTotal);
        if (skinId <= 0) return;
        skin?.refreshOwnership();
        shop.announceSkin(skinId);
    }

    protected override void onStart()
    {
        base.onStart();
        if (skinId > 0) findSkin();
        var stats = root.hero.statsView;
        root.stage.stageProgress.bestStageChanged += _ => recompute();
        stats.goldGainBonus.changed += _ => recomputeGold();
        stats.goldGainMultiplier.changed += _ => recomputeGold();
        stats.soulGainBonus.changed += _ => recomputeSouls();
        stats.soulGainMultiplier.changed += _ => recomputeSouls();
        recompute();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        recompute();
    }

    void findSkin()
    {
        skin = root.hero.skins.findSkin(skinId);
        if (skin != null) skin.addPackage(this);
        else Log.error(noSkin, false, 0, skinId);
    }

    void recompute()
    {
        recomputeGold();
        recomputeSouls();
    }

    void recomputeGold()
    {
        goldBase = root.rewardScaler.goldFor(goldUnits);
        goldBonus = RateMath.mulPerMille(goldBase, goldBonusPerMille);
    }

    void recomputeSouls()
    {
        soulsBase = root.rewardScaler.soulsFor(soulUnits);
        soulsBonus = RateMath.mulPerMille(soulsBase, soulBonusPerMille);
    }
}
