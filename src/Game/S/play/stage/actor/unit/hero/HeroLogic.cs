namespace Assets.S.play.stage.actor.unit.hero;

/// <summary>The archer on the stage.</summary>
public abstract class HeroLogic : UnitObj;
