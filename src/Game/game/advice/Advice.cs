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
    /// <summary>A free run through the gold mine.</summary>
    mine,
    /// <summary>An easier stage.</summary>
    farm,
    /// <summary>Take gems that wait in the shop, or for quests.</summary>
    gift,
    quests,
    taxes,
    /// <summary>The energy wave, at the right moment.</summary>
    wave,
    newLife,
}

/// <summary>What a player could do now.</summary>
/// <param name="Id">Of the arrow, skill, relic or buff; for farming the stage, for gems their number.</param>
/// <param name="Gain">How much harder the hero hits afterwards: the logarithm of the factor, so that 0.69 doubles the damage.</param>
public readonly record struct Advice(AdviceKind Kind, long Id = 0, double Gain = 0)
{
    /// <summary>Perhaps with another gain.</summary>
    public bool isSame(Advice other) => (Kind, Id) == (other.Kind, other.Id);
}
