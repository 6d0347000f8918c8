using Assets.S.play.stage.actor;

namespace Assets.S.play.minimap.element.ground.actor;

/// <summary>Somebody on the battlefield. The marker goes when he stops running, and isn't seen while he stands outside.</summary>
public sealed class Bhv(Node img) : element.Bhv(img)
{
    public ActorObj? ActorObj { get; private set; }

    public Bhv actorObj(ActorObj actor)
    {
        ActorObj = actor;
        return this;
    }

    public override void updatePos()
    {
        if (ActorObj == null || PlayBhv.StageBhv.BF is not { isActive: true } field) return;
        MinimapBhv.teleportByGroundPos(Node, ActorObj.x);
        Img.Active = !field.isOutside(ActorObj);
    }

    protected override void recycle() => ActorObj = null;

    protected override void onFrame()
    {
        base.onFrame();
        if (ActorObj is not { isRunning: true }) finish();
    }
}
