using Assets.data.table;
using Assets.Framework.res;

namespace Assets.game.tables;

/// <summary>A product of the shop. A pack of goods has a row of its contents.</summary>
public sealed class ProductRowHandle() : TextRowHandle<ProductRow, NameDescRow>(820985747)
{
    const int packKind = 1;
    const int noContents = 1;

    public ProductRowHandle(int id) : this() => bindById(id);

    /// <summary>None for a product that is no pack.</summary>
    public PackageRow? storeRow { get; private set; }

    // Pictures of the gold, the gems and the souls of a pack; none for what it doesn't hold.
    public SpriteAssetHandle? artwork1 { get; private set; }
    public SpriteAssetHandle? artwork2 { get; private set; }
    public SpriteAssetHandle? artwork3 { get; private set; }

    protected override NamedTable<ProductRow> table => tables.d150;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t130;

    protected override void clear()
    {
        base.clear();
        storeRow = null;
        artwork1 = artwork2 = artwork3 = null;
    }

    protected override void onBound(ProductRow row)
    {
        base.onBound(row);
        if (row.kind != packKind) return;
        storeRow = tables.s010.findById(row.id);
        if (storeRow == null)
        {
            report(noContents, row.id);
            return;
        }
        artwork1 = picture(storeRow.image1);
        artwork2 = picture(storeRow.image2);
        artwork3 = picture(storeRow.image3);
    }

    /// <summary>A product without words is fine: what it sells has its own.</summary>
    protected override void reportNoText(ProductRow row) { }

    static SpriteAssetHandle? picture(string name) => name.Length == 0 ? null : new(ResNames.shopImages + name);
}
