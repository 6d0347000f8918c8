using Assets.data.table;
using Assets.game.local;

namespace Tests.game.tables;

public class IconTests
{
    /// <summary>Tables and drawings are made by different hands; a list must not show a hole.</summary>
    [Fact]
    public void Every_row_that_a_list_shows_has_a_picture()
    {
        using var world = new TestWorld();
        using var content = PackedContent.beside();
        world.World.Resources.Content = content;
        LanguageMgr.deviceLanguage = Language.en;
        var tables = GameTableRegistry.Inst;

        var missing = new List<string>();
        check(ResNames.skillIcons, tables.d030.rows.Select(row => row.name));
        check(ResNames.relicIcons, tables.d040.rows.Select(row => row.name));
        check(ResNames.spellIcons, tables.d050.rows.Select(row => row.name));
        check(ResNames.arrowIcons, tables.d060.rows.Select(row => row.name));
        check(ResNames.archeryIcons, tables.d070.rows.Select(row => row.name));
        check(ResNames.buffIcons, tables.d120.rows.Select(row => row.name));
        check(ResNames.equipmentIcons, tables.d253.rows.Select(row => row.name));
        check("icons/enchant_", tables.d080.rows.Select(row => row.name));
        check("icons/companion_", tables.d251.rows.Select(row => row.name));
        check("icons/trait_", tables.d252.rows.Select(row => row.name).Where(name => !name!.EndsWith("unused")));
        check(ResNames.shopImages, tables.s010.rows.SelectMany(row => new[] { row.image1, row.image2, row.image3 }).Where(name => name != ""));
        check(ResNames.questIcons, tables.d130.rows.Where(row => row.id is 1 or 2 or 3 or 301 or 303).Select(row => row.name));
        check(ResNames.questIcons,
        [
            ResNames.skinIcon, ResNames.companionIcon, ResNames.dungeonIcon, ResNames.enchantQuestIcon, ResNames.arrowQuestIcon,
            ResNames.bowQuestIcon, ResNames.energyBallQuestIcon, ResNames.townQuestIcon, ResNames.killQuestIcon,
            ResNames.reincarnationQuestIcon, ResNames.stageQuestIcon,
        ]);
        Assert.Empty(missing);

        void check(string prefix, IEnumerable<string?> names) =>
            missing.AddRange(names.Select(name => prefix + name).Where(path => content.sprite(path) == null));
    }
}
