namespace Assets.S.play.ui.center.target_monster;

/// <summary>Card of the monster that the hero aims at.</summary>
public sealed class Bhv : TargetMonsterBhv;
