namespace Assets.S.play.stage.shadow;

/// <summary>The picture of a shadow.</summary>
public sealed class Bhv : EntityBhv
{
    public StageSprite Img => (StageSprite)Node;

    /// <summary>On the ground, below all actors.</summary>
    public static Node build() => new StageSprite { Layer = SortingLayer.StageUnit, Order = -1000, Components = [new Bhv()] };
}
