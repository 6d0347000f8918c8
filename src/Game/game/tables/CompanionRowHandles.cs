using Assets.data.table;

namespace Assets.game.tables;

/// <summary>A companion.</summary>
public sealed class CompanionRowHandle() : IconRowHandle<CompanionRow, NameRow>(2038759185)
{
    string? modelCache, objectCache;

    public CompanionRowHandle(int id) : this() => bindById(id);

    /// <summary>Folder of the companion's model.</summary>
    public string? modelPath => row == null ? null : modelCache ??= ResNames.companionModels + row.name;

    public string? modelObjectPath => modelPath == null ? null : objectCache ??= modelPath + "/obj";

    protected override NamedTable<CompanionRow> table => tables.d250;

    protected override KeyedTable<NameRow> texts => tables.textRegistry.t250;

    protected override string folder => ResNames.companionImages;

    protected override string iconEnd => ResNames.imageEnd;

    protected override void clear()
    {
        base.clear();
        modelCache = objectCache = null;
    }
}

/// <summary>A piece of a companion's equipment.</summary>
public sealed class CompanionEquipRowHandle() : IconRowHandle<EquipmentRow, NameDescRow>(1972067048)
{
    public CompanionEquipRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<EquipmentRow> table => tables.d253;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t253;

    protected override string folder => ResNames.equipmentIcons;
}

/// <summary>A skill of a companion.</summary>
public sealed class CompanionSkillRowHandle() : TextRowHandle<CompanionSkillRow, NameDescRow>(1386222915)
{
    public CompanionSkillRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<CompanionSkillRow> table => tables.d251;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t251;
}

/// <summary>A trait of a companion. Several may share a text.</summary>
public sealed class TraitRowHandle() : TextRowHandle<CompanionTraitRow, NameDescRow>(608714052)
{
    public TraitRowHandle(int id) : this() => bindById(id);

    protected override NamedTable<CompanionTraitRow> table => tables.d252;

    protected override KeyedTable<NameDescRow> texts => tables.textRegistry.t252;

    protected override int? textIdOf(CompanionTraitRow row) => row.textId;

    protected override void reportNoText(CompanionTraitRow row) => report(NoText, row.id, row.textId);
}
