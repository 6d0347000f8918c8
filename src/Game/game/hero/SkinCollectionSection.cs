using Assets.data.table;
using Assets.game.user;

namespace Assets.game.hero;

public sealed class SkinCollectionRecord : Data
{
    public SkinCollectionRecord() => selectedSkin = declareInt(1);

    public Saved<int> selectedSkin { get; }
}

/// <summary>What the hero can wear, one skin for each row of their table, and which he wears.</summary>
public sealed class SkinCollectionSection : GameSection
{
    /// <summary>Everybody owns this one.</summary>
    public const int FirstSkin = 1;

    readonly SkinCollectionRecord record;
    readonly List<SkinSection> list = [];

    public SkinCollectionSection()
    {
        record = createData<SkinCollectionRecord>();
        foreach (var row in GameTableRegistry.Inst.d020.rows) list.Add(own(row.id, new SkinSection(row.id)));
        bonus = own(10001, new SkinBonusSection());
        record.selectedSkin.value = FirstSkin;
    }

    /// <summary>The hero wears another skin.</summary>
    public event Action<SkinSection>? selectedChanged;

    /// <summary>A skin was gained or lost.</summary>
    public event Action<SkinSection>? ownershipChanged;

    public IReadOnlyList<SkinSection> skins => list;

    /// <summary>None only when the saved one can't be worn any more.</summary>
    public SkinSection? selected { get; private set; }

    public SkinBonusSection bonus { get; }

    public SkinSection? findSkin(int id) => list.find(id, static (skin, id) => skin.getKey() == id);

    public bool hasOwnedSkinOfTier(int tier) => list.Exists(skin => skin.isOwned && skin.tier >= tier);

    /// <summary>False when he wears it already or can't.</summary>
    public bool select(int id)
    {
        if (selected?.getKey() == id || findSkin(id) is not { canSelect: true } next) return false;
        selected?.releaseModel();
        selected = next;
        next.loadModel();
        record.selectedSkin.value = id;
        selectedChanged?.Invoke(next);
        return true;
    }

    public void refresh() => bonus.recompute();

    internal void onSkinOwnershipChanged(SkinSection skin)
    {
        bonus.recompute();
        ownershipChanged?.Invoke(skin);
        if (selected is { canSelect: false }) select(FirstSkin);
    }

    protected override void onStartChildren()
    {
        base.onStartChildren();
        select(record.selectedSkin.value);
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        foreach (var skin in list) skin.refreshOwnership();
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        select(record.selectedSkin.value);
    }
}
