using Assets.game.user;

namespace Assets.S.play.ui.popup.town_win;

/// <summary>The people who walk by: one for each started tenth of the town's room, nobody when it stands empty.</summary>
sealed class Townsfolk : LivingWidget
{
    const int most = 10;

    /// <summary>Units a second.</summary>
    const float pace = 16;

    /// <summary>They come from the left and leave on the right, out of sight.</summary>
    const float from = -40, way = 840;

    const float size = 0.74f;

    /// <summary>Their pictures.</summary>
    static readonly string[] kinds = ["umbrella_walker", "stilt_walker", "torchbearer"];

    // Spread over the way so that also a few are seen at once.
    readonly Puppet[] walkers = [.. Enumerable.Range(0, most).Select(i => walker(kinds[i / 2 % kinds.Length], i % 3 * 5))];
    float walked = 300;
    BigInt? counted;

    public Townsfolk()
    {
        foreach (var walker in walkers) addChild(walker);
    }

    /// <summary>How many are out.</summary>
    public int Count { get; private set; }

    static Puppet walker(string kind, float behind)
    {
        var walker = Puppet.townsman(kind, 0, TownPage.Floor - behind, "move");
        walker.LocalScale = new(size);
        return walker;
    }

    protected override void appear() => advance(0);

    protected override void advance(float dt)
    {
        walked += pace * dt;
        recount(TownWin.town);
        for (var i = 0; i < most; i++)
        {
            var walker = walkers[i];
            walker.Active = i < Count;
            walker.Box = walker.Box with { X = from + (walked + i * 0.618f * way) % way };
        }
    }

    void recount(TownSection town)
    {
        if (counted == town.population) return;
        counted = town.population;
        Count = BigInt.isPositive(town.population) ? Math.Clamp(((town.population * most + town.maxPopulation - 1) / town.maxPopulation).clampToInt32(), 1, most) : 0;
    }
}
