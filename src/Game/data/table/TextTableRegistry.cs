namespace Assets.data.table;

/// <summary>The tables with everything that the player reads, in the current language.</summary>
public sealed class TextTableRegistry
{
    public readonly GlobalTextTable t010 = new("cdb/text/table/t010");              // everywhere
    public readonly TextTable t020 = new("cdb/text/table/t020");                    // the stage
    public readonly TextTable u010 = new("cdb/text/table/u010");                    // dialogs
    public readonly TextTable u020 = new("cdb/text/table/u020");                    // error
    public readonly TextTable u030 = new("cdb/text/table/u030");                    // title
    public readonly TextTable u040 = new("cdb/text/table/u040");                    // load user
    public readonly TextTable u050 = new("cdb/text/table/u050");                    // quit
    public readonly TextTable u060 = new("cdb/text/table/u060");                    // play
    public readonly TextTable u070 = new("cdb/text/table/u070");                    // notice
    public readonly TextTable u080 = new("cdb/text/table/u080");                    // status
    public readonly TextTable u090 = new("cdb/text/table/u090");                    // arrow
    public readonly TextTable u100 = new("cdb/text/table/u100");                    // bow
    public readonly TextTable u110 = new("cdb/text/table/u110");                    // hero spell
    public readonly TextTable u120 = new("cdb/text/table/u120");                    // skill
    public readonly TextTable u130 = new("cdb/text/table/u130");                    // hero skin
    public readonly TextTable u140 = new("cdb/text/table/u140");                    // reincar
    public readonly TextTable u150 = new("cdb/text/table/u150");                    // offline gold
    public readonly TextTable u160 = new("cdb/text/table/u160");                    // town
    public readonly TextTable u170 = new("cdb/text/table/u170");                    // quest
    public readonly TextTable u180 = new("cdb/text/table/u180");                    // attendance check
    public readonly TextTable u190 = new("cdb/text/table/u190");                    // shop
    public readonly TextTable u200 = new("cdb/text/table/u200");                    // buff
    public readonly TextTable u210 = new("cdb/text/table/u210");                    // tutorial
    public readonly TextTable u220 = new("cdb/text/table/u220");                    // dungeon
    public readonly TextTable u230 = new("cdb/text/table/u230");                    // party
    public readonly TextTable u240 = new("cdb/text/table/u240");                    // companion
    public readonly KeyedTable<SkinNameRow> t030 = new("cdb/text/table/t030");      // skins
    public readonly KeyedTable<NameDescRow> t040 = new("cdb/text/table/t040");      // skills
    public readonly KeyedTable<NameDescRow> t050 = new("cdb/text/table/t050");      // relics
    public readonly KeyedTable<NameDescRow> t060 = new("cdb/text/table/t060");      // spells
    public readonly KeyedTable<NameRow> t070 = new("cdb/text/table/t070");          // levels of the bow
    public readonly KeyedTable<NameDescRow> t080 = new("cdb/text/table/t080");      // arrows
    public readonly KeyedTable<NameDescRow> t090 = new("cdb/text/table/t090");      // archery skills
    public readonly KeyedTable<NameRow> t100 = new("cdb/text/table/t100");          // enchantments
    public readonly KeyedTable<NameRow> t140 = new("cdb/text/table/t140");          // monsters
    public readonly KeyedTable<NameRow> t150 = new("cdb/text/table/t150");          // spells of monsters
    public readonly KeyedTable<DescRow> t110 = new("cdb/text/table/t110");          // quests
    public readonly KeyedTable<NameDescRow> t130 = new("cdb/text/table/t130");      // products
    public readonly KeyedTable<NameDescRow> t160 = new("cdb/text/table/t160");      // buffs
    public readonly KeyedTable<HelpEntryRow> t180 = new("cdb/text/table/t180");     // help
    public readonly KeyedTable<HelpCategoryRow> t170 = new("cdb/text/table/t170");  // chapters of the help
    public readonly TextTable t190 = new("cdb/text/table/t190");                    // reasons for errors
    public readonly KeyedTable<NameRow> t200 = new("cdb/text/table/t200");          // leaderboards
    public readonly KeyedTable<NameDescRow> t230 = new("cdb/text/table/t230");      // notifications
    public readonly KeyedTable<NameDescRow> t240 = new("cdb/text/table/t240");      // dungeons
    public readonly TextTable t241 = new("cdb/text/table/t241");                    // prizes of the dungeons
    public readonly KeyedTable<NameRow> t250 = new("cdb/text/table/t250");          // companions
    public readonly KeyedTable<NameDescRow> t251 = new("cdb/text/table/t251");      // skills of companions
    public readonly KeyedTable<NameDescRow> t252 = new("cdb/text/table/t252");      // traits of companions
    public readonly KeyedTable<NameDescRow> t253 = new("cdb/text/table/t253");      // equipment of companions
    public readonly TextTable t210 = new("cdb/text/table/t210");                    // log
    public readonly TextTable t220 = new("cdb/text/table/t220");                    // errors in the log

    readonly Table[] all;

    internal TextTableRegistry() => all =
    [
        t010, t020, u010, u020, u030, u040, u050, u060, u070, u080, u090, u100, u110, u120, u130, u140, u150, u160,
        u170, u180, u190, u200, u210, u220, u230, u240, t030, t040, t050, t060, t070, t080, t090, t100, t140, t150,
        t110, t130, t160, t180, t170, t190, t200, t230, t240, t241, t250, t251, t252, t253, t210, t220,
    ];

    /// <summary>Reads all texts anew after a change of language. Rows taken before keep the old one.</summary>
    public void reloadAll()
    {
        foreach (var table in all) table.reload();
    }

    /// <summary>A text by its table's name in templates and layouts; none when there is no such table or row.</summary>
    public string? getText(string? tableName, int id)
    {
        var text = tableName switch
        {
            "help.title" => t180.findById(id)?.name,
            "help.desc" => t180.findById(id)?.desc,
            _ => findTable(tableName)?.findById(id)?.text,
        };
        // A label that waits for its text names no table.
        if (text == null && tableName != "") TextTable.Missing?.Add($"{tableName} has no text {id}.");
        return text;
    }

    TextTable? findTable(string? name) => name switch
    {
        "global" or "g" => t010,
        "in_game" => t020,
        "ui" => u010,
        "ui.error" => u020,
        "ui.title" => u030,
        "ui.load_user" => u040,
        "ui.quit" => u050,
        "ui.play" => u060,
        "ui.notice" => u070,
        "ui.status" => u080,
        "ui.arrow" => u090,
        "ui.bow" => u100,
        "ui.hero_spell" => u110,
        "ui.skill" => u120,
        "ui.hero_skin" => u130,
        "ui.reincar" => u140,
        "ui.offline_gold" => u150,
        "ui.town" => u160,
        "ui.quest" => u170,
        "ui.attendance_check" => u180,
        "ui.shop" => u190,
        "ui.buff" => u200,
        "ui.tutorial" => u210,
        "ui.dungeon" => u220,
        "ui.party" => u230,
        "ui.companion" => u240,
        "log" => t210,
        "log.error" => t220,
        _ => null,
    };
}
