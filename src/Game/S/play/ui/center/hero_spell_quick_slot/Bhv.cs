namespace Assets.S.play.ui.center.hero_spell_quick_slot;

/// <summary>The spells that the player can cast with one tap.</summary>
public sealed class Bhv : UiBhv;
