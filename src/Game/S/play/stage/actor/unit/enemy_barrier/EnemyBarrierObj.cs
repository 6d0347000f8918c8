namespace Assets.S.play.stage.actor.unit.enemy_barrier;

/// <summary>A wall that a monster leaves behind.</summary>
public abstract class EnemyBarrierObj : UnitObj;
