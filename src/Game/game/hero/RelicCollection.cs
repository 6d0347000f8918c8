using Assets.game.user;

namespace Assets.game.hero;

/// <summary>The relics, found and unfound.</summary>
public sealed class RelicCollection : GameSection;
