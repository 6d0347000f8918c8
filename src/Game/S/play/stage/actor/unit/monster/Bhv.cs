namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>What is seen of a monster.</summary>
public class Bhv : UnitBhv
{
    public new MonsterObj Obj => (MonsterObj)base.Obj;

    /// <summary>At 1 its lights are golden, which tells champions from their kin.</summary>
    public float SwapColor { get; set; }

    public override void recycle()
    {
        base.recycle();
        SwapColor = 0;
    }

    protected override void onBuild()
    {
        base.onBuild();
        tData(Obj.aniCtrl.model);
    }

    protected override void onApplyPropertyBlock(ref SpriteValues block)
    {
        base.onApplyPropertyBlock(ref block);
        block.SwapColor = SwapColor;
    }
}
