using Assets.data.table;
using Assets.game.local;
using Assets.game.user;

namespace Tests.game;

/// <summary>
/// Makes the data of a new player. Tables that a test adds first replace these: all arrows with an attack of 1 and
/// grades 0 to 3 of the bow.
/// </summary>
static class TestPlayer
{
    public static GameUserData create(Action<TestTables>? addRows = null)
    {
        var tables = new TestTables()
            .add("d010", "id | name | level\n1 | a | 0\n2 | b | 1\n3 | c | 2\n4 | d | 3")
            .add("d060", """
                id | name      | coefficient
                1  | steel     | 1000
                2  | bomb      | 1001
                3  | big       | 1002
                5  | energy    | 1003
                6  | ice       | 1004
                7  | light     | 1005
                8  | poison    | 1006
                9  | sharp     | 1007
                10 | seed      | 1008
                11 | lightning | 1009
                12 | lava      | 1010
                """)
            .addText("t010", "id | en\n111 | s")
            .addText("t080", string.Join('\n', [
                "id | name.en | desc.en",
                ..new[] { 1, 2, 3, 5, 6, 7, 8, 9, 10, 11, 12 }.Select(id => $"{id} | Arrow | {{0}} {{1}} {{2}} {{3}} {{4}} {{5}} {{mps}}"),
            ]));
        addRows?.Invoke(tables);
        tables.load();
        return UserDataHolder.Inst.createUserData();
    }

    /// <summary>With the tables that players have, in English.</summary>
    public static GameUserData createWithGameTables()
    {
        World.Current.Resources.Content = new PackedContent(Path.Combine(AppContext.BaseDirectory, "content"));
        LanguageMgr.deviceLanguage = Language.en;
        LanguageMgr.create();
        return UserDataHolder.Inst.createUserData();
    }
}
