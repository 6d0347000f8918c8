using Assets.data.table;

namespace Assets.game.tables;

/// <summary>A buff, with the ways to get it.</summary>
public sealed class BuffRowHandle() : IconRowHandle<BuffRow, NameDescRow>(1635352627)
{
    const int noPrice = 2;

    public BuffRowHandle(int id) : this() => bindById(id);

    /// <summary>One for each product that gives the buff; none when there is no such product.</summary>
    public IReadOnlyList<BuffPriceRow>? levelRows { get; private set; }

    /// <summary>Its place in the window.</summary>
    public BuffListRow? extraRow { get; private set; }

    public override bool isValid => row != null && (textRow != null || row.textId == 0) && levelRows != null;

    protected override NamedTable<BuffRow> table => tables.d120;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t160;

    protected override string folder => ResNames.buffIcons;

    public BuffPriceRow? levelRow(int productId) => levelRows?.FirstOrDefault(price => price.productId == productId);

    /// <summary>Some buffs have no text.</summary>
    protected override int? textIdOf(BuffRow row) => row.textId > 0 ? row.textId : null;

    protected override void clear()
    {
        base.clear();
        levelRows = null;
        extraRow = null;
    }

    protected override void onBound(BuffRow row)
    {
        base.onBound(row);
        var prices = tables.u010.rows.Where(price => price.buffId == row.id).ToArray();
        if (prices.Length > 0) levelRows = prices;
        else report(noPrice, row.id);
        extraRow = tables.u020.findById(row.id);
    }
}
