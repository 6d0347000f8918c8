namespace Assets.S.play.stage.actor.unit.monster.defense;

/// <summary>What is seen of a monster that walks against the town.</summary>
public sealed class Bhv : MonsterBhv;
