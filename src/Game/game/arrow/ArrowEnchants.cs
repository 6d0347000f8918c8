using Assets.game.user;

namespace Assets.game.arrow;

/// <summary>The enchantments of one arrow.</summary>
public sealed class ArrowEnchants : GameSection;
