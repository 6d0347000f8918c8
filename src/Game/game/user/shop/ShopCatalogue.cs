using Assets.data.table;

namespace Assets.game.user.shop;

/// <summary>Everything that can be bought for gems or adverts, one product for each row of their table.</summary>
public sealed class ShopCatalogue : GameSection
{
    readonly List<ShopProduct> list = [];

    public ShopCatalogue(PurchaseSlotStore slots)
    {
        foreach (var row in GameTableRegistry.Inst.d150.rows)
        {
            ShopProduct? product = row.kind switch
            {
                1 => new ResourcePack(row.id, slots),
                2 => new BuffProduct(row.id, slots),
                3 => new SkinProduct(row.id, slots),
                _ => null,
            };
            if (product == null)
            {
                Log.error(1869470215, false, 0, row.id);
                continue;
            }
            list.Add(own(row.id, product));
            slots.acceptOldSlots(product);
        }
    }

    public IReadOnlyList<ShopProduct> products => list;

    public ShopSection shop => (ShopSection)parent!;

    public ShopProduct? findProduct(int id) => list.find(id, static (product, id) => product.id == id);
}
