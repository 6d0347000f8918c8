namespace Assets.S.play.stage.actor.unit.mercen;

/// <summary>What is seen of a mercenary.</summary>
public sealed class Bhv : UnitBhv
{
    protected override void onBuild()
    {
        base.onBuild();
        tData(((MercenLogic)Obj).animator.aniData);
    }
}
