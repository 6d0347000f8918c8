using Assets.data.table;

namespace Assets.game.tables;

/// <summary>What the hero can learn about shooting.</summary>
public sealed class ArcherySkillRowHandle() : IconRowHandle<ArcherySkillRow, NameDescRow>(1678054892)
{
    public ArcherySkillRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<ArcherySkillRow> table => tables.d070;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t090;

    protected override string folder => ResNames.archeryIcons;
}

/// <summary>A kind of arrow.</summary>
public sealed class ArrowRowHandle() : IconRowHandle<ArrowRow, NameDescRow>(273234237)
{
    public ArrowRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<ArrowRow> table => tables.d060;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t080;

    protected override string folder => ResNames.arrowIcons;

    protected override string iconEnd => ResNames.arrowIconEnd;
}

/// <summary>An enchantment of an arrow.</summary>
public sealed class ArrowEnchantRowHandle() : TextRowHandle<ArrowEnchantRow, NameRow>(153940080)
{
    public ArrowEnchantRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<ArrowEnchantRow> table => tables.d080;

    protected override KeyedTable<NameRow> texts => tables.textRegistry.t100;

    protected override void reportNoText(ArrowEnchantRow row) => Log.error(1678054892, false, NoText, row.id);
}

/// <summary>A relic.</summary>
public sealed class RelicRowHandle() : IconRowHandle<RelicRow, NameDescRow>(921635380)
{
    public RelicRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<RelicRow> table => tables.d040;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t050;

    protected override string folder => ResNames.relicIcons;
}

/// <summary>A skill of the hero.</summary>
public sealed class SkillRowHandle() : IconRowHandle<SkillRow, NameDescRow>(1321206526)
{
    public SkillRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<SkillRow> table => tables.d030;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t040;

    protected override string folder => ResNames.skillIcons;
}

/// <summary>A spell of the hero.</summary>
public sealed class SpellRowHandle() : IconRowHandle<SpellRow, NameDescRow>(739228419)
{
    public SpellRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<SpellRow> table => tables.d050;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t060;

    protected override string folder => ResNames.spellIcons;
}
