using Assets.data.table;

namespace Assets.game.tables;

/// <summary>A product of the shop. A pack of goods has a row of its contents.</summary>
public sealed class ProductRowHandle() : TextRowHandle<ProductRow, NameDescRow>(820985747)
{
    const int packKind = 1;
    const int noContents = 1;

    public ProductRowHandle(int id) : this() => bindById(id);

    public int rowId => row!.id;

    /// <summary>None for a product that is no pack.</summary>
    public PackageRow? storeRow { get; private set; }

    protected override NamedTable<ProductRow> table => tables.d150;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t130;

    protected override void clear()
    {
        base.clear();
        storeRow = null;
    }

    protected override void onBound(ProductRow row)
    {
        base.onBound(row);
        if (row.kind != packKind) return;
        storeRow = tables.s010.findById(row.id);
        if (storeRow == null) report(noContents, row.id);
    }

    /// <summary>A product without words is fine: what it sells has its own.</summary>
    protected override void reportNoText(int textId) { }
}
