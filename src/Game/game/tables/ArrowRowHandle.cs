using Assets.data.table;

namespace Assets.game.tables;

/// <summary>A kind of arrow.</summary>
public sealed class ArrowRowHandle() : TextRowHandle<ArrowRow, NameDescRow>(273234237)
{
    public ArrowRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<ArrowRow> table => tables.d060;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t080;
}
