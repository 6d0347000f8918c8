namespace Assets.S.play.stage.entity_fx;

/// <summary>What is seen of an effect.</summary>
public abstract class Bhv : EntityBhv
{
    public abstract Color Color { set; }

    public abstract SortingLayer SortingLayerName { set; }

    public abstract int SortingOrder { set; }

    public abstract bool isAniFinished { get; }

    /// <summary>Makes it neutral for its next use.</summary>
    public virtual void reset()
    {
        SortingLayerName = SortingLayer.StageFx;
        SortingOrder = 0;
    }
}
