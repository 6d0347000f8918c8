using Assets.game.stage;
using Assets.game.tables;
using Assets.game.user;
using Assets.game.user.shop;

namespace Assets.game.hero;

public sealed class SkinRecord : Data
{
    public SkinRecord() => owned = declareInt(1);

    public Saved<int> owned { get; }
}

/// <summary>
/// Clothes of the hero. Those of tier 0 are always his, those of tier 1 are earned, the others come from the shop, alone
/// or in a package.
/// </summary>
public sealed class SkinSection : GameSection
{
    /// <summary>Of skins that are earned and never bought.</summary>
    internal const int EarnedTier = 1;

    const int noProduct = 12440062;

    // Earned by filling the first calendar, by the floors of the roulette dungeon, and by stages.
    const int calendarSkin = 101, calendar = 1;
    const int dungeonSkin = 102, dungeonFloor = 50;
    const int stageSkin = 103, stage = 1000;

    readonly SkinRecord record;
    readonly SkinBuyCommand buyCommand = new();
    readonly List<ResourcePack> packages = [];

    public SkinSection(int id)
    {
        record = createData<SkinRecord>();
        row = new(id);
    }

    public event Action<SkinSection>? ownershipChanged;

    public SkinRowHandle row { get; }

    /// <summary>What sells the skin alone.</summary>
    public SkinProduct? product { get; private set; }

    public int tier => row.boundRow.tier;

    public bool isOwned => record.owned.value == 1;

    public bool isNotOwned => record.owned.value == 0;

    /// <summary>None for skins that are not earned.</summary>
    public UnlockCondition? unlockCondition { get; private set; }

    public bool isLocked => unlockCondition is { isLocked: true };

    public bool canSelect => !isLocked && isOwned;

    public bool isSelected => collection.selected == this;

    public int buyCheck => buyCommand.check(product);

    public bool canBuy => buyCheck == ResultCode.Success;

    SkinCollectionSection collection => (SkinCollectionSection)parent!;

    public bool select() => collection.select(getKey());

    public bool buy(ResultCallback? callback) => buyCommand.run(this, callback);

    public void refreshOwnership()
    {
        var owned = tier switch
        {
            0 => true,
            EarnedTier => unlockCondition == null ? isOwned : !unlockCondition.isLocked,
            _ => product is { isBought: true } || packages.Exists(package => package.skinBought),
        };
        if (owned == isOwned) return;
        record.owned.value = owned ? 1 : 0;
        ownershipChanged?.Invoke(this);
        collection.onSkinOwnershipChanged(this);
    }

    /// <summary>The package contains this skin.</summary>
    public void addPackage(ResourcePack package)
    {
        if (!packages.Contains(package)) packages.Add(package);
    }

    public void loadModel() => row.loadSkinDefinition();

    public void releaseModel() => row.releaseSkinDefinition();

    protected override void onBuild()
    {
        base.onBuild();
        if (tier != EarnedTier) return;
        switch (getKey())
        {
            case calendarSkin:
                unlockCondition = new UnlockCondition(this).requireItem(calendar);
                break;
            case dungeonSkin:
                unlockCondition = new UnlockCondition(this).requireDungeonProgress(dungeonFloor);
                if (root.stage.dungeonList.dungeonById(RouletteDungeonSection.Id) is { } mine) mine.newBestLevel += _ => refreshOwnership();
                break;
            case stageSkin:
                unlockCondition = new UnlockCondition(this).requireStage(stage);
                root.stage.stageProgress.bestStageChanged += _ => refreshOwnership();
                break;
        }
    }

    protected override void onStart()
    {
        base.onStart();
        bindProduct();
        refreshOwnership();
    }

    protected override void onVerify() => expectEqual(record.owned.value, tier == 0 ? 1 : 0);

    void bindProduct()
    {
        if (row.boundRow.productId is >= 1 and var id)
        {
            product = root.shop.catalogue.findProduct(id) as SkinProduct;
            if (product != null) product.setSkin(this);
            else Log.error(noProduct, false, 0, id);
        }
        else if (tier > EarnedTier) Log.error(noProduct, false, 1, row.boundRow.name, tier);
    }
}

/// <summary>Buys the skin's product in the shop.</summary>
public sealed class SkinBuyCommand : CheckedQuery
{
    public int check(SkinProduct? product) => product?.status ?? RefusalCode.NoProduct;

    public bool run(SkinSection skin, ResultCallback? callback)
    {
        skin.refreshOwnership();
        if (!start(callback, check(skin.product))) return false;
        return skin.product!.buy() ? succeed() : fault(11020001);
    }
}
