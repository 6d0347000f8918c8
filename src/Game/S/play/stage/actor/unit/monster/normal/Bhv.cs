namespace Assets.S.play.stage.actor.unit.monster.normal;

/// <summary>What is seen of a monster that stands before the hero.</summary>
public sealed class Bhv : MonsterBhv;
