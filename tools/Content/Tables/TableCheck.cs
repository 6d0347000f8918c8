/*
 * Compares the parsed tables with each other, with the placeholder list and with the set of
 * drawings, and files each mismatch in the shared error list under its table and line. Control
 * starts in run: the ids of the tables are gathered first, since references are looked up among
 * them, and then come texts, pictures and the shop. Nothing is returned, so the caller learns the
 * outcome from the error list.
 */
using Assets.data.table;

namespace Content.Tables;

/// <summary>Finds what no single table shows: double ids, references to rows that don't exist, things without a text or a picture.</summary>
sealed class TableCheck(IReadOnlyList<TableFile> tables, Placeholders placeholders, HashSet<string> drawings, TableErrors errors)
{
    /// <summary>Table and column, and the table whose ids the column holds. 0 and less stand for none.</summary>
    static readonly (string Table, string Column, string Target)[] references =
    [
        ("d020", "productId", "d150"),
        ("d111", "leaderboardId", "d170"), ("d111", "notificationId", "d220"),
        ("d112", "textId", "text/t241"),
        ("d120", "textId", "text/t160"),
        ("d140", "requiredLineId", "d140"),
        ("d150", "productCodeId", "d160"),
        ("d180", "helpId", "text/t180"),
        ("d190", "completeTextId", "text/u210"),
        ("d220", "textId", "text/t230"),
        ("d250", "notificationId", "d220"),
        ("d252", "textId", "text/t252"),
        ("l010", "groupId", "d110"), ("l010", "monsterId", "d090"),
        ("l020", "groupId", "d110"), ("l020", "monsterId", "d090"), ("l020", "monsterId", "m010"),
        ("m010", "id", "d090"), ("m011", "id", "d090"),
        ("s010", "id", "d150"), ("s010", "skinId", "d020"),
        ("u010", "buffId", "d120"), ("u010", "productId", "d150"),
        ("u020", "id", "d120"),
        ("u030", "id", "d120"), ("u030", "spellId", "d050"),
        ("text/t180", "categoryId", "text/t170"),
        // What is shown finds its text under its own id.
        ("d010", "id", "text/t070"), ("d020", "id", "text/t030"), ("d030", "id", "text/t040"), ("d040", "id", "text/t050"),
        ("d050", "id", "text/t060"), ("d060", "id", "text/t080"), ("d070", "id", "text/t090"), ("d080", "id", "text/t100"),
        ("d090", "id", "text/t140"), ("d100", "id", "text/t150"), ("d111", "id", "text/t240"), ("d130", "id", "text/t110"),
        ("d150", "id", "text/t130"), ("d170", "id", "text/t200"), ("d250", "id", "text/t250"), ("d251", "id", "text/t251"),
        ("d253", "id", "text/t253"),
    ];

    /// <summary>Tables whose rows are drawn, and how the drawing's path begins. The row's name ends it, or that of the row whose drawing it shares.</summary>
    static readonly (string Table, string Path)[] pictures =
    [
        ("d010", "bows/"), ("d030", "icons/skill_"), ("d040", "icons/relic_"), ("d050", "icons/spell_"), ("d060", "icons/arrow_"),
        ("d070", "icons/archery_"), ("d090", "figures/monster/"), ("d253", "icons/equipment_"),
    ];

    /// <summary>
    /// Two tables of the same name would throw here, before any check runs.
    /// </summary>
    readonly Dictionary<string, TableFile> byName = tables.ToDictionary(table => table.Name);
    /// <summary>
    /// Filled by checkKeys and read by checkReference. A table that wasn't loaded has no entry,
    /// while one without keys has an empty set.
    /// </summary>
    readonly Dictionary<string, HashSet<long>> ids = [];

    /// <summary>Whether a drawing may belong to a row.</summary>
    public static bool isShown(string drawing) => pictures.Any(picture => drawing.StartsWith(picture.Path));

    public void run()
    {
        // This loop must end before references are checked: one may point to a table later in the
        // list, or to its own, as requiredLineId of d140 does. The guard is per table, so a
        // TableSourceException ends the check of that table and not of the rest.
        foreach (var table in tables) errors.guard(table.File, () => checkKeys(table));
        foreach (var reference in references)
            if (byName.TryGetValue(reference.Table, out var table))
                errors.guard(table.File, () => checkReference(table, reference.Column, reference.Target));
        foreach (var table in tables) checkTexts(table);
        foreach (var (table, path) in pictures)
            if (byName.TryGetValue(table, out var shown)) checkPictures(shown, path);
        checkShop();
    }

    void checkPictures(TableFile table, string path)
    {
        foreach (var row in table.Source.rows)
        {
            // A filled assetName wins over the name. In d030 a row named fire without an assetName
            // needs icons/skill_fire.
            var drawing = path + (row["assetName"] != "" ? row["assetName"] : row["name"]);
            if (!drawings.Contains(drawing)) errors.add(table.File, row.line, $"there is no drawing art/{drawing}.svg");
        }
    }

    void checkKeys(TableFile table)
    {
        // Entered before the early return and filled in place, so checkReference finds a set even
        // for a table without keys or one whose rows threw halfway.
        var seen = ids[table.Name] = [];
        var names = new HashSet<string>();
        if (!table.Source.schema.isKeyed) return;
        foreach (var row in table.Source.rows)
        {
            if (!seen.Add(row.number("id"))) errors.add(table.File, row.line, $"id {row["id"]} stands here twice");
            if (table.Source.schema.isNamed && !names.Add(row["name"])) errors.add(table.File, row.line, $"name \"{row["name"]}\" stands here twice");
        }
    }

    /// <summary>
    /// Where a column is listed with two targets, as monsterId of l020 is with d090 and m010, its
    /// id must be in both.
    /// </summary>
    void checkReference(TableFile table, string column, string target)
    {
        // Words come later than things: a text table that nobody has begun isn't missed.
        if (!ids.TryGetValue(target, out var known))
        {
            // Any other absent target counts as empty, so each id above 0 that points to it is
            // reported.
            if (target.StartsWith("text/")) return;
            known = [];
        }
        // A row without an id of its own is nothing but its references.
        var isNeeded = !table.Source.schema.isKeyed;
        // In a keyed table 0 and -1 pass as none. In one without keys they are looked up as 5
        // would be, and reported if the target lacks them.
        foreach (var row in table.Source.rows)
            if (row.number(column) is var id && (id > 0 || isNeeded) && !known.Contains(id))
                errors.add(table.File, row.line, $"{column} {id} is no row of {target}");
    }

    void checkTexts(TableFile table)
    {
        // One array of headings per localized column. The first heading in each is the measure for
        // the others.
        var texts = table.Source.schema.columns.Where(column => column.kind == CellKind.localized)
            .Select(column => table.Source.headingsOf(column).ToArray()).ToList();
        if (texts.Count == 0) return;
        foreach (var row in table.Source.rows)
        {
            foreach (var languages in texts) checkLanguages(table, row, languages);
            // Only the first language is read here, since checkLanguages holds the others to it.
            // The columns of a row are judged together: {a} in one and {b} in another need both in
            // the placeholder list.
            var english = texts.Select(languages => Template.read(row[languages[0]]));
            if (placeholders.fault(table.Name, row, english) is { } fault) errors.add(table.File, row.line, fault);
        }
    }

    void checkLanguages(TableFile table, SourceRow row, string[] languages)
    {
        if (row[languages[0]] == "") errors.add(table.File, row.line, $"{languages[0]} is empty");
        var english = Template.read(row[languages[0]]);
        // An empty translation is passed over. The first language stays in the loop if it is
        // filled, so that its own Fault is reported too; its comparison with itself can't fail.
        foreach (var language in languages.Where(language => row[language] != ""))
        {
            var text = Template.read(row[language]);
            if (text.Fault != null) errors.add(table.File, row.line, $"{language}: {text.Fault}");
            else if (!text.Names.SetEquals(english.Names))
                errors.add(table.File, row.line, $"{language} holds {Template.list(text.Names)}, {languages[0]} {Template.list(english.Names)}");
        }
    }

    /// <summary>The shop has no card for anything else.</summary>
    void checkShop()
    {
        if (!byName.TryGetValue("d150", out var products) || !byName.TryGetValue("s010", out var packages)) return;
        // A lookup takes double ids without throwing, which matters because checkKeys only reports
        // them and the run goes on. For an unknown id it gives an empty sequence.
        var contents = packages.Source.rows.ToLookup(row => row["id"]);
        foreach (var product in products.Source.rows)
        {
            // Counts filled cells: a gemPrice together with an advert makes 2 and is reported, no
            // price makes 0 and passes. A gemPrice of 0 counts as filled.
            var prices = (product["gemPrice"] != "" ? 1 : 0) + (product["byAdvert"] == "true" ? 1 : 0) + (product["productCodeId"] != "" ? 1 : 0);
            if (prices > 1) errors.add(products.File, product.line, "a product has one price at most");
            if (product["kind"] != "1") continue;
            if (contents[product["id"]].FirstOrDefault() is not { } package)
            {
                errors.add(products.File, product.line, "a package needs a row in s010");
                continue;
            }
            // Filled cells count, not amounts: goldUnits and skinId make 2 and pass on page 4,
            // where one alone or all four are reported.
            var goods = new[] { "goldUnits", "gems", "soulUnits", "skinId" }.Count(column => package[column] != "");
            if (product["shopPage"] == "4" && goods is not (2 or 3)) errors.add(packages.File, package.line, "a package holds two or three goods");
            // Filed at the package's line even if the empty gemPrice stands in the product's row.
            if (product["shopPage"] == "3" && (package["soulBonus"] != "" || product["gemPrice"] == ""))
                errors.add(packages.File, package.line, "souls are sold for gems and without a bonus");
        }
    }
}
