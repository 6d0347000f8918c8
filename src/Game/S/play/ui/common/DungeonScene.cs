using Assets.game.stage;
using Assets.game.tables;

namespace Assets.S.play.ui.common;

/// <summary>A dungeon as its windows show it: the place, and who waits there.</summary>
static class DungeonScene
{
    /// <summary>The name of its background.</summary>
    public static string placeOf(DungeonSection dungeon) => new MonsterGroupRowHandle(dungeon.dungeonId).boundRow.name;

    /// <summary>From the left, the master of the place last. The first one stands at <paramref name="x"/>; a scale of 1 is that of the stage.</summary>
    public static Puppet[] guardsOf(DungeonSection dungeon, float x, float y, float scale)
    {
        const float mastery = 1.3f;
        // A row of the list is too low for her to fly over the others.
        var (mothAt, mothLift) = scale < 1 ? (-118, 6) : (172, 76);
        Puppet[] guards = dungeon.dungeonId switch
        {
            RouletteDungeonSection.Id => [stand("coin_snail", 0), stand("chest_mimic", 120), stand("purse_moth", mothAt, mothLift), stand("golden_peacock", 268)],
            BasementDungeonSection.Id => [stand("hollow_lantern", 0), stand("hollow_lantern", 70), stand("hollow_lantern", 140), stand("hollow_bearer", 266)],
            StagedDungeonSection.Id => [stand("card_two", 0), stand("card_ten", 58), stand("card_knave", 112), stand("card_king", 182), stand("tower_warden", 288)],
            _ => [],
        };
        if (guards is [.., var master]) master.LocalScale = new(mastery);
        return guards;

        Puppet stand(string name, float at, float lift = 0) => Puppet.monster(name, x + at * scale, y, lift: lift);
    }
}
