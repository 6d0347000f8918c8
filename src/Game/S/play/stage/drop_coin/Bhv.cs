namespace Assets.S.play.stage.drop_coin;

/// <summary>The picture of a coin, which goes up into the purse at the end of its way.</summary>
public sealed class Bhv : EntityBhv
{
    static readonly Clip idle = new("idle", 1) { Loop = true };

    static readonly Clip spins = new Clip("idle", 0.5f) { Loop = true }
        .scaleX([(0, 1), (0.125f, 0.12f, Ease.In), (0.25f, 1, Ease.Out), (0.375f, 0.12f, Ease.In), (0.5f, 1, Ease.Out)]);

    static readonly Clip disappear = new Clip("disappear", 0.5f)
        .y([(0, 0), (0.5f, 150, Ease.In)])
        .scaleX([(0, 1), (0.1f, 0.12f, Ease.In), (0.2f, 0.95f, Ease.Out), (0.3f, 0.12f, Ease.In), (0.4f, 0.7f, Ease.Out), (0.5f, 0)])
        .scaleY([(0, 1), (0.4f, 0.8f), (0.5f, 0, Ease.In)]);

    public StageSprite Img => (StageSprite)Node;

    /// <summary>Gold, which spins in the air.</summary>
    public static Node gold() => build(spins);

    public static Node soul() => build(idle);

    static Node build(Clip flying) => new StageSprite
    {
        Layer = SortingLayer.StageUnit,
        Components = [new Bhv(), new Animator(flying, disappear)],
    };
}
