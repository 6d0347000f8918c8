using Assets.game.user;

namespace Assets.game.hero;

/// <summary>The hero's spells.</summary>
public sealed class SpellCollection : GameSection;
