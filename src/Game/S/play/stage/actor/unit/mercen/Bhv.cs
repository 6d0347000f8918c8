namespace Assets.S.play.stage.actor.unit.mercen;

/// <summary>What is seen of a mercenary.</summary>
public sealed class Bhv : UnitBhv
{
    protected override void onBuild()
    {
        base.onBuild();
        var mercen = (MercenLogic)Obj;
        tData(mercen.animator.aniData);
        modelScale(new(mercen.kind?.scale ?? 1));
        updatePhysicsAndCollisionByOriginalInfo(Model.LocalScale.X);
    }
}
