namespace Tests.game.hero;

/// <summary>Tables of what the hero grows by, and a reader of the descriptions.</summary>
static class HeroTables
{
    static readonly int[] skills =
        [101, 201, 401, 501, 601, 701, 801, 901, 911, 912, 913, 914, 1001, 1101, 1201, 1301, 1501, 1502, 1601, 1602, 1701, 2001, 2011, 2021, 3001];

    static readonly int[] relics = [101, 201, 401, 501, 601, 701, 801, 1001, 1101, 2001, 3001];

    public static void add(TestTables tables)
    {
        tables.addText("t010", "id | en\n111 | s\n112 | m\n201 | x");
        tables.addText("u110", "id | en\n1000001 | charges +{v}");
        add(tables, "d030", "t040", "sortOrder | maxLevel", skills, id => $"{5000 - id} | {(id == 2001 ? 1 : 1000)}");
        add(tables, "d040", "t050", "sortOrder | maxLevel | gemCost | levelUpCost", relics, id => $"{5000 - id} | 5 | 50 | 30");
        add(tables, "d050", "t060", "activation | unlockStage | maxLevel | levelUpCost", [1, 2, 103, 10001],
            id => $"{(id == 10001 ? 2 : 1)} | {(id == 2 ? 3 : 0)} | 10 | 20");
        add(tables, "d070", "t090", "maxLevel | learnCost | costBase | costStep", [1, 2, 3, 4, 5], id => $"60 | {600 - id} | 100 | 10");
    }

    /// <summary>The values of a description, without colours.</summary>
    public static string values(string text) => string.Join(' ', text
        .Replace("[ffff00]", "").Replace("[00ffff]", "").Replace("[-]", "").Split(' ').Where(word => !word.StartsWith('{')));

    static void add(TestTables tables, string table, string texts, string columns, int[] ids, Func<int, string> cells) => tables
        .add(table, string.Join('\n', [$"id | name | {columns}", ..ids.Select(id => $"{id} | n{id} | {cells(id)}")]))
        .addText(texts, string.Join('\n', ["id | name.en | desc.en", ..ids.Select(id => $"{id} | Thing | {{0}} {{1}} {{2}} {{t}} {{a}}")]));
}
