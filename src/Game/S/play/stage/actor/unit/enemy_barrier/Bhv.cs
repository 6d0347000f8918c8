namespace Assets.S.play.stage.actor.unit.enemy_barrier;

/// <summary>What is seen of a barrier.</summary>
public sealed class Bhv : UnitBhv
{
    protected override void onBuild()
    {
        base.onBuild();
        tData(((EnemyBarrierObj)Obj).definition);
    }
}
