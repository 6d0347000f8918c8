namespace Assets.S.play.stage.actor.unit.mercen;

/// <summary>A hired fighter who stands in the monsters' way.</summary>
public sealed class MercenLogic : UnitObj
{
    public override ActorKind Kind => ActorKind.mercen;

    public override bool IsRecyclable => true;

    /// <summary>Makes a free mercenary one of this kind. False when there is no such kind; there is none yet.</summary>
    public bool setup(int mercenId) => false;
}
