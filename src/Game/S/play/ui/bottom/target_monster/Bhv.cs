namespace Assets.S.play.ui.bottom.target_monster;

/// <summary>What holds or hurts the monster that the hero aims at.</summary>
public sealed class Bhv : TargetMonsterBhv;
