using Assets.game.user;

namespace Assets.game.arrow;

/// <summary>The place where one arrow at a time is enchanted.</summary>
public sealed class ArrowEnchantingSection : GameSection;
