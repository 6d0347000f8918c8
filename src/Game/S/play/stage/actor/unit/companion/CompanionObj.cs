namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>A companion who fights beside the hero.</summary>
public abstract class CompanionObj : UnitObj;
