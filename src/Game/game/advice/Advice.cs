namespace Assets.game.advice;

public enum AdviceKind
{
    /// <summary>Nothing within reach helps.</summary>
    none,
    /// <summary>Buy it, or raise its level.</summary>
    arrow,
    /// <summary>Improve the bow.</summary>
    bow,
    archery,
    relic,
    /// <summary>The next bow.</summary>
    evolution,
    /// <summary>An arrow's legendary level.</summary>
    legend,
    skill,
    /// <summary>Start it for nothing.</summary>
    buff,
    /// <summary>A run through the gold mine.</summary>
    mine,
    /// <summary>An easier stage.</summary>
    farm,
    /// <summary>Take gems that wait in the shop, or for quests.</summary>
    gift,
    quests,
    taxes,
    /// <summary>Cast it at the right moment.</summary>
    spell,
    newLife,
    /// <summary>A skill or archery against armour.</summary>
    pierce,
}

/// <summary>What a player could do now.</summary>
/// <param name="Id">Of the arrow, skill, relic, buff or spell.</param>
/// <param name="Gain">How much harder the hero hits afterwards: the logarithm of the factor, so that 0.69 doubles the damage.</param>
/// <param name="Amount">The stage to farm, the gems that wait, or those that the mine costs.</param>
/// <param name="Done">Levels, uses or rewards so far. As long as they are the same, nobody has followed.</param>
public readonly record struct Advice(AdviceKind Kind, long Id = 0, double Gain = 0, long Amount = 0, long Done = 0)
{
    /// <summary>Perhaps with other numbers.</summary>
    public bool isSame(Advice other) => (Kind, Id) == (other.Kind, other.Id);
}
