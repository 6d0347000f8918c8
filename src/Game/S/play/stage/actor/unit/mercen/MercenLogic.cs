namespace Assets.S.play.stage.actor.unit.mercen;

/// <summary>A hired fighter who stands in the monsters' way.</summary>
public abstract class MercenLogic : UnitObj;
