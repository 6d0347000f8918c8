using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor;

/// <summary>Holds the shadow that the stage draws under an actor.</summary>
public sealed class ActorShadow(ActorObj owner) : OwnedObj<ActorObj>(owner)
{
    Shadow? shadow;

    public void showShadow() => shadow ??= PlayBhv.StageBhv.attachShadow(liveOwner);

    public void hideShadow()
    {
        shadow?.finish();
        shadow = null;
    }
}
