namespace Assets.S.play.stage.drop_coin;

/// <summary>The picture of a coin, which vanishes at the end of its way.</summary>
public sealed class Bhv : EntityBhv
{
    static readonly Clip idle = new("idle", 1) { Loop = true };
    static readonly Clip disappear = new Clip("disappear", 0.35f, Ease.In).alpha(1, 0).scale(1, 0.6f);

    public StageSprite Img => (StageSprite)Node;

    public static Node build() => new StageSprite
    {
        Layer = SortingLayer.StageUnit,
        Components = [new Bhv(), new Animator(idle, disappear)],
    };
}
