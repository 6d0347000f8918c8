using Assets.Lib.text;

namespace Assets.data.table;

/// <summary>
/// All content tables, loaded while this is constructed, in the language chosen before. Fields are named after the
/// tables' files; their rows tell what they hold.
/// </summary>
public sealed class GameTableRegistry : Singleton<GameTableRegistry>
{
    public readonly BowLevelTable d010 = new("cdb/table/d010");
    public readonly NamedTable<SkinRow> d020 = new("cdb/table/d020");
    public readonly NamedTable<SkillRow> d030 = new("cdb/table/d030");
    public readonly NamedTable<RelicRow> d040 = new("cdb/table/d040");
    public readonly NamedTable<SpellRow> d050 = new("cdb/table/d050");
    public readonly NamedTable<ArrowRow> d060 = new("cdb/table/d060");
    public readonly NamedTable<ArcherySkillRow> d070 = new("cdb/table/d070");
    public readonly NamedTable<ArrowEnchantRow> d080 = new("cdb/table/d080");
    public readonly NamedTable<MercenaryRow> d230 = new("cdb/table/d230");
    public readonly NamedTable<MonsterRow> d090 = new("cdb/table/d090");
    public readonly NamedTable<StatusEffectRow> d100 = new("cdb/table/d100");
    public readonly KeyedTable<MonsterSpawnRow> m010 = new("cdb/table/m010");
    public readonly KeyedTable<MonsterSpawnLiteRow> m011 = new("cdb/table/m011");
    public readonly NamedTable<BarrierRow> d091 = new("cdb/table/d091");
    public readonly NamedTable<SpawnGroupRow> d110 = new("cdb/table/d110");
    public readonly Table<SpawnEntryRow> l010 = new("cdb/table/l010");
    public readonly Table<SpawnEntryRow> l020 = new("cdb/table/l020");
    public readonly NamedTable<DungeonRow> d111 = new("cdb/table/d111");
    public readonly NamedTable<DungeonTierRow> d112 = new("cdb/table/d112");
    public readonly NamedTable<BuffRow> d120 = new("cdb/table/d120");
    public readonly Table<BuffPriceRow> u010 = new("cdb/table/u010");
    public readonly KeyedTable<BuffListRow> u020 = new("cdb/table/u020");
    public readonly KeyedTable<BuffSpellRow> u030 = new("cdb/table/u030");
    public readonly NamedTable<QuestRow> d130 = new("cdb/table/d130");
    public readonly NamedTable<AttendanceRow> d140 = new("cdb/table/d140");
    public readonly NamedTable<ProductRow> d150 = new("cdb/table/d150");
    public readonly KeyedTable<PackageRow> s010 = new("cdb/table/s010");
    public readonly ProductCodeTable d160 = new("cdb/table/d160");
    public readonly LeaderboardTable d170 = new("cdb/table/d170");
    public readonly NamedTable<HelpTriggerRow> d180 = new("cdb/table/d180");
    public readonly NamedTable<EntryNameRow> d200 = new("cdb/table/d200");
    public readonly StringTable<FixedStringRow> d210 = new("cdb/table/d210");
    public readonly NamedTable<NotificationRow> d220 = new("cdb/table/d220");
    public readonly NamedTable<TutorialStepRow> d190 = new("cdb/table/d190");
    public readonly KeyedTable<SoundRow> d240 = new("cdb/table/d240");
    public readonly NamedTable<CompanionRow> d250 = new("cdb/table/d250");
    public readonly NamedTable<CompanionSkillRow> d251 = new("cdb/table/d251");
    public readonly NamedTable<CompanionTraitRow> d252 = new("cdb/table/d252");
    public readonly NamedTable<EquipmentRow> d253 = new("cdb/table/d253");
    public readonly StringTable<ReportStringRow> ss010 = new("cdb/table/ss010");

    public readonly TextTableRegistry textRegistry;

    public GameTableRegistry()
    {
        textRegistry = new();
        TextTableHook.Inst.lookupFunction = textRegistry.getText;
    }
}
