using System.Text;
using Assets.data.table;
using Assets.game.local;
using Assets.Lib.text;

namespace Tests.data.table;

public class TableTests
{
    // Three rows of arrows, written byte for byte: columns in any order, one twice, one row with the number alone.
    static readonly Action<BinaryWriter>[] arrows =
    [
        w => { cell(w, 2, "steel"); cell(w, 1, 7); cell(w, 5, 4); cell(w, 5, int.MinValue); w.Write(3); w.Write(long.MaxValue); w.Write(0); },
        w => { cell(w, 1, 8); w.Write(99); },
        w => { cell(w, 2, new string('ü', 100)); w.Write(-1); },
    ];

    [Fact]
    public void A_packed_table_is_read()
    {
        using var world = new TestWorld();
        var table = new TestTables().addPacked("cdb/table/d060", pack(arrows)).load().d060;

        Assert.Equal(3, table.rows.Length);
        var first = table.findById(7)!;
        Assert.Same(first, table.findByName("steel"));
        Assert.Equal((long.MaxValue, 1, int.MinValue, 1, 1, 1000),
            (first.baseDamage, first.firingCycleMin, first.firingCycleMax, first.column6, first.stack, first.coefficient));
        Assert.Equal(1, table.findById(8)!.baseDamage);
        Assert.Equal(new string('ü', 100), table.findById(0)!.name);
        Assert.Null(table.findById(9));
    }

    [Fact]
    public void Wrong_check_values_are_reported_and_the_rows_stay()
    {
        using var world = new TestWorld();
        world.expectErrors();
        var plain = plainBytes(arrows);
        plain[^(4 * 4)] ^= 1;
        plain[^1] ^= 1;
        var tables = new TestTables().addPacked("cdb/table/d060", encrypt(plain)).load();
        Assert.Equal(2, world.Errors.Count);
        Assert.All(world.Errors, line => Assert.Contains("d060", line));
        Assert.Equal(3, tables.d060.rows.Length);
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("cut")]
    [InlineData("other password")]
    [InlineData("double id")]
    [InlineData("double name")]
    public void A_table_that_cannot_be_read_names_itself(string fault)
    {
        using var world = new TestWorld();
        world.expectErrors();
        var whole = plainBytes(arrows);
        var bytes = fault switch
        {
            "missing" => null,
            "cut" => encrypt(whole[..80]),
            "other password" => whole[..^(whole.Length % 16)],
            "double id" => pack([w => { cell(w, 1, 8); cell(w, 2, "a"); w.Write(0); }, arrows[1]]),
            _ => pack([arrows[0], w => { cell(w, 2, "steel"); w.Write(0); }]),
        };
        var tables = new TestTables().addPacked("cdb/table/d060", bytes);
        Assert.Contains("cdb/table/d060", Assert.Throws<InvalidDataException>(tables.load).Message);
        Assert.Equal(fault.StartsWith("double") ? 1 : 0, world.Errors.Count);
    }

    [Theory]
    [InlineData(Language.kr, "가", "나")]
    [InlineData(Language.jp, "A", "び")]
    [InlineData(Language.en, "A", "B")]
    public void Texts_come_in_the_current_language_or_else_in_English(Language language, string first, string second)
    {
        using var world = new TestWorld();
        LanguageMgr.deviceLanguage = language;
        var help = new TestTables().addText("t180", """
            id | categoryId | name.kr | name.en | name.jp | desc.en | desc.kr
            1  | 3          | 가      | A       |         | A       |
            2  |            | 나      | B       | び      |         |
            """).load().textRegistry;

        Assert.Equal(first, help.getText("help.title", 1));
        Assert.Equal("A", help.getText("help.desc", 1));
        Assert.Equal(second, help.getText("help.title", 2));
        Assert.Equal("", help.getText("help.desc", 2));
        Assert.Null(help.getText("help.desc", 3));
    }

    [Fact]
    public void Texts_that_do_not_exist_are_collected()
    {
        using var world = new TestWorld();
        var texts = new TestTables().addText("u160", "id | en\n1 | Town").load().textRegistry;
        var missing = new List<string>();
        TextTable.Missing = missing;
        Assert.Equal("Town", texts.getText("ui.town", 1));
        Assert.All([texts.getText("ui.town", 2), texts.getText("ui.twon", 1), texts.getText("", 0), texts.u160.getText(3)], Assert.Null);
        Assert.Equal(["ui.town has no text 2.", "ui.twon has no text 1.", "cdb/text/table/u160 has no text 3."], missing);
    }

    [Fact]
    public void A_change_of_language_reaches_every_text_table_and_no_other()
    {
        using var world = new TestWorld();
        var source = new TestTables().add("d060", "id\n1");
        foreach (var schema in TableSchema.all().Where(schema => schema.resource.StartsWith("cdb/text/")))
        {
            var text = schema.columns.Count(column => column.kind == CellKind.localized) == 1 ? "" : "name.";
            source.addText(schema.resource[^4..], $"id | {text}en | {text}kr\n1 | yes | 예");
        }
        var tables = source.load();
        var arrow = tables.d060.rows[0];
        var named = new[]
        {
            "global", "g", "in_game", "ui", "ui.error", "ui.title", "ui.load_user", "ui.quit", "ui.play", "ui.notice", "ui.status",
            "ui.arrow", "ui.bow", "ui.hero_spell", "ui.skill", "ui.hero_skin", "ui.reincar", "ui.offline_gold", "ui.town", "ui.quest",
            "ui.attendance_check", "ui.shop", "ui.buff", "ui.tutorial", "ui.dungeon", "ui.party", "ui.companion", "log", "log.error", "help.title",
        };
        Assert.All(named, name => Assert.Equal("yes", TextTableHook.Inst.lookup(name, 1)));
        Assert.Null(TextTableHook.Inst.lookup("Global", 1));

        LanguageMgr.Inst.changeLanguage(Language.kr);
        Assert.All(named, name => Assert.Equal("예", TextTableHook.Inst.lookup(name, 1)));
        Assert.Equal(("예", "예"), (tables.textRegistry.t253.findById(1)!.name, tables.textRegistry.t110.findById(1)!.desc));
        Assert.Same(arrow, tables.d060.rows[0]);
    }

    [Fact]
    public void Rows_are_searched_in_the_order_of_the_file()
    {
        using var world = new TestWorld();
        var tables = new TestTables()
            .add("d010", "id | name | level\n1 | a | 1\n2 | b | 5\n3 | c | 5")
            .add("d210", "name | text | id\nskills | icons/skill/ | 442132692").load();
        Assert.Equal((5, 2), (tables.d010.highestLevel, tables.d010.findByLevel(5)!.id));
        Assert.Null(tables.d010.findByLevel(3));
        Assert.Equal("icons/skill/", ResNames.skillIcons);
        Assert.Equal("", ResNames.relicIcons);
    }

    static void cell(BinaryWriter writer, int column, int value)
    {
        writer.Write(column);
        writer.Write(value);
    }

    static void cell(BinaryWriter writer, int column, string value)
    {
        writer.Write(column);
        writer.Write(value);
    }

    static byte[] pack(Action<BinaryWriter>[] rows) => encrypt(plainBytes(rows));

    static byte[] plainBytes(Action<BinaryWriter>[] rows)
    {
        var stream = new MemoryStream();
        var writer = new BinaryWriter(stream, Encoding.UTF8);
        writer.Write(rows.Length);
        foreach (var row in rows) row(writer);
        for (var i = 0; i < TableFormat.checkValues; i++) writer.Write(TableFormat.checkValue(i));
        return stream.ToArray();
    }

    static byte[] encrypt(byte[] plain)
    {
        using var cipher = TableFormat.makeCipher();
        return cipher.EncryptCbc(plain, cipher.IV, cipher.Padding);
    }
}
