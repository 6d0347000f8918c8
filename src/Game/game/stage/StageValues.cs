namespace Assets.game.stage;

/// <summary>What a stage is worth, by its number.</summary>
public static class StageValues
{
    /// <summary>Base gold of one monster.</summary>
    public static BigInt goldOfStage(long stage) => stage;

    /// <summary>Base souls of a monster that carries some. They only grow from stage 100 on.</summary>
    public static BigInt soulsOfStage(long stage) => Math.Max(1, stage - 99);

    public static long atLeastOne(long stage) => Math.Max(1, stage);
}
