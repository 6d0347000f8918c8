namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>A monster on the stage.</summary>
public abstract class MonsterObj : UnitObj;
