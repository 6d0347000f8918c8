using Assets.data.table;

namespace Assets.game.tables;

/// <summary>A barrier of the enemy.</summary>
public sealed class BarrierRowHandle() : RowHandle<BarrierRow>(1380384909)
{
    public BarrierRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<BarrierRow> table => tables.d091;
}

/// <summary>A mercenary.</summary>
public sealed class MercenaryRowHandle() : RowHandle<MercenaryRow>(2061133893)
{
    public MercenaryRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<MercenaryRow> table => tables.d230;
}

/// <summary>A spell of monsters.</summary>
public sealed class MonsterSpellRowHandle() : TextRowHandle<StatusEffectRow, NameRow>(773278917)
{
    public MonsterSpellRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<StatusEffectRow> table => tables.d100;

    protected override KeyedTable<NameRow> texts => tables.textRegistry.t150;
}

